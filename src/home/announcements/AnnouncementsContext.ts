import { createContext } from 'react';
import type { AnnouncementRecord } from '../../api-client/types/records.ts';
import type { LoadStatus } from '../../store/LoadStatus';

type Announcements = {
  /** The unread ones, then those of the last six months. */
  announcements: AnnouncementRecord[];
  status: LoadStatus;
  /** Those unread that are important or ask for the user's confirmation, and all that have come since the start. */
  announcementsToConfirm: AnnouncementRecord[];
  idsOfUnreadAnnouncements: number[];
  unreadAnnouncementsNum: number;
  /** Never rejects. After a failure the announcement stays unread. */
  setAnnouncementAsRead: (id: number) => Promise<void>;
};

export const AnnouncementsContext = createContext<Announcements | null>(null);
