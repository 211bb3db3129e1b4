import type { ComponentRef } from 'react';
import { TextInput } from 'react-native';
import type { Selection } from './Selection';

let selection: Selection | undefined;
let selecting: ReturnType<typeof setTimeout> | undefined;

/** Called for the focused field whenever its caret or selection moves. */
export function noteSelection(now: Selection): void {
  selection = now;
}

/** The selection before the change that a field is reporting, if known. Phones report the new caret only later. */
export const readSelection = (): Selection | undefined => selection;

/**
 * Call this while handling a change that a number field refuses: once its old text is back, `before` is selected again,
 * so that the next key replaces it, too.
 */
export function keepSelection(before: Selection | undefined): void {
  keepCaret();
  if (!before) return;
  selecting = setTimeout(() => {
    const field = TextInput.State.currentlyFocusedInput() as ComponentRef<typeof TextInput> | null;
    field?.setSelection(before.start, before.end);
  });
}

/**
 * Call this while handling any other change of a number field. iPhones keep the caret themselves, and Android keeps it
 * close to its place, but selecting what was selected before a refused key would now put it before the new digit.
 */
export const keepCaret = (): void => clearTimeout(selecting);
