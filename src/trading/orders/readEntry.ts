import type { Selection } from '../../platform/keyboard/Selection';
import { isNumberText } from './numberText';

const GROUPED = /^-?[1-9]\d{0,2}(,\d{3})+(\.\d*)?$/;

/** 1.234,5 */
const HAS_OTHER_SEPARATORS = /\..*,/;

const withoutSeparators = (text: string) => text.replaceAll(',', '');

/** What one change has put into a text, what it has taken out of it, and what stands around that. */
type Change = { head: string; removed: string; added: string; tail: string };

/** The least that can have changed. */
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

/** What was put in the place of the selection. Nothing if it was something else that changed, as after a Backspace. */
function replace(before: string, after: string, { start, end }: Selection): Change | undefined {
  const [head, removed, tail] = [before.slice(0, start), before.slice(start, end), before.slice(end)];
  const added = after.slice(start, after.length - tail.length);
  return head + added + tail === after ? { head, removed, added, tail } : undefined;
}

interface EntryOptions {
  /** What the field held before its separators came: on phones, a quick next digit can be there before them */
  lastEntry?: string;
  /** In `shown`, until the change: what is pasted over 2,345 can begin with the same digits */
  selection?: Selection;
}

/**
 * The number's text, without "," between thousands, after the user has changed the field from `shown` to `entry`. Null
 * for what is no number. A typed "," is a decimal point, and whoever deletes a separator means the digit before it.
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

  let text = withoutSeparators(next);
  if (removed === ',' && !added) text = withoutSeparators(head.slice(0, -1) + tail);
  else if (isPoint || (isPasted && !GROUPED.test(next) && isDecimalComma(added))) {
    text = `${withoutSeparators(head)}${added.replace(',', '.')}${withoutSeparators(tail)}`;
  } else if (HAS_OTHER_SEPARATORS.test(next)) return null;
  return isNumberText(text) ? text : null;
}

/** Many languages write 0,5. */
const isDecimalComma = (text: string) => /^[^.,]*,[^.,]*$/.test(text);
