import { createContext } from 'react';
import type { AnnouncementRecord } from '../../api-client/types/records';
import type { LoadStatus } from '../../store/LoadStatus';

type Announcements = {
  /** The unread ones, followed by those of the last six months. */
  announcements: AnnouncementRecord[];
  status: LoadStatus;
  idsOfUnreadAnnouncements: number[];
  /** Never rejects. If it fails, the announcement stays unread. */
  setAnnouncementAsRead: (id: number) => Promise<void>;

  // The app doesn't use the fields below.
  /** Unread ones that are important or need to be confirmed, and all that arrived since the app started. */
  announcementsToConfirm: AnnouncementRecord[];
  unreadAnnouncementsNum: number;
};

export const AnnouncementsContext = createContext<Announcements | null>(null);
