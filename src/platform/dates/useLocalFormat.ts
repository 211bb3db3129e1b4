import { getCalendars } from 'expo-localization';
import { useCallback, useSyncExternalStore } from 'react';
import { onAppStateChange } from '../app-state/appState';
import { dayjs } from './dayjs';

// Read again when the user returns to the app, perhaps after a flight. Each reading takes browsers half a millisecond
let lastZone: string | undefined;
onAppStateChange(() => {
  lastZone = undefined;
});
const getTimeZone = () => {
  lastZone ??= getCalendars()[0].timeZone ?? '';
  return lastZone;
};

const FIELDS: Intl.DateTimeFormatOptions = {
  year: 'numeric',
  month: '2-digit',
  day: '2-digit',
  hour: '2-digit',
  minute: '2-digit',
  second: '2-digit',
  hour12: false,
};

function createClock(timeZone: string) {
  try {
    return new Intl.DateTimeFormat('en-US', { ...FIELDS, timeZone });
  } catch {
    // The phones' engine doesn't know every name of a zone, but this uses the phone's own zone, too
    return new Intl.DateTimeFormat('en-US', FIELDS);
  }
}

// Kept, as they are slow to create
const clocks = new Map<string, Intl.DateTimeFormat>();

/** What a clock in the time zone shows, read as a time in UTC. */
function readClock(time: dayjs.Dayjs, timeZone: string): dayjs.Dayjs {
  const clock = clocks.get(timeZone) ?? createClock(timeZone);
  clocks.set(timeZone, clock);
  const numbers = clock.format(time.valueOf()).match(/\d+/g) ?? [];
  const [month = 0, day, year = 0, hour = 0, minute, second] = numbers.map(Number);
  // Midnight may be 24:00
  return dayjs.utc(Date.UTC(year, month - 1, day, hour % 24, minute, second, time.millisecond()));
}

/**
 * Returns a function that writes a time in the phone's time zone, in a format of dayjs. Without it, times stay in the
 * zone in which the app was started, as the phones' engine remembers that one.
 */
export function useLocalFormat(): (time: dayjs.ConfigType, format: string) => string {
  const timeZone = useSyncExternalStore(onAppStateChange, getTimeZone);
  return useCallback(
    (time, format) => {
      const date = dayjs(time);
      return (date.isValid() ? readClock(date, timeZone) : date).format(format);
    },
    [timeZone],
  );
}
