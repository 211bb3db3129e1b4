/** A browser sends a click when the mouse lets go, however far it dragged what lies under it. */
export function cancelPress(): void {
  const listening = new AbortController();
  const options = { capture: true, signal: listening.signal };
  // The click, if there is one, follows the release at once
  const release = () => setTimeout(() => listening.abort());
  window.addEventListener('click', (event) => event.stopPropagation(), options);
  window.addEventListener('pointerup', release, options);
  window.addEventListener('pointercancel', release, options);
}
