import type { ZolvantClient } from '../../api-client/client/ZolvantClient.ts';
import type { AnnouncementRecord } from '../../api-client/types/records.ts';
import { logFailure } from '../../live/useLoaded';
import { dayjs } from '../../platform/dates/dayjs';

/** The exchange doesn't say how long its pages are. A shorter one is the last. */
const SHORTEST_FULL_PAGE = 5;

/** The announcements of the last six months. After a failure, those before it and what was known; rejects without any. */
export async function loadHistory(
  client: Pick<ZolvantClient, 'getAnnouncements'>,
  known: readonly AnnouncementRecord[] = [],
): Promise<AnnouncementRecord[]> {
  const oldest = dayjs.utc().subtract(6, 'month').unix();
  const found = new Map<number, AnnouncementRecord>();
  const add = (announcements: readonly AnnouncementRecord[]) => {
    const before = found.size;
    for (const one of announcements) if (!found.has(one.id)) found.set(one.id, one);
    return found.size > before;
  };
  try {
    let start: number | undefined;
    for (;;) {
      const page = await client.getAnnouncements(start === undefined ? undefined : { start_timestamp: start * 1000 });
      // Each page begins with the second in which the last one ended, which may hold more than one page of them
      const hasMore = add(page) && page.length >= SHORTEST_FULL_PAGE;
      start = Math.floor((page.at(-1)?.publication_timestamp ?? 0) / 1000);
      if (!hasMore || start < oldest) break;
    }
  } catch (error) {
    if (found.size === 0 && known.length === 0) throw error;
    logFailure('The announcements were not loaded', error);
    add(known);
  }
  return [...found.values()].filter(({ publication_timestamp }) => publication_timestamp / 1000 >= oldest);
}
