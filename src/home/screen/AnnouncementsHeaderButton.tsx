/*
 * Renders the header's button that leads to the announcements. Its icon changes while at least one
 * announcement is unread. Pressing it only navigates, so the icon follows the list of unread ids
 * and not the press.
 */
import { IconButton } from '../../design-system/press/IconButton';
import { HEADER_HEIGHT } from '../../design-system/theme/layoutSizes';
import { t } from '../../i18n/translate';
import { Screens, useAppNavigation } from '../../navigation/routes';
import { useAnnouncements } from '../announcements/useAnnouncements';

export function AnnouncementsHeaderButton() {
  const navigation = useAppNavigation();
  const { idsOfUnreadAnnouncements } = useAnnouncements();
  return (
    <IconButton
      icon={idsOfUnreadAnnouncements.length ? 'notificationsNew' : 'notifications'}
      size={22}
      touchHeight={HEADER_HEIGHT}
      aria-label={t('homeStack.announcementsTitle')}
      onPress={() => navigation.navigate(Screens.Announcements)}
      testID="announcements"
    />
  );
}
