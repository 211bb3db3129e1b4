const ACCENTS = /[\u0300-\u036f]/g;

/** Without capitals and accents: "İ" is a small "i" with a dot of its own. */
const toPlainLetters = (text: string) => text.toLowerCase().normalize('NFD').replace(ACCENTS, '');

/** Whether a search finds a name, which may be written without its accents. */
export const matchesName = (name: string, search: string): boolean =>
  toPlainLetters(name).includes(toPlainLetters(search));
