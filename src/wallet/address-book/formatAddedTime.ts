import { dayjs } from '../../platform/dates/dayjs';

/** When an address was added, from milliseconds since the epoch. */
export const formatAddedTime = (time: number): string => dayjs.utc(time).format('DD MMM YYYY, HH:mm:ss');
