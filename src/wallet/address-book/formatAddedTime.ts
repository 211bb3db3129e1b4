import { dayjs } from '../../platform/dates/dayjs';

/** The time at which an address was added, in UTC. `time` is in ms since the epoch. */
export const formatAddedTime = (time: number): string => dayjs.utc(time).format('DD MMM YYYY, HH:mm:ss');
