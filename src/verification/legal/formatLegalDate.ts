import { dayjs } from '../../platform/dates/dayjs';

/** For example "1 Jan 2026": in English, like the documents. "-" if there is no date. */
export const formatLegalDate = (time: number | undefined): string =>
  time ? dayjs.utc(time).locale('en').format('D MMM YYYY') : '-';
