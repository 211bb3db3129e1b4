type Selection = { start: number; end: number };

let selection: Selection | undefined;

/** For the field with the focus, whenever its caret or selection moves. */
export function noteSelection(now: Selection): void {
  selection = now;
}

/**
 * Where the caret stands after a change to `entry`, if that is known: behind it all when a selection was replaced, or
 * when the caret had been there before.
 */
export function readCaret(entry: string): number | undefined {
  if (!selection) return undefined;
  const isAtEnd = selection.start !== selection.end || selection.end >= entry.length;
  return isAtEnd ? entry.length : undefined;
}

/** iPhones do the same by themselves, and Android keeps the caret near its place. */
export function keepCaret(): void {}
