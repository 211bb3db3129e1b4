import { useRef } from 'react';
import { keepCaret, readSelection } from '../../platform/keyboard/caret';
import { readEntry } from './readEntry';

/**
 * Shows a number's text with "," between thousands, and turns what is typed or pasted back into plain text. The owner
 * keeps the text as it comes: a number would lose the point that has just been typed.
 */
export function useFormatNumber(value: string, onChange: (text: string) => void) {
  const last = useRef({ entry: '', shown: '' });
  const shown = groupThousands(value);
  return {
    value: shown,
    onChangeValue: (entry: string) => {
      keepCaret();
      const lastEntry = last.current.shown === shown ? last.current.entry : undefined;
      const text = readEntry(shown, entry, { lastEntry, selection: readSelection() });
      if (text === null) return;
      last.current = { entry, shown: groupThousands(text) };
      onChange(text);
    },
  };
}

/** Not after a leading 0, where a "," would read as a decimal point. */
function groupThousands(text: string): string {
  const [whole = '', ...fraction] = text.split('.');
  return [/^-?0/.test(whole) ? whole : whole.replace(/\B(?=(\d{3})+$)/g, ','), ...fraction].join('.');
}
