import type { Selection } from './Selection';

let selection: Selection | undefined;

/** Called for the focused field whenever its caret or selection moves. */
export function noteSelection(now: Selection): void {
  selection = now;
}

/** The selection before the change that a field is reporting, if known. Phones report the new caret only later. */
export const readSelection = (): Selection | undefined => selection;

/** Does nothing: iPhones keep the caret themselves, and Android keeps it close to its place. */
export function keepCaret(): void {}
