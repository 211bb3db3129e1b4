import { type Throttled, throttle } from './throttle';

/** ms. Faster than this nobody reads, and each render costs the phone more than the values in it. */
const INTERVAL = 100;

const waiting = new Set<() => void>();

const runAll = throttle(() => {
  for (const run of waiting) {
    waiting.delete(run);
    run();
  }
}, INTERVAL);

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
