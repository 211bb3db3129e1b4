/*
 * Stacks announcements in a sheet, each with a header, its body in a web view and a button that
 * marks it as read. The component keeps no list of its own: a press only reports an id to the
 * parent, and the announcement goes when the parent passes a list without it. The next one waiting
 * then moves up into the rendered ones. The sheet is open only while the parent wants it and there
 * is something to show.
 */
import { BottomSheetScrollView } from '@gorhom/bottom-sheet';
import { Fragment, memo } from 'react';
import { StyleSheet } from 'react-native';
import type { AnnouncementRecord } from '../../api-client/types/records';
import headerPicture from '../../assets/announcement-background.png';
import { DelayedButton } from '../../design-system/buttons/DelayedButton';
import { HorizontalDivider } from '../../design-system/layout/HorizontalDivider';
import { PictureBackground } from '../../design-system/layout/PictureBackground';
import { Spacer } from '../../design-system/layout/Spacer';
import { VStack } from '../../design-system/layout/VStack';
import { BottomSheet } from '../../design-system/sheet/BottomSheet';
import { Typography } from '../../design-system/text/Typography';
import { theme } from '../../design-system/theme/theme';
import { t } from '../../i18n/translate';
import { useCloseWhenEmpty } from '../useCloseWhenEmpty';
import { AnnouncementInWebview } from './AnnouncementInWebview';
import { formatPublication } from './formatPublication';

type AnnouncementBottomSheetProps = {
  /**
   * The order counts, as only the first ten are rendered: of 300, the last 290 wait. Ids must be
   * unique because they serve as React keys.
   */
  announcements: AnnouncementRecord[];
  /**
   * The parent's wish. It isn't enough by itself: with no announcements, the sheet is closed even
   * if this is true.
   */
  isOpen: boolean;
  setIsOpen: (isOpen: boolean) => void;
  /**
   * The parent must drop the announcement from `announcements` afterwards. Until it does, the
   * sheet goes on showing it.
   */
  onMarkAsReadPress: (id: number) => void;
};

/**
 * Outside the component, so that each render passes the same array and not one that looks like a
 * changed prop.
 */
const HEIGHT = ['93%'];
/** Each announcement has its own web view, and hundreds would freeze the app. More follow as these are read. */
const MAX_AT_ONCE = 10;

/** Shows announcements until the user has marked each of them as read. */
export const AnnouncementBottomSheet = memo(function AnnouncementBottomSheet({
  announcements,
  isOpen,
  setIsOpen,
  onMarkAsReadPress,
}: AnnouncementBottomSheetProps) {
  const hasNews = announcements.length > 0;
  // The open state belongs to the parent, so the hook gets its setter along with the current
  // value.
  useCloseWhenEmpty(hasNews, { isOpen, setIsOpen });

  // `isOpen && hasNews` closes the sheet in the very render in which the list runs empty, without
  // waiting for the parent to change `isOpen`.
  return (
    <BottomSheet
      isOpen={isOpen && hasNews}
      onDismiss={() => setIsOpen(false)}
      title={t('AnnouncementBottomSheet.newAnnouncement')}
      snapPoints={HEIGHT}
      withContainer={false}
    >
      <Announcements announcements={announcements} onMarkAsReadPress={onMarkAsReadPress} />
    </BottomSheet>
  );
});

/** A component of its own, so that nothing is rendered while the sheet is closed. */
const Announcements = ({
  announcements,
  onMarkAsReadPress,
}: Pick<AnnouncementBottomSheetProps, 'announcements' | 'onMarkAsReadPress'>) => (
  <BottomSheetScrollView showsVerticalScrollIndicator={false} style={styles.list}>
    <VStack space={4}>
      {announcements.slice(0, MAX_AT_ONCE).map((announcement, index) => (
        <Fragment key={announcement.id}>
          {index > 0 && <HorizontalDivider />}
          <VStack space={4}>
            <PictureBackground source={headerPicture} radius={8} style={styles.header}>
              <Typography variant="subtitle1">{announcement.title}</Typography>
              <Typography variant="helperText">{formatPublication(announcement)}</Typography>
            </PictureBackground>
            <AnnouncementInWebview announcement={announcement} />
            <DelayedButton
              // When one announcement goes, the button of the next one may move under the finger
              key={announcements.map(({ id }) => id).join()}
              variant="secondary"
              onPress={() => onMarkAsReadPress(announcement.id)}
              testID={`mark-as-read-${announcement.id}`}
            >
              {announcement.confirmation
                ? t('AnnouncementBottomSheet.markAsReadAndAccept')
                : t('AnnouncementBottomSheet.markAsReadAndHide')}
            </DelayedButton>
          </VStack>
        </Fragment>
      ))}
      <Spacer />
    </VStack>
  </BottomSheetScrollView>
);

/**
 * The padding of 16 on both sides adds up to the 32 px that `AnnouncementInWebview` subtracts from
 * the width as `MARGINS`. Change them together, or the pages no longer fit the list.
 */
const styles = StyleSheet.create({
  list: { flex: 1, paddingHorizontal: 16, backgroundColor: theme.color.darkGray[100] },
  header: { gap: 24, padding: 16 },
});
