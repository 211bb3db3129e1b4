/*
 * Formats a timestamp in UTC, whatever the device's time zone; the brackets print UTC literally.
 */
import { dayjs } from '../../platform/dates/dayjs';

export const formatRfqTime = (time: number): string => dayjs.utc(time).format('HH:mm:ss [UTC] D MMM YYYY');
