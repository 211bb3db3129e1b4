import { useRef } from 'react';
import { keepCaret, keepSelection, readSelection } from '../../platform/keyboard/caret';
import { readEntry } from './readEntry';

type Options = { mayBeNegative?: boolean };

/**
 * Adds thousands separators to a number's text, and removes them from what the user types or pastes. The parent must
 * keep the text, as a number would lose a decimal point that was just typed. `onChange` can return false to refuse it.
 */
export function useFormatNumber(
  value: string,
  onChange: (text: string) => unknown,
  { mayBeNegative = false }: Options = {},
) {
  const last = useRef({ entry: '', shown: '' });
  const shown = groupThousands(value);
  return {
    value: shown,
    onChangeValue: (entry: string) => {
      const selection = readSelection();
      const lastEntry = last.current.shown === shown ? last.current.entry : undefined;
      const text = readEntry(shown, entry, { lastEntry, selection });
      const isAllowed = text !== null && (mayBeNegative || !text.startsWith('-'));
      if (!isAllowed || onChange(text) === false) return keepSelection(selection);
      last.current = { entry, shown: groupThousands(text) };
      keepCaret();
    },
  };
}

/** Not after a leading 0, where a "," would read as a decimal point. */
function groupThousands(text: string): string {
  const [whole = '', ...fraction] = text.split('.');
  return [/^-?0/.test(whole) ? whole : whole.replace(/\B(?=(\d{3})+$)/g, ','), ...fraction].join('.');
}
