/** A browser knows where the caret is. */
export function noteSelection(): void {}

/** Where the caret stands after a change to `entry`, if that is known. */
export function readCaret(entry: string): number | undefined {
  const field = document.activeElement;
  return field instanceof HTMLInputElement && field.value === entry ? (field.selectionEnd ?? undefined) : undefined;
}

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
