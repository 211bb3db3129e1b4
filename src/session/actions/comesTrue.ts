const LOOK_AGAIN_MS = 100;

/** Whether something comes true in time. */
export async function comesTrue(look: () => boolean, withinMs = Number.POSITIVE_INFINITY): Promise<boolean> {
  if (look()) return true;
  const deadline = Date.now() + withinMs;
  while (Date.now() < deadline) {
    await new Promise((resolve) => setTimeout(resolve, LOOK_AGAIN_MS));
    // The phone may have slept meanwhile
    if (Date.now() <= deadline && look()) return true;
  }
  return false;
}
