import { isNumberText } from './numberText';

const GROUPED = /^-?[1-9]\d{0,2}(,\d{3})+(\.\d*)?$/;

/** 1.234,5 */
const HAS_OTHER_SEPARATORS = /\..*,/;

const withoutSeparators = (text: string) => text.replaceAll(',', '');

/** What one change has put into a text, what it has taken out of it, and what stands around that. */
function compare(before: string, after: string) {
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

interface EntryOptions {
  /** What the field held before its separators came: on phones, a quick next digit can be there before them */
  lastEntry?: string;
  /** Where it stands in `entry`. Behind it all, the same number was pasted without its separators */
  caret?: number;
}

/**
 * The number's text, without "," between thousands, after the user has changed the field from `shown` to `entry`. Null
 * for what is no number. A typed "," is a decimal point, and whoever deletes a separator means the digit before it.
 */
export function readEntry(
  shown: string,
  entry: string,
  { lastEntry = shown, caret }: EntryOptions = {},
): string | null {
  const next = entry.replace(/\s/g, '');
  const { head, removed, added, tail } = compare(shown, next);
  const isPasted = added.length > 1 && compare(lastEntry, next).added.length > 1;

  let text = withoutSeparators(next);
  const isDeletion = removed === ',' && !added && caret !== entry.length;
  if (isDeletion) text = withoutSeparators(head.slice(0, -1) + tail);
  else if ((added === ',' && !removed) || (isPasted && !GROUPED.test(next) && isDecimalComma(added))) {
    text = `${withoutSeparators(head)}${added.replace(',', '.')}${withoutSeparators(tail)}`;
  } else if (HAS_OTHER_SEPARATORS.test(next)) return null;
  return isNumberText(text) ? text : null;
}

/** Many languages write 0,5. */
const isDecimalComma = (text: string) => /^[^.,]*,[^.,]*$/.test(text);
