/** Call this when a drag begins, so that releasing it presses nothing. Phones do this themselves. */
export function cancelPress(): void {
  'worklet';
}
