import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useRef, useState } from 'react';
import { exchangeNow } from '../../api-client/client/exchangeClock';

export interface Countdown {
  /** Not capped at 24 */
  hours: number;
  minutes: number;
  seconds: number;
  /** Remaining ms, negative once the time has passed */
  diff: number;
}

const SECOND = 1000;
const MINUTE = 60 * SECOND;
const HOUR = 60 * MINUTE;

const countdown = (diff: number): Countdown => {
  const left = Math.max(0, diff);
  return {
    hours: Math.floor(left / HOUR),
    minutes: Math.floor((left % HOUR) / MINUTE),
    seconds: Math.floor((left % MINUTE) / SECOND),
    diff,
  };
};

/** Counts down to a time in ms since the epoch, while the screen has the focus. */
export function useCounter(expirationTimestamp: number): Countdown {
  const [now, setNow] = useState(exchangeNow);
  const [countedTo, setCountedTo] = useState(expirationTimestamp);
  const wasPaused = useRef(false);

  // Some expiries change more often than the clock ticks
  if (countedTo !== expirationTimestamp) {
    setCountedTo(expirationTimestamp);
    setNow(exchangeNow());
  }

  useFocusEffect(
    useCallback(() => {
      const update = () => setNow(exchangeNow());
      if (wasPaused.current) update();
      const timer = setInterval(update, SECOND);
      return () => {
        clearInterval(timer);
        wasPaused.current = true;
      };
    }, []),
  );

  return countdown(expirationTimestamp - now);
}
