/*
 * Gives components access to the announcements in the context, either all of them or just the
 * important unread ones.
 */
import { useContext, useMemo } from 'react';
import { AnnouncementsContext } from './AnnouncementsContext';

export function useAnnouncements() {
  const value = useContext(AnnouncementsContext);
  // The context defaults to null, so a missing provider shows up here and not later as a property
  // read from null.
  if (!value) throw new Error('useAnnouncements must be used within a AnnouncementsProvider');
  return value;
}

/** The important announcements that the user hasn't read. */
export function useImportantAnnouncements() {
  const { announcements, idsOfUnreadAnnouncements, setAnnouncementAsRead } = useAnnouncements();
  // Empty as long as there are no unread ids, even if the list holds important announcements.
  const importantAnnouncements = useMemo(
    () => announcements.filter(({ id, important }) => important && idsOfUnreadAnnouncements.includes(id)),
    [announcements, idsOfUnreadAnnouncements],
  );
  return { importantAnnouncements, setAnnouncementAsRead };
}
