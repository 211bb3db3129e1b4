import { dayjs } from '../../platform/dates/dayjs';

/** The time of an order or a trade, from milliseconds since the epoch. */
export const formatUtcTime = (time: number | null | undefined): string =>
  time ? dayjs.utc(time).format('YYYY-MM-DD HH:mm:ss') : '-';
