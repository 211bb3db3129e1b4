/*
 * Watches the user's withdrawal delay and address book, and shows pending changes to them in a
 * bottom sheet. The two subscriptions run while the component is mounted, even if the sheet is
 * closed, because their result also decides whether the parent offers a banner. The parent owns
 * the open state; this code reports whether there is news, and keeps the sheet shut without it.
 */
import { BottomSheetScrollView } from '@gorhom/bottom-sheet';
import { type ComponentProps, useEffect } from 'react';
import { StyleSheet } from 'react-native';
import { VStack } from '../../design-system/layout/VStack';
import { BottomSheet } from '../../design-system/sheet/BottomSheet';
import { useSheetBottomPadding } from '../../design-system/sheet/useSheetBottomPadding';
import { Alert } from '../../design-system/status/Alert';
import { Typography } from '../../design-system/text/Typography';
import { theme } from '../../design-system/theme/theme';
import { t } from '../../i18n/translate';
import { useCloseWhenEmpty } from '../useCloseWhenEmpty';
import { AddressBookAlert } from './AddressBookAlert';
import { formatUtcDate } from './formatUtcDate';
import { useWithdrawalAddressBook } from './useWithdrawalAddressBook';
import { useWithdrawalDelay } from './useWithdrawalDelay';

type PersonalNotificationsProps = {
  isOpen: boolean;
  setIsOpen: (isOpen: boolean) => void;
  /** Called with whether there is anything to show */
  setDisplayNotificationsBanner: (isDisplayed: boolean) => void;
};

const HEIGHT = ['93%'];

/** Upcoming changes in the user's wallet. */
export function PersonalNotifications({
  isOpen,
  setIsOpen,
  setDisplayNotificationsBanner,
}: PersonalNotificationsProps) {
  const delay = useWithdrawalDelay();
  // The hook groups entries by currency. The sheet shows one list, so { btc: [a], eth: [b, c] }
  // becomes [a, b, c].
  const addressBook = Object.values(useWithdrawalAddressBook()).flat();
  // Tests the formatted date rather than the delay itself, so a delay without a pending change is
  // no news. For example, { value: 0 } has no after, gives an empty string, and leaves the
  // decision to the address book. The sheet's content uses the same test, which keeps the two in
  // agreement.
  const hasNews = formatUtcDate(delay?.after) !== '' || addressBook.length > 0;

  useEffect(() => setDisplayNotificationsBanner(hasNews), [hasNews, setDisplayNotificationsBanner]);

  useCloseWhenEmpty(hasNews, { isOpen, setIsOpen });

  // The sheet requires news as well as isOpen, so it doesn't stay open with only a heading in the
  // render where the last entry disappears, before the parent's state has changed.
  return (
    <BottomSheet
      isOpen={isOpen && hasNews}
      onDismiss={() => setIsOpen(false)}
      aria-label={t('PersonalNotifications.personalNotifications')}
      snapPoints={HEIGHT}
      withBackdrop={false}
      withContainer={false}
    >
      <Notifications delay={delay} addressBook={addressBook} />
    </BottomSheet>
  );
}

interface NotificationsProps {
  delay: ReturnType<typeof useWithdrawalDelay>;
  addressBook: ComponentProps<typeof AddressBookAlert>['addressBook'];
}

/** A component of its own, so that nothing is rendered while the sheet is closed. */
function Notifications({ delay, addressBook }: NotificationsProps) {
  // Empty if no change is pending, and then the alert about the delay is left out, although the
  // sheet may still be open for the address book.
  const fromWhenNewWithdrawalDelay = formatUtcDate(delay?.after);
  const paddingBottom = useSheetBottomPadding(24);
  return (
    <BottomSheetScrollView showsVerticalScrollIndicator={false} style={styles.sheet}>
      <VStack space={4} style={[styles.content, { paddingBottom }]}>
        <Typography variant="h5" role="heading">
          {t('PersonalNotifications.personalNotifications')}
        </Typography>
        {fromWhenNewWithdrawalDelay !== '' && (
          <Alert
            variant="warning"
            iconName="warning"
            title={t('PersonalNotifications.withdrawalDelaySettingsChangedTitle')}
            description={t('PersonalNotifications.withdrawalDelaySettingsChangedDescription', {
              withdrawalDelayCurrentValue: delay?.value ?? '',
              withdrawalDelayNewValue: delay?.to ?? '',
              fromWhenNewWithdrawalDelay,
            })}
          />
        )}
        {addressBook.length > 0 && <AddressBookAlert addressBook={addressBook} />}
      </VStack>
    </BottomSheetScrollView>
  );
}

const styles = StyleSheet.create({
  sheet: { flex: 1, backgroundColor: theme.color.darkGray[100], borderTopLeftRadius: 16, borderTopRightRadius: 16 },
  content: { padding: 24 },
});
