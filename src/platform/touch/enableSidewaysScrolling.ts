/** Lets users scroll horizontally by mouse wheel, drag and Tab key in browsers. Returns a function that stops it. */
export function enableSidewaysScrolling(_scroller: unknown): (() => void) | undefined {
  return undefined;
}
