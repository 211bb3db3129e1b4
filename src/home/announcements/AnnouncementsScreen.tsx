/*
 * Lists the announcements of the context as rows that can be pressed, and passes on the load
 * status.
 */
import { useMemo } from 'react';
import type { AnnouncementRecord } from '../../api-client/types/records';
import { LegendList } from '../../design-system/lists/LegendList';
import { Screen } from '../../design-system/screen/Screen';
import { AnnouncementShort } from './AnnouncementShort';
import { useAnnouncements } from './useAnnouncements';

const renderItem = ({ item }: { item: AnnouncementRecord }) => <AnnouncementShort announcement={item} />;

/** All announcements, the unread ones first. */
export function AnnouncementsScreen() {
  const { announcements, status, idsOfUnreadAnnouncements } = useAnnouncements();
  // Sorted again here because an announcement keeps its place in the context's list when it is
  // read. Both filters keep the order: 1, 2, 3 with 2 and 3 unread gives 2, 3, 1.
  const rows = useMemo(() => {
    const isUnread = ({ id }: AnnouncementRecord) => idsOfUnreadAnnouncements.includes(id);
    return [...announcements.filter(isUnread), ...announcements.filter((one) => !isUnread(one))];
  }, [announcements, idsOfUnreadAnnouncements]);

  return (
    <Screen>
      <LegendList
        data={rows}
        status={status}
        renderItem={renderItem}
        keyExtractor={({ id }) => String(id)}
        extraData={idsOfUnreadAnnouncements}
        withoutBottomInset
      />
    </Screen>
  );
}
