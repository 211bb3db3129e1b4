/*
 * Splits the announcement methods in two, so that the caller can put a guard around the private
 * ones alone: the public method pages through the list without an account, the private ones track
 * what the logged-in account has read.
 */
import type { AnnouncementRecord } from '../../src/api-client/types/records.ts';
import type { Exchange } from '../Exchange.ts';
import type { MethodTable } from './MethodTable.ts';

export function announcementMethods({ announcements }: Exchange) {
  return {
    publicMethods: {
      /** Newest first, in pages. `start_timestamp` is the newest time of the page. */
      'public/get_announcements': ({ start_timestamp }: { start_timestamp?: number }): AnnouncementRecord[] =>
        announcements.page(start_timestamp),
    } satisfies MethodTable,
    privateMethods: {
      'private/get_new_announcements': (_, { account }): AnnouncementRecord[] => announcements.unreadBy(account),
      'private/set_announcement_as_read': ({ announcement_id }: { announcement_id: number }, { account }) => {
        announcements.markRead(account, announcement_id);
        return 'ok';
      },
    } satisfies MethodTable,
  };
}
