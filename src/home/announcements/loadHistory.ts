import type { ZolvantClient } from '../../api-client/client/ZolvantClient';
import type { AnnouncementRecord } from '../../api-client/types/records';
import { dayjs } from '../../platform/dates/dayjs';

/** The exchange doesn't tell its page size. A page with fewer announcements than this is the last one. */
const MIN_PAGE_SIZE = 5;

/**
 * Loads the announcements of the last six months. If a page fails, it rejects after showing what has loaded, followed by
 * what was `known`.
 */
export async function loadHistory(
  client: Pick<ZolvantClient, 'getAnnouncements'>,
  known: readonly AnnouncementRecord[] = [],
  showPart: (part: AnnouncementRecord[]) => void,
): Promise<AnnouncementRecord[]> {
  const oldest = dayjs.utc().subtract(6, 'month').unix();
  const found = new Map<number, AnnouncementRecord>();
  const add = (announcements: readonly AnnouncementRecord[]) => {
    const before = found.size;
    for (const one of announcements) if (!found.has(one.id)) found.set(one.id, one);
    return found.size > before;
  };
  const readFound = () =>
    [...found.values()].filter(({ publication_timestamp }) => publication_timestamp / 1000 >= oldest);
  try {
    let start: number | undefined;
    for (;;) {
      const page = await client.getAnnouncements(start === undefined ? undefined : { start_timestamp: start * 1000 });
      // Each page starts with the second in which the last one ended, which may contain more than a page of
      // announcements
      const hasMore = add(page) && page.length >= MIN_PAGE_SIZE;
      start = Math.floor((page.at(-1)?.publication_timestamp ?? 0) / 1000);
      if (!hasMore || start < oldest) return readFound();
    }
  } catch (error) {
    if (found.size > 0) {
      add(known);
      showPart(readFound());
    }
    throw error;
  }
}
