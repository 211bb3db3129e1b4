import type { AnnouncementRecord } from '../../api-client/types/records';
import { dayjs } from '../../platform/dates/dayjs';

/** For example "2026-12-24 08:00", in UTC. */
export const formatPublication = ({ publication_timestamp }: AnnouncementRecord): string =>
  dayjs.utc(publication_timestamp).format('YYYY-MM-DD HH:mm');
