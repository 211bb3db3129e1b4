const POLL_INTERVAL_MS = 100;

/** Polls a condition. Resolves true once it holds, or false when the time is over. */
export async function waitUntil(condition: () => boolean, timeoutMs = Number.POSITIVE_INFINITY): Promise<boolean> {
  if (condition()) return true;
  const isInTime = startTimer(timeoutMs);
  while (isInTime()) {
    await new Promise((resolve) => setTimeout(resolve, POLL_INTERVAL_MS));
    if (isInTime() && condition()) return true;
  }
  return false;
}

/**
 * Returns whether the time is still running. It takes two clocks: the phone's can be changed meanwhile, and the
 * monotonic one may stop while the phone sleeps. Time is up when either says so, or when the phone's clock was set to
 * before the start.
 */
function startTimer(ms: number): () => boolean {
  if (ms === Number.POSITIVE_INFINITY) return () => true;
  const [time, uptime] = [Date.now(), performance.now()];
  return () => {
    const passed = Date.now() - time;
    return passed >= 0 && passed <= ms && performance.now() - uptime <= ms;
  };
}
