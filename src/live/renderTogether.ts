import { type Throttled, throttle } from './throttle';

/** ms. Nobody reads faster changes, and a render costs the phone more than the number of values in it. */
const INTERVAL = 100;

const waiting = new Set<() => void>();

const runAll = throttle(() => {
  for (const run of waiting) {
    waiting.delete(run);
    run();
  }
}, INTERVAL);

/**
 * Batches the renders of values that may change at any time: all that change on a screen within an interval render
 * together. The first change after a pause renders at once.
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
