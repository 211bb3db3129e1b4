/*
 * Renders one announcement as a row with an icon, its title and its time, and opens its screen
 * when pressed. The announcement comes from the props, but whether it is unread comes from the
 * context, so a row changes its look by itself once its id leaves the unread ones. The row doesn't
 * mark anything as read; the screen it opens does.
 */
import { StyleSheet } from 'react-native';
import type { AnnouncementRecord } from '../../api-client/types/records';
import { HStack } from '../../design-system/layout/HStack';
import { Icon } from '../../design-system/press/Icon';
import { Pressable } from '../../design-system/press/Pressable';
import { Typography } from '../../design-system/text/Typography';
import { theme } from '../../design-system/theme/theme';
import { Screens, useAppNavigation } from '../../navigation/routes';
import { formatPublication } from './formatPublication';
import { useAnnouncements } from './useAnnouncements';

const { lightGray, primary, darkGray } = theme.color;

export function AnnouncementShort({ announcement }: { announcement: AnnouncementRecord }) {
  const { id, title } = announcement;
  const navigation = useAppNavigation();
  // Without unread ids, as for visitors, the rows look read.
  const isUnread = useAnnouncements().idsOfUnreadAnnouncements.includes(id);
  const color = isUnread ? lightGray[0] : lightGray[200];

  return (
    <Pressable
      role="button"
      blockSwipe
      subject={String(id)}
      onPress={() => navigation.navigate(Screens.Announcement, { announcementId: id })}
      testID={`announcement-${id}`}
      style={styles.row}
    >
      <HStack space={1.5}>
        <Icon name={isUnread ? 'mail' : 'mailOpen'} color={isUnread ? primary[200] : lightGray[200]} />
        <Typography variant={isUnread ? 'subtitle1' : 'body1'} color={color} style={styles.title}>
          {title}
        </Typography>
      </HStack>
      <Typography color={color} style={styles.time}>
        {formatPublication(announcement)}
      </Typography>
    </Pressable>
  );
}

/**
 * `flexShrink` lets a long title wrap beside the icon instead of running out of the row.
 */
const styles = StyleSheet.create({
  row: { padding: 12, borderBottomWidth: 0.5, borderBottomColor: darkGray[10] },
  title: { flexShrink: 1, marginRight: 32 },
  time: { marginLeft: 36 },
});
