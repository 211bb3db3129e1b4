import { dayjs } from '../../platform/dates/dayjs';

/** "1 Jan 2026", in English in every language as in the documents; "-" without a time. */
export const formatLegalDate = (time: number | undefined): string =>
  time ? dayjs.utc(time).locale('en').format('D MMM YYYY') : '-';
