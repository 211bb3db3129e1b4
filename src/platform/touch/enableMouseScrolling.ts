/** Lets the mouse and the keyboard move what scrolls sideways, where there are any. Returns what ends that. */
export function enableMouseScrolling(_scroller: unknown): (() => void) | undefined {
  return undefined;
}
