import type { Selection } from './Selection';

let selection: Selection | undefined;

// By the time a field reports a change, its caret has already moved
document.addEventListener(
  'beforeinput',
  ({ target }) => {
    const { selectionStart: start, selectionEnd: end } = target as Partial<HTMLInputElement>;
    selection = typeof start === 'number' && typeof end === 'number' ? { start, end } : undefined;
  },
  { capture: true },
);

/** Not needed, as browsers report the selection before each input. */
export function noteSelection(_now: Selection): void {}

/** The selection before the change that a field is reporting, if known. */
export const readSelection = (): Selection | undefined => selection;

/**
 * Call this while handling a change of a field's text. If the text is then replaced, e.g. by a formatted one, the caret
 * keeps its distance from the end instead of jumping there.
 */
export function keepCaret(): void {
  const field = document.activeElement;
  if (!(field instanceof HTMLInputElement)) return;
  const entry = field.value;
  const distance = entry.length - (field.selectionEnd ?? entry.length);
  queueMicrotask(() => {
    if (field.value === entry || document.activeElement !== field) return;
    const caret = Math.max(field.value.length - distance, 0);
    field.setSelectionRange(caret, caret);
  });
}
