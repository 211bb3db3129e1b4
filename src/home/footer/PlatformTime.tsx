/*
 * Renders the exchange's clock as UTC text and reads it again each second.
 */
import { useState } from 'react';
import { exchangeNow } from '../../api-client/client/exchangeClock';
import { useIsomorphicEffect } from '../../live/useIsomorphicEffect';
import { dayjs } from '../../platform/dates/dayjs';

const readClock = () => dayjs.utc(exchangeNow()).format('HH:mm:ss');

/** The exchange's time, as text. */
export function PlatformTime() {
  const [time, setTime] = useState(readClock);
  useIsomorphicEffect(() => {
    // Reads the clock anew instead of adding a second, so late or skipped ticks don't accumulate.
    const timer = setInterval(() => setTime(readClock()), 1000);
    return () => clearInterval(timer);
  }, []);
  return time;
}
