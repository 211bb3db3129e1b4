import type { Selection } from '../../platform/keyboard/Selection';
import { isNumberText } from './numberText';

const GROUPED = /^-?[1-9]\d{0,2}(,\d{3})+(\.\d*)?$/;

/** As in 1.234,5 */
const HAS_OTHER_SEPARATORS = /\..*,/;

const withoutSeparators = (text: string) => text.replaceAll(',', '');

/** Reads the digits and marks of Chinese, Japanese and Korean keyboards, and drops blanks. */
const toPlainMarks = (text: string) =>
  text
    .replace(/[。｡]/g, '.')
    .replace(/[０-９．，]/g, (wide) => wide.normalize('NFKC'))
    .replace(/\s/g, '');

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

/** Repeats in `shown` what the user typed or deleted at the end of `lastEntry`. */
function catchUp(shown: string, lastEntry: string, entry: string): string {
  if (entry === lastEntry.slice(0, -1)) return shown.slice(0, -1);
  const isLonger = entry.length > lastEntry.length && entry.startsWith(lastEntry);
  return isLonger ? shown + entry.slice(lastEntry.length) : entry;
}

interface EntryOptions {
  /** The last entry, as it was typed: on phones, the next key can come before the field shows how that was read */
  lastEntry?: string;
  /** In `shown`, before the edit. Needed because text pasted over 2,345 can begin with the same digits */
  selection?: Selection;
  /** The new text was typed with an input method, which writes several characters at once */
  isComposed?: boolean;
}

/**
 * Reads a number field after the user has changed it from `shown` to `entry`. Returns its text without thousands
 * separators, or null if that is no number. A typed "," counts as a decimal point, and a Backspace behind a separator
 * deletes the digit before it.
 */
export function readEntry(
  shown: string,
  entry: string,
  { lastEntry = shown, selection, isComposed = false }: EntryOptions = {},
): { text: string; isPasted: boolean } | null {
  let next = toPlainMarks(entry);
  const replaced = selection && replace(shown, next, selection);
  if (!replaced) next = catchUp(shown, toPlainMarks(lastEntry), next);
  const { head, removed, added, tail } = replaced ?? compare(shown, next);
  const isPasted = added.length > 1 && !isComposed;

  // The Delete key in front of a separator only moves the caret behind it
  const isSkipped = selection?.start === head.length;

  let text = withoutSeparators(next);
  if (removed === ',' && !added && !isSkipped) text = withoutSeparators(head.slice(0, -1) + tail);
  else if (isPasted ? !GROUPED.test(next) && isDecimalComma(added) : added && (replaced || !removed)) {
    text = `${withoutSeparators(head)}${added.replaceAll(',', '.')}${withoutSeparators(tail)}`;
  } else if (HAS_OTHER_SEPARATORS.test(next)) return null;
  return isNumberText(text) ? { text, isPasted } : null;
}

/** As in 0,5, which is how many languages write it. */
const isDecimalComma = (text: string) => /^[^.,]*,[^.,]*$/.test(text) && !GROUPED.test(text);
