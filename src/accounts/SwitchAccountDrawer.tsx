import { useState } from 'react';
import { Button } from '../design-system/buttons/Button';
import { BottomSheet, type BottomSheetProps } from '../design-system/sheet/BottomSheet';
import { t } from '../i18n/translate';
import { useIsomorphicEffect } from '../live/useIsomorphicEffect';
import { useAppSelector } from '../store/hooks';
import { isLoggedInSelector } from '../store/selectors/userSelectors';
import { SwitchAccountList } from './switching/SwitchAccountList';
import { SwitchSubaccountList } from './switching/SwitchSubaccountList';
import { useSavedLogins } from './useSavedLogins';
import { useSwitchAccounts } from './useSwitchAccounts';

type SwitchAccountDrawerProps = Omit<BottomSheetProps, 'children' | 'title' | 'onDismiss'> & {
  onClose: () => void;
  /** The value and setter of `useIsSwitchingAccount` */
  isSwitchingSubaccount: boolean;
  setIsSwitchingSubaccount: (isSwitching: boolean) => void;
  /** Opens with the user's own accounts instead of the saved logins */
  isSwitchSubaccountInitial?: boolean;
  /** Only shows the saved logins, for users who aren't logged in */
  isSelectLogin?: boolean;
};

/** Lists the user's own accounts and the logins saved on the device, to switch between them. */
export function SwitchAccountDrawer({
  isOpen,
  onClose,
  isSwitchingSubaccount,
  setIsSwitchingSubaccount,
  isSwitchSubaccountInitial = false,
  isSelectLogin = false,
  ...props
}: SwitchAccountDrawerProps) {
  const [isSubaccountView, setIsSubaccountView] = useState(isSwitchSubaccountInitial);
  const showsSubaccounts = isSubaccountView && !isSelectLogin;
  const isLoggedIn = useAppSelector(isLoggedInSelector);
  const { subaccounts, status, initSubaccounts } = useSwitchAccounts();
  const { savedLogins, currentSessionName, readSavedLogins } = useSavedLogins(isOpen);

  useIsomorphicEffect(() => {
    if (isOpen && showsSubaccounts) void initSubaccounts();
  }, [isOpen, showsSubaccounts, initSubaccounts]);

  const title = isSelectLogin ? 'selectLogin' : showsSubaccounts ? 'switchAccount' : 'switchLogin';

  return (
    <BottomSheet
      {...props}
      isOpen={isOpen}
      onDismiss={onClose}
      title={t(`SwitchAccountDrawer.${title}`)}
      space={2}
      enableContentPanningGesture={false}
      enableHandlePanningGesture={false}
      // Stays open, as the exchange may already have switched the account
      isBusy={isSwitchingSubaccount}
    >
      {showsSubaccounts ? (
        <SwitchSubaccountList
          subaccounts={subaccounts}
          status={status}
          isSwitchingAccount={isSwitchingSubaccount}
          setIsSwitchingAccount={setIsSwitchingSubaccount}
        />
      ) : (
        <SwitchAccountList
          data={savedLogins}
          currentSessionName={currentSessionName}
          getSessionData={readSavedLogins}
          onModalClose={onClose}
          isSelectLogin={isSelectLogin}
        />
      )}
      {isLoggedIn && !isSelectLogin && (
        <Button onPress={() => setIsSubaccountView(!isSubaccountView)} testID="SwitchAccountDrawer.toggle">
          {t(`SwitchAccountDrawer.${showsSubaccounts ? 'goToSwitchLogin' : 'goToSwitchSubaccount'}`)}
        </Button>
      )}
      <Button variant="secondary" onPress={onClose} testID="SwitchAccountDrawer.close">
        {t('SwitchAccountDrawer.close')}
      </Button>
    </BottomSheet>
  );
}
