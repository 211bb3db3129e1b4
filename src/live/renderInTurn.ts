/** So many run in one go, as a slow phone would hold up presses with a whole list. */
const AT_ONCE = 12;

/** ms between two of these parts */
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
  // The clock may also be set back
  if (Math.abs(now - started) >= FRAME) {
    started = now;
    room = AT_ONCE;
  }
  return room-- > 0;
}

/** Renders at once, or in one of the next frames where a whole list does. */
export function renderInTurn(run: () => void): (() => void) & { cancel: () => void } {
  const request = () => {
    if (waiting.has(run)) return;
    if (waiting.size === 0 && takeRoom()) return run();
    waiting.add(run);
    if (waiting.size === 1) setTimeout(runWaiting, FRAME);
  };
  return Object.assign(request, { cancel: () => void waiting.delete(run) });
}
