import { DEFAULT_LANG, type Language } from './languages';
import { messages as english, type MessageId } from './messages/en';

/** A text with {placeholders}, or one that a number chooses. */
export type Message = string | { plural: string; one: string; other: string };

/** Translated messages of one language. What it lacks shows in English. */
export type Catalog = { [id in MessageId]?: Message };

export type MessageValues = Record<string, string | number>;

// Our plurals have only these two forms. Written out, since the engine on phones has no plural rules.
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

/** Texts that are on screen already stay as they are: a change of language ends with a reload of the app. */
export function showLanguage(next: Language, translated: Catalog): void {
  language = next;
  catalog = translated;
}

/** The language that the texts are in. */
export const getShownLanguage = (): Language => language;

/** The text of a message in the chosen language, its {placeholders} filled with the values of their names. */
export function t(id: MessageId, values: MessageValues = {}): string {
  const translated = catalog[id];
  const message: Message = translated ?? english[id];
  if (typeof message !== 'string') {
    const one = isOne[translated === undefined ? DEFAULT_LANG : language];
    return one(Number(values[message.plural])) ? message.one : message.other;
  }
  return message.replace(/\{(\w+)\}/g, (placeholder, name: string) => String(values[name] ?? placeholder));
}
