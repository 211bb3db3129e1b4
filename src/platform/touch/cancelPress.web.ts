/** Browsers send a click when the mouse is released, however far it was dragged. */
export function cancelPress(): void {
  const listening = new AbortController();
  const options = { capture: true, signal: listening.signal };
  // The click, if any, follows right after the release
  const release = () => setTimeout(() => listening.abort());
  window.addEventListener('click', (event) => event.stopPropagation(), options);
  window.addEventListener('pointerup', release, options);
  window.addEventListener('pointercancel', release, options);
}
