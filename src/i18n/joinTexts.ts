import type { Catalog } from './translate';

/** The texts of all files in a language's folder. */
export const joinTexts = (files: { keys: () => string[]; (name: string): unknown }): Catalog =>
  Object.assign({}, ...files.keys().map(files));
