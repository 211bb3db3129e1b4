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
  /** The pair of `useIsSwitchingAccount` */
  isSwitchingSubaccount: boolean;
  setIsSwitchingSubaccount: (isSwitching: boolean) => void;
  /** Opens with the user's own accounts instead of the saved logins */
  isSwitchSubaccountInitial?: boolean;
  /** For somebody who is not logged in: shows the saved logins alone */
  isSelectLogin?: boolean;
};

/** The way to the user's other accounts and to the other logins that the device keeps. */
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
      // The exchange may already have changed the account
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
