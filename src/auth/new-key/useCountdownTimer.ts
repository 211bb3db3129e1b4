/*
 * Derives the remaining seconds from the clock on each tick, so late or missed ticks don't add up
 * to an error. An effect stops the interval once the counter reaches zero.
 */
import { useCallback, useEffect, useState } from 'react';
import { Timer } from '../../api-client/connection/Timer';

const nowInSeconds = () => Math.floor(Date.now() / 1000);

const twoDigits = (count: number) => String(count).padStart(2, '0');

function formatTime(counter: number): string {
  const seconds = Math.max(0, counter);
  // 3661 gives 1 minute and 1 second here, and the line below puts 1 hour in front: 01:01:01.
  const parts = [Math.floor(seconds / 60) % 60, seconds % 60];
  if (seconds >= 3600) parts.unshift(Math.floor(seconds / 3600));
  return parts.map(twoDigits).join(':');
}

/** Counts down in seconds by the clock, so that time in the background counts, too. */
export function useCountdownTimer(durationInSeconds: number) {
  const duration = Math.round(durationInSeconds);
  const [counter, setCounter] = useState(duration);
  const [timer] = useState(() => new Timer());

  const start = useCallback(() => {
    const startedAt = nowInSeconds();
    // Counts from the full duration, so starting again after `stop` doesn't resume.
    timer.set('timer', 'interval', () => setCounter(startedAt + duration - nowInSeconds()), 1000);
  }, [timer, duration]);
  const stop = useCallback(() => timer.clear('timer'), [timer]);
  const reset = useCallback(() => setCounter(duration), [duration]);

  useEffect(() => {
    if (counter <= 0) stop();
  }, [counter, stop]);
  useEffect(() => () => timer.clearAll(), [timer]);

  return { counter, time: formatTime(counter), start, stop, reset };
}
