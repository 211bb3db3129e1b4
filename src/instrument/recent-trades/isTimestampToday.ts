import { dayjs } from '../../platform/dates/dayjs';

/** By the device's own calendar. `timestamp` is in ms. */
export const isTimestampToday = (timestamp: number): boolean => dayjs(timestamp).isSame(dayjs(), 'day');
