/*
 * Decides which banners the home screen shows and opens the matching sheet when one is pressed.
 * Announcements come from a hook, whereas the personal notifications component finds out by itself
 * whether it has news and reports that back through a setter. Both facts together tell the parent
 * whether a banner is visible.
 */
import { useEffect, useState } from 'react';
import announcementPicture from '../../assets/announcement-background.png';
import { t } from '../../i18n/translate';
import { AnnouncementBottomSheet } from '../announcements/AnnouncementBottomSheet';
import { useImportantAnnouncements } from '../announcements/useAnnouncements';
import { ActionBanner } from './ActionBanner';
import { PersonalNotifications } from './PersonalNotifications';

/** Banners at the bottom of the home screen for announcements and notifications that the user should read. */
export function HomeActionBanners({ setIsBannerDisplayed }: { setIsBannerDisplayed: (isDisplayed: boolean) => void }) {
  const { importantAnnouncements, setAnnouncementAsRead } = useImportantAnnouncements();
  const [isAnnouncementOpen, setIsAnnouncementOpen] = useState(false);
  const [isPersonalOpen, setIsPersonalOpen] = useState(false);
  // Starts as false and is set by PersonalNotifications below, so its banner can appear at the
  // earliest after that component's first effect.
  const [hasPersonal, setHasPersonal] = useState(false);
  const hasAnnouncements = importantAnnouncements.length > 0;
  const isDisplayed = hasAnnouncements || hasPersonal;

  // Told in an effect because the parent must not be updated during this render. It runs on mount
  // and then when the value changes, not when a second banner joins the first.
  useEffect(() => setIsBannerDisplayed(isDisplayed), [isDisplayed, setIsBannerDisplayed]);

  // Both sheets stay outside the condition. PersonalNotifications has to be mounted even without a
  // banner, since it is what reports that there is something to show; inside the condition, its
  // banner could never appear on its own.
  return (
    <>
      {isDisplayed && (
        <ActionBanner.Group>
          {hasAnnouncements && (
            <ActionBanner
              title={t('HomeScreen.ActionBanner.newAnnouncement')}
              iconName="notificationsNew"
              buttonLabel={t('HomeScreen.ActionBanner.readNow')}
              buttonProps={{ variant: 'secondary', testID: 'read-announcements' }}
              onPress={() => setIsAnnouncementOpen(true)}
              imageBackground={announcementPicture}
            />
          )}
          {hasPersonal && (
            <ActionBanner
              title={t('HomeScreen.ActionBanner.personalNotifications')}
              iconName="warning"
              buttonLabel={t('HomeScreen.ActionBanner.readNow')}
              buttonProps={{ testID: 'read-personal-notifications' }}
              onPress={() => setIsPersonalOpen(true)}
            />
          )}
        </ActionBanner.Group>
      )}
      <AnnouncementBottomSheet
        announcements={importantAnnouncements}
        isOpen={isAnnouncementOpen}
        setIsOpen={setIsAnnouncementOpen}
        onMarkAsReadPress={setAnnouncementAsRead}
      />
      <PersonalNotifications
        isOpen={isPersonalOpen}
        setIsOpen={setIsPersonalOpen}
        setDisplayNotificationsBanner={setHasPersonal}
      />
    </>
  );
}
