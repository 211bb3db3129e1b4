import { useLayoutEffect, useRef, useState } from 'react';
import { keepCaret, keepSelection, readSelection } from '../../platform/keyboard/caret';
import { isComposing, onceComposed } from '../../platform/keyboard/composition';
import type { Selection } from '../../platform/keyboard/Selection';
import { readEntry } from './readEntry';

/** Text that is being typed with an input method, which would write it twice if the field changed it meanwhile. */
type Composition = {
  entry: string;
  /** The number that was read from it. Empty while it is none, as a part of the text must not be ordered or sent */
  value: string;
  /** Until it has been rendered once. Fields in sheets still get the old number then */
  isNew: boolean;
  start: { value: string; selection?: Selection };
};

type Options = { mayBeNegative?: boolean };

/**
 * Adds thousands separators to a number's text, and removes them from what the user types or pastes. The parent must
 * keep the text, as a number would lose a decimal point that was just typed. `onChange` can return false to refuse it.
 */
export function useFormatNumber(
  value: string,
  onChange: (text: string, isPasted: boolean) => unknown,
  { mayBeNegative = false }: Options = {},
) {
  const last = useRef({ entry: '', shown: '' });
  const [composed, setComposed] = useState<Composition>();
  // The parent may have replaced the number meanwhile
  const composition = composed?.isNew || composed?.value === value ? composed : undefined;
  useLayoutEffect(() => {
    if (composed?.isNew) setComposed({ ...composed, isNew: false });
  }, [composed]);

  return {
    value: composition?.entry ?? groupThousands(value),
    onChangeValue: (entry: string) => {
      const isComposed = isComposing();
      const start = (isComposed && composition?.start) || { value, selection: readSelection() };
      const shown = groupThousands(start.value);
      const lastEntry = last.current.shown === shown ? last.current.entry : undefined;
      const read = readEntry(shown, entry, { lastEntry, selection: start.selection, isComposed });

      const isAllowed = read !== null && (mayBeNegative || !read.text.startsWith('-'));
      // A field that cuts a number to its maximum would end the composition, and get the rest of it behind the maximum
      const isTaken = isAllowed && onChange(read.text, read.isPasted || isComposed) !== false;
      last.current = { entry, shown: isTaken ? groupThousands(read.text) : shown };

      const placeCaret = (isKept: boolean) => (isKept ? keepCaret() : keepSelection(start.selection));
      if (!isComposed) return placeCaret(isTaken);
      if (!isTaken) onChange('', false);
      setComposed({ entry, value: isTaken ? read.text : '', isNew: true, start });
      onceComposed(() => {
        setComposed(undefined);
        const isTakenNow = isTaken || (isAllowed && onChange(read.text, false) !== false);
        if (!isTakenNow) onChange(start.value, false);
        placeCaret(isTakenNow);
      });
    },
  };
}

/** Not after a leading 0, where a "," would read as a decimal point. */
function groupThousands(text: string): string {
  const [whole = '', ...fraction] = text.split('.');
  return [/^-?0/.test(whole) ? whole : whole.replace(/\B(?=(\d{3})+$)/g, ','), ...fraction].join('.');
}
