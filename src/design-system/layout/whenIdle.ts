/** Calls back once the interface has nothing to do, after a second at the latest. Gives what calls it off. */
export function whenIdle(call: () => void): () => void {
  // Safari and jsdom know no idle callbacks
  if (typeof requestIdleCallback === 'undefined') {
    const timer = setTimeout(call, 50);
    return () => clearTimeout(timer);
  }
  // A screen with live prices may never be idle
  const request = requestIdleCallback(call, { timeout: 1000 });
  return () => cancelIdleCallback(request);
}
