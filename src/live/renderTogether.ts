import { type Throttled, throttle } from './throttle';

/** ms. Faster than this nobody reads, and each render costs the phone more than the values in it. */
const INTERVAL = 100;

const waiting = new Set<() => void>();

const runAll = throttle(() => {
  const runs = [...waiting];
  waiting.clear();
  for (const run of runs) run();
}, INTERVAL);

/**
 * For values that may change at any time: all of them on a screen are rendered in one go, at once after a quiet moment.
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
