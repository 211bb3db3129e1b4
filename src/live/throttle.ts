export type Throttled<Arguments extends unknown[]> = ((...args: Arguments) => void) & {
  /** Runs a waiting call now. */
  flush: () => void;
  /** Drops a waiting call. */
  cancel: () => void;
};

/**
 * Limits how often a function runs. The first call runs at once; all others within the interval become one run at its
 * end, with the arguments of the last call. Without an interval, every call runs.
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
