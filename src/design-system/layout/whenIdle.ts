/** Calls back once the app is idle, after a second at the latest. Returns a function that cancels the call. */
export function whenIdle(call: () => void): () => void {
  // Safari and jsdom lack `requestIdleCallback`
  if (typeof requestIdleCallback === 'undefined') {
    const timer = setTimeout(call, 50);
    return () => clearTimeout(timer);
  }
  // A screen with live prices may never be idle
  const request = requestIdleCallback(call, { timeout: 1000 });
  return () => cancelIdleCallback(request);
}
