/*
 * Checks the choice of language, the plurals and the message catalogs. Each translation is loaded
 * through `catalogs` and compared with English: same ids, same placeholders and, for declarations,
 * the same text. The last test reads the English JSON files themselves, since a merged object
 * can't show that an id occurred twice.
 */
import { readdirSync, readFileSync } from 'node:fs';
import { catalogs } from './catalogs';
import { chooseLanguage, SUPPORTED_LANGUAGES } from './languages';
import { messages as english } from './messages/en';
import { type Message, showLanguage, t } from './translate';

// A saved language that isn't supported leads to English and not to the device's language: "fr"
// with "es" gives "en".
test.each([
  ['nothing saved, a supported language on the device', null, 'es', 'es'],
  ['nothing saved, any Chinese on the device', undefined, 'zh', 'zh_HANS'],
  ['nothing saved, an unsupported language on the device', '', 'ja', 'en'],
  ['a saved language, whatever the device has', 'ko', 'en', 'ko'],
  ['a saved language that is not supported', 'fr', 'es', 'en'],
  ['a saved code in another spelling', 'zh-Hant', 'es', 'en'],
])('%s', (_, saved, device, expected) => {
  expect(chooseLanguage(saved, device)).toBe(expected);
});

test('plurals follow the rules of the language that the text is in', () => {
  const contracts = (minSizeContracts: number) => t('commonScreen.common.contracts', { minSizeContracts });
  expect([0, 1, 2, 1.5].map(contracts)).toEqual(['Contracts', 'Contract', 'Contracts', 'Contracts']);
  showLanguage('ru', {});
  // Russian rules would choose `one` for 21, but the text falls back to English here, and so must
  // the rule.
  expect(contracts(21)).toBe('Contracts');
  showLanguage('ru', { 'commonScreen.common.contracts': { plural: 'minSizeContracts', one: 'a', other: 'b' } });
  expect([1, 3, 11, 21].map(contracts)).toEqual(['a', 'b', 'b', 'a']);
  // The language is shared by the whole module, so it has to be set back for the tests that
  // follow.
  showLanguage('en', {});
});

/**
 * Sorted and without repeats, so a translation may reorder placeholders or use one twice. A plural
 * also yields the name of the value it depends on.
 */
const placeholders = (message: Message): string[] =>
  typeof message === 'string'
    ? [...new Set(message.match(/\{\w+\}/g))].sort()
    : [message.plural, ...placeholders(message.one), ...placeholders(message.other)];

/**
 * English is left out because its catalog is empty.
 */
const translations = SUPPORTED_LANGUAGES.filter((language) => language !== 'en');

test.each(translations)('%s has all texts with the same placeholders as English', async (language) => {
  const { messages } = await catalogs[language]();
  const valuesOf = (texts: object) =>
    Object.fromEntries(Object.entries(texts).map(([id, text]) => [id, placeholders(text)]));
  expect(valuesOf(messages)).toEqual(valuesOf(english));
});

/** Declarations that the exchange keeps on record. They stay English, as a translation could change their meaning. */
const DECLARATIONS = [
  /^signup\.(termsIAgree|termsOfService|and|privacyPolicy|iAlsoAgree|futureTos|thatWillBecome)$/,
  /^AddWithdrawalAddressScreen\.infoConfirmed$/,
  /^LegalInfo\.(acceptTerms|acceptTransfer|dubaiInfo2)$/,
  /^TaxInformationDeclarationSection\.declaration\d$/,
  /\.indiciaExplanation\.(?!other|selectOption)/,
  /\.(noTinReason|investorExperience)\./,
  /^InvestorClassificationScreen\.(annualIncome|netAssets)Question$/,
  /^LiquidAssetsThresholdSelect\.inputLabel$/,
  /^ICRefreshConsent\.(confirmation|description1)$/,
  /^VerificationReclassifiedAlert\.(consent|info)$/,
  /^PortfolioMarginSelect\.(info|knowledgeBase)$/,
];

test('declarations and consents are English in every language', async () => {
  const texts = Object.entries(english).filter(([id]) => DECLARATIONS.some((declaration) => declaration.test(id)));
  // Without this, patterns that match no id would let the test pass with nothing to compare.
  expect(texts.length).toBeGreaterThan(DECLARATIONS.length);
  for (const language of translations) {
    const { messages } = await catalogs[language]();
    expect(messages).toMatchObject(Object.fromEntries(texts));
  }
});

test('no id is in two files', () => {
  const folder = 'src/i18n/messages/en';
  const files = readdirSync(folder).filter((name) => name.endsWith('.json'));
  const ids = files.flatMap((name) => Object.keys(JSON.parse(readFileSync(`${folder}/${name}`, 'utf8'))));
  // `indexOf` finds the first occurrence, so what remains are the repeats.
  expect(ids.filter((id, index) => ids.indexOf(id) !== index)).toEqual([]);
  // Fails if a file's ids are absent from the merged messages.
  expect(ids).toHaveLength(Object.keys(english).length);
});
