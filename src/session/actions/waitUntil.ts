const LOOK_AGAIN_MS = 100;

/** Whether something comes true in time. */
export async function waitUntil(look: () => boolean, withinMs = Number.POSITIVE_INFINITY): Promise<boolean> {
  if (look()) return true;
  const isInTime = startTimer(withinMs);
  while (isInTime()) {
    await new Promise((resolve) => setTimeout(resolve, LOOK_AGAIN_MS));
    if (isInTime() && look()) return true;
  }
  return false;
}

/**
 * A phone's clock can be set back meanwhile, and the time that only counts upwards may stand still while the phone
 * sleeps. So neither may have run out, and a clock that shows a time before the start says nothing any more.
 */
function startTimer(ms: number): () => boolean {
  if (ms === Number.POSITIVE_INFINITY) return () => true;
  const [time, uptime] = [Date.now(), performance.now()];
  return () => {
    const passed = Date.now() - time;
    return passed >= 0 && passed <= ms && performance.now() - uptime <= ms;
  };
}
