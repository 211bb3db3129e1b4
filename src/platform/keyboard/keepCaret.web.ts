import type { ComponentRef } from 'react';
import type { TextInput } from 'react-native';

/**
 * Called while a change of the field's text is handled. Should another text take its place, the caret keeps its distance
 * from the end, where a browser would send it to the end.
 */
export function keepCaret(field: ComponentRef<typeof TextInput> | null): void {
  const input = field as unknown as HTMLInputElement | null;
  if (!input) return;
  const entry = input.value;
  const distance = entry.length - (input.selectionEnd ?? entry.length);
  queueMicrotask(() => {
    if (input.value === entry || document.activeElement !== input) return;
    const caret = Math.max(input.value.length - distance, 0);
    input.setSelectionRange(caret, caret);
  });
}
