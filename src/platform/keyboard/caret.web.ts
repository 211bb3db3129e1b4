import type { Selection } from './Selection';

let selection: Selection | undefined;

// A field that reports a change has its new caret already
document.addEventListener(
  'beforeinput',
  ({ target }) => {
    const { selectionStart: start, selectionEnd: end } = target as Partial<HTMLInputElement>;
    selection = typeof start === 'number' && typeof end === 'number' ? { start, end } : undefined;
  },
  { capture: true },
);

/** A browser says what is selected in time. */
export function noteSelection(_now: Selection): void {}

/** What was selected in a field until the change that it reports, if that is known. */
export const readSelection = (): Selection | undefined => selection;

/**
 * Called while a change of a field's text is handled. Should another text take its place, the caret keeps its distance
 * from the end, where a browser would send it to the end.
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
