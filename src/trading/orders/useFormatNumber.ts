import { useRef, useState } from 'react';
import { keepCaret, keepSelection, readSelection } from '../../platform/keyboard/caret';
import { isComposing, onceComposed } from '../../platform/keyboard/composition';
import type { Selection } from '../../platform/keyboard/Selection';
import { readEntry } from './readEntry';

/** Text that is being typed with an input method, which would write it twice if the field changed it meanwhile. */
type Composition = {
  entry: string;
  /** What the field shows once the text is finished */
  shown: string;
  start: { shown: string; selection?: Selection };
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
  const shown = groupThousands(value);
  // The parent may have replaced the number meanwhile
  const composition = composed?.shown === shown ? composed : undefined;

  return {
    value: composition?.entry ?? shown,
    onChangeValue: (entry: string) => {
      const isComposed = isComposing();
      const start = (isComposed && composition?.start) || { shown, selection: readSelection() };
      const lastEntry = last.current.shown === shown ? last.current.entry : undefined;
      const read = readEntry(start.shown, entry, { lastEntry, selection: start.selection, isComposed });

      const isAllowed = read !== null && (mayBeNegative || !read.text.startsWith('-'));
      const isTaken = isAllowed && onChange(read.text, read.isPasted) !== false;
      const next = isTaken ? groupThousands(read.text) : shown;
      last.current = { entry, shown: next };

      const placeCaret = () => (isTaken || next !== start.shown ? keepCaret() : keepSelection(start.selection));
      if (!isComposed) return placeCaret();
      setComposed({ entry, shown: next, start });
      onceComposed(() => {
        setComposed(undefined);
        placeCaret();
      });
    },
  };
}

/** Not after a leading 0, where a "," would read as a decimal point. */
function groupThousands(text: string): string {
  const [whole = '', ...fraction] = text.split('.');
  return [/^-?0/.test(whole) ? whole : whole.replace(/\B(?=(\d{3})+$)/g, ','), ...fraction].join('.');
}
