// Adds new English texts to all other languages, for translators to go through, or only to the given ones:
//   npm run prepare-language -- es pt
// Existing translations stay, except for texts that are named because their English has changed:
//   npm run prepare-language -- accountScreen.settings
// The names of the countries come from Node.js.
import { readdirSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { countries } from '../src/verification/countries.ts';
import { root } from './install.mjs';

const messages = join(root, 'src', 'i18n', 'messages');
const others = readdirSync(messages).filter((name) => name !== 'en');

const readTexts = (language) => {
  const names = readdirSync(join(messages, language)).filter((name) => name.endsWith('.json'));
  return names.map((name) => [name, JSON.parse(readFileSync(join(messages, language, name), 'utf8'))]);
};

const englishIds = new Set(readTexts('en').flatMap(([, texts]) => Object.keys(texts)));
const names = process.argv.slice(2);
const changed = names.filter((name) => englishIds.has(name));
const named = names.filter((name) => !englishIds.has(name));
if (!named.every((name) => others.includes(name))) {
  console.error(`Name ids of English texts, or languages of these: ${others.join(', ')}`);
  process.exit(1);
}

for (const language of named.length ? named : others) {
  const files = readTexts(language);
  // From all files, as a text may have moved to another one in English
  const countryNames = new Intl.DisplayNames(language.replace('_', '-'), { type: 'region' });
  const translated = Object.assign(
    Object.fromEntries(countries.map(({ id, alt_code }) => [id, countryNames.of(alt_code)])),
    ...files.map(([, texts]) => texts),
  );
  for (const id of changed) delete translated[id];
  const isNew = (id) => files.length > 0 && !(id in translated);
  for (const [name] of files) rmSync(join(messages, language, name));
  for (const [name, english] of readTexts('en')) {
    const texts = Object.entries(english).map(([id, text]) => [id, translated[id] ?? text]);
    writeFileSync(join(messages, language, name), `${JSON.stringify(Object.fromEntries(texts), null, 2)}\n`);
    const missing = Object.keys(english).filter(isNew);
    if (missing.length) console.log(`${language}/${name}: translate ${missing.join(', ')}`);
  }
}
