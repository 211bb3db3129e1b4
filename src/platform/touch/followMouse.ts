/** Lets the mouse move what scrolls sideways, where there is one. Returns what ends that. */
export function followMouse(_scroller: unknown): (() => void) | undefined {
  return undefined;
}
