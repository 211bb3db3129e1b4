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
 * Call this while handling a change that a number field refuses: once its old text is back, `before` is selected again,
 * so that the next key replaces it, too.
 */
export function keepSelection(before: Selection | undefined): void {
  const field = document.activeElement;
  if (!before || !(field instanceof HTMLInputElement)) return;
  queueMicrotask(() => {
    if (document.activeElement === field) field.setSelectionRange(before.start, before.end);
  });
}

const withoutSeparators = (text: string) => text.replaceAll(',', '');

/**
 * Call this while handling a change of a number field: the caret then stays between the same digits instead of jumping to
 * the end when React writes the text again, with other thousands separators or, in sheets, after the old one.
 */
export function keepCaret(): void {
  const field = document.activeElement;
  if (!(field instanceof HTMLInputElement)) return;
  const entry = field.value;
  const { length } = withoutSeparators(entry.slice(field.selectionEnd ?? entry.length));
  queueMicrotask(() => {
    if (document.activeElement !== field) return;
    const { value } = field;
    let caret = value.length;
    while (caret > 0 && withoutSeparators(value.slice(caret)).length < length) caret--;
    field.setSelectionRange(caret, caret);
  });
}
