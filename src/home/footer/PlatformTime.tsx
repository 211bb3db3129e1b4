import { useState } from 'react';
import { useIsomorphicEffect } from '../../live/useIsomorphicEffect';
import { dayjs } from '../../platform/dates/dayjs';

const readClock = () => dayjs.utc().format('HH:mm:ss');

/** The exchange's time, as text. */
export function PlatformTime() {
  const [time, setTime] = useState(readClock);
  useIsomorphicEffect(() => {
    const timer = setInterval(() => setTime(readClock()), 1000);
    return () => clearInterval(timer);
  }, []);
  return time;
}
