import type { Selection } from '../../platform/keyboard/Selection';
import { isNumberText } from './numberText';

const GROUPED = /^-?[1-9]\d{0,2}(,\d{3})+(\.\d*)?$/;

/** As in 1.234,5 */
const HAS_OTHER_SEPARATORS = /\..*,/;

const withoutSeparators = (text: string) => text.replaceAll(',', '');

/** One edit of a text: what it removed and added, and the unchanged text before and after. */
type Change = { head: string; removed: string; added: string; tail: string };

/** The smallest edit that leads from one text to the other. */
function compare(before: string, after: string): Change {
  const shorter = Math.min(before.length, after.length);
  let start = 0;
  while (start < shorter && before[start] === after[start]) start++;
  let end = 0;
  while (end < shorter - start && before.at(-1 - end) === after.at(-1 - end)) end++;
  return {
    head: after.slice(0, start),
    removed: before.slice(start, before.length - end),
    added: after.slice(start, after.length - end),
    tail: after.slice(after.length - end),
  };
}

/** The edit that replaced the selection. Undefined if something else changed, as with a Backspace. */
function replace(before: string, after: string, { start, end }: Selection): Change | undefined {
  const [head, removed, tail] = [before.slice(0, start), before.slice(start, end), before.slice(end)];
  const added = after.slice(start, after.length - tail.length);
  return head + added + tail === after ? { head, removed, added, tail } : undefined;
}

interface EntryOptions {
  /** The last entry, before separators were added to it: on phones, the next digit can come before they show */
  lastEntry?: string;
  /** In `shown`, before the edit. Needed because text pasted over 2,345 can begin with the same digits */
  selection?: Selection;
}

/**
 * Reads a number field after the user has changed it from `shown` to `entry`. Returns its text without thousands
 * separators, or null if that is no number. A typed "," counts as a decimal point, and a Backspace behind a separator
 * deletes the digit before it.
 */
export function readEntry(
  shown: string,
  entry: string,
  { lastEntry = shown, selection }: EntryOptions = {},
): string | null {
  const next = entry.replace(/\s/g, '');
  const replaced = selection && replace(shown, next, selection);
  const { head, removed, added, tail } = replaced ?? compare(shown, next);
  const isPasted = added.length > 1 && (replaced || compare(lastEntry, next).added.length > 1);

  const isPoint = /^[.,]$/.test(added) && (replaced || !removed);

  // The Delete key in front of a separator only moves the caret behind it
  const isSkipped = selection?.start === head.length;

  let text = withoutSeparators(next);
  if (removed === ',' && !added && !isSkipped) text = withoutSeparators(head.slice(0, -1) + tail);
  else if (isPoint || (isPasted && !GROUPED.test(next) && isDecimalComma(added))) {
    text = `${withoutSeparators(head)}${added.replace(',', '.')}${withoutSeparators(tail)}`;
  } else if (HAS_OTHER_SEPARATORS.test(next)) return null;
  return isNumberText(text) ? text : null;
}

/** As in 0,5, which is how many languages write it. */
const isDecimalComma = (text: string) => /^[^.,]*,[^.,]*$/.test(text) && !GROUPED.test(text);
