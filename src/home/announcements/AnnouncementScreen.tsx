/*
 * Shows the announcement whose id is in the route, taken from the list that the context holds.
 * While the list lacks that id the screen stays blank, and it fills in once the announcement
 * arrives. Independently of that, an effect marks the id as read as soon as it is among the unread
 * ones. The title alone decides about the pictures.
 */
import { useEffect } from 'react';
import { Image, StyleSheet } from 'react-native';
import launchPicture from '../../assets/announcements/launch.png';
import maintenancePicture from '../../assets/status/maintenance.png';
import { Column } from '../../design-system/layout/Column';
import { ScrollView } from '../../design-system/layout/ScrollView';
import { Screen } from '../../design-system/screen/Screen';
import { Typography } from '../../design-system/text/Typography';
import { theme } from '../../design-system/theme/theme';
import { useAppRoute } from '../../navigation/routes';
import { AnnouncementInWebview } from './AnnouncementInWebview';
import { formatPublication } from './formatPublication';
import { useAnnouncements } from './useAnnouncements';

/**
 * Matches parts of words in either case: "Introducing" by "introduc", "News" by "new". A title
 * that matches both patterns gets a picture above and one below.
 */
const LAUNCH = /launch|introduc|new/i;
/**
 * Neither pattern has the `g` flag, with which `test` would remember its position and could answer
 * differently on the next render.
 */
const MAINTENANCE = /maintenance/i;

/** A single announcement. Opening it marks it as read. */
export function AnnouncementScreen() {
  const { announcementId } = useAppRoute<'Announcement'>().params;
  const { announcements, idsOfUnreadAnnouncements, setAnnouncementAsRead } = useAnnouncements();
  // Undefined as long as the list doesn't contain the id.
  const announcement = announcements.find(({ id }) => id === announcementId);

  useEffect(() => {
    // The unread ids may arrive after the screen has opened, so the effect runs again when they
    // change. The check keeps it from marking an announcement that is already read. The promise
    // never rejects, so nothing needs to be caught.
    if (idsOfUnreadAnnouncements.includes(announcementId)) void setAnnouncementAsRead(announcementId);
  }, [announcementId, idsOfUnreadAnnouncements, setAnnouncementAsRead]);

  return (
    <Screen>
      <ScrollView withoutBottomInset contentContainerStyle={styles.content}>
        {announcement && (
          <Column key={announcementId}>
            {LAUNCH.test(announcement.title) && <Image source={launchPicture} style={[styles.picture, styles.above]} />}
            <Typography variant="body3" color={theme.color.lightGray[80]}>
              {formatPublication(announcement)}
            </Typography>
            <Typography variant="h3" role="heading" style={styles.title}>
              {announcement.title}
            </Typography>
            <AnnouncementInWebview announcement={announcement} backgroundColor={theme.color.darkGray[200]} />
            {MAINTENANCE.test(announcement.title) && (
              <Image source={maintenancePicture} style={[styles.picture, styles.below]} />
            )}
          </Column>
        )}
      </ScrollView>
    </Screen>
  );
}

const styles = StyleSheet.create({
  content: { paddingVertical: 12 },
  picture: { width: 120, height: 120, alignSelf: 'center' },
  above: { marginBottom: 24 },
  below: { marginTop: 24 },
  title: { marginTop: 8, marginBottom: 24 },
});
