import type { Selection } from './Selection';

let selection: Selection | undefined;

/** For the field with the focus, whenever its caret or selection moves. */
export function noteSelection(now: Selection): void {
  selection = now;
}

/** What was selected in a field until the change that it reports, if that is known. Phones report the new caret later. */
export const readSelection = (): Selection | undefined => selection;

/** iPhones do the same by themselves, and Android keeps the caret near its place. */
export function keepCaret(): void {}
