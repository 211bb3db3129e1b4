import { type Throttled, throttle } from './throttle';

/** ms. Faster than this nobody reads, and each render costs the phone more than the values in it. */
const INTERVAL = 100;

/** So many rows render in one go. On a slow phone, those of a whole list would hold up presses and scrolling. */
const AT_ONCE = 6;

/** ms between two of these parts */
const FRAME = 16;

const waiting = new Set<() => void>();

function runSome(runs: (() => void)[]) {
  for (const run of runs.slice(0, AT_ONCE)) {
    if (waiting.delete(run)) run();
  }
  if (runs.length > AT_ONCE) setTimeout(() => runSome(runs.slice(AT_ONCE)), FRAME);
}

const runAll = throttle(() => runSome([...waiting]), INTERVAL);

/**
 * For values that may change at any time: all of them on a screen are rendered in the same moment, at once after a quiet
 * one.
 */
export function renderTogether(run: () => void): Throttled<[]> {
  const request = () => {
    waiting.add(run);
    runAll();
  };
  return Object.assign(request, {
    flush: () => {
      if (waiting.delete(run)) run();
    },
    cancel: () => {
      waiting.delete(run);
      if (!waiting.size) runAll.cancel();
    },
  });
}
