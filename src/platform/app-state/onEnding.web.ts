/** Calls back when this browser tab is closed or reloaded. */
export function onEnding(listener: () => void): () => void {
  window.addEventListener('pagehide', listener);
  return () => window.removeEventListener('pagehide', listener);
}
