export type Throttled<Arguments extends unknown[]> = ((...args: Arguments) => void) & {
  /** Runs a call that waits, now. */
  flush: () => void;
  /** Forgets a call that waits. */
  cancel: () => void;
};

/**
 * Runs the first call after a quiet time at once and folds all further ones of the interval into one run at its end,
 * with the arguments of the last. Without an interval every call runs.
 */
export function throttle<Arguments extends unknown[]>(
  run: (...args: Arguments) => void,
  intervalMs = 0,
): Throttled<Arguments> {
  let timer: ReturnType<typeof setTimeout> | undefined;
  let waiting: Arguments | undefined;

  const runNow = (args: Arguments) => {
    timer = setTimeout(onIntervalEnd, intervalMs);
    run(...args);
  };
  const onIntervalEnd = () => {
    const args = waiting;
    timer = undefined;
    waiting = undefined;
    if (args) runNow(args);
  };

  const throttled = (...args: Arguments) => {
    if (!intervalMs) run(...args);
    else if (timer) waiting = args;
    else runNow(args);
  };
  return Object.assign(throttled, {
    flush: () => {
      if (!waiting) return;
      clearTimeout(timer);
      onIntervalEnd();
    },
    cancel: () => {
      clearTimeout(timer);
      timer = undefined;
      waiting = undefined;
    },
  });
}
