/** Renders per batch. A whole list at once would block presses on a slow phone. */
const AT_ONCE = 12;

/** ms between two batches */
const FRAME = 16;

const waiting = new Set<() => void>();
let started = 0;
let room = AT_ONCE;

function runWaiting() {
  for (const run of waiting) {
    if (!takeRoom()) return void setTimeout(runWaiting, FRAME);
    waiting.delete(run);
    run();
  }
}

function takeRoom(): boolean {
  const now = Date.now();
  // Absolute, since the clock may have been set back
  if (Math.abs(now - started) >= FRAME) {
    started = now;
    room = AT_ONCE;
  }
  return room-- > 0;
}

/** Renders at once or, when a whole list renders, in a batch of one of the next frames. */
export function renderInTurn(run: () => void): (() => void) & { cancel: () => void } {
  const request = () => {
    if (waiting.has(run)) return;
    if (waiting.size === 0 && takeRoom()) return run();
    waiting.add(run);
    if (waiting.size === 1) setTimeout(runWaiting, FRAME);
  };
  return Object.assign(request, { cancel: () => void waiting.delete(run) });
}
