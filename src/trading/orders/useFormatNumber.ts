import { useRef } from 'react';
import { keepCaret, readSelection } from '../../platform/keyboard/caret';
import { readEntry } from './readEntry';

/**
 * Adds thousands separators to a number's text, and removes them from what the user types or pastes. The parent must
 * keep the text, as a number would lose a decimal point that was just typed.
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
