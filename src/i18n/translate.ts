import { DEFAULT_LANG, type Language } from './languages';
import { messages as english, type MessageId } from './messages/en';

/** A text with {placeholders}, or a plural that depends on the value named `plural`. */
export type Message = string | { plural: string; one: string; other: string };

/** Translated messages of one language. Missing ones are shown in English. */
export type Catalog = { [id in MessageId]?: Message };

export type MessageValues = Record<string, string | number>;

// Our plurals only have the forms "one" and "other". Written by hand, as the phones' engine has no `Intl.PluralRules`.
const isOne: Record<Language, (count: number) => boolean> = {
  en: (count) => count === 1,
  es: (count) => count === 1,
  tr: (count) => count === 1,
  pt: (count) => count >= 0 && count < 2,
  hi: (count) => count >= 0 && count <= 1,
  ru: (count) => Number.isInteger(count) && count % 10 === 1 && count % 100 !== 11,
  ko: () => false,
  vi: () => false,
  zh_HANS: () => false,
  zh_HANT: () => false,
};

let language: Language = DEFAULT_LANG;
let catalog: Catalog = {};

/** Sets the language of texts rendered from now on. Changing it later needs a reload of the app. */
export function showLanguage(next: Language, translated: Catalog): void {
  language = next;
  catalog = translated;
}

/** The language of the texts on screen, which is English if the chosen one could not be loaded. */
export const getShownLanguage = (): Language => language;

/** Translates a message and replaces its {placeholders} by the values of the same name. */
export function t(id: MessageId, values: MessageValues = {}): string {
  const translated = catalog[id];
  let message: Message = translated ?? english[id];
  if (typeof message !== 'string') {
    const one = isOne[translated === undefined ? DEFAULT_LANG : language];
    message = one(Number(values[message.plural])) ? message.one : message.other;
  }
  return message.replace(/\{(\w+)\}/g, (placeholder, name: string) => String(values[name] ?? placeholder));
}
