/** Called when a drag begins, so that its end presses nothing. Phones see to that themselves. */
export function cancelPress(): void {
  'worklet';
}
