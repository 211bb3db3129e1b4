const ACCENTS = /[\u0300-\u036f]/g;

/** Lower case without accents. "İ" becomes "i" plus a combining dot, which is removed, too. */
const toPlainLetters = (text: string) => text.toLowerCase().normalize('NFD').replace(ACCENTS, '');

/** Whether a search matches a name, ignoring case and accents. */
export const matchesName = (name: string, search: string): boolean =>
  toPlainLetters(name).includes(toPlainLetters(search));
