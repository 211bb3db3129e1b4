/*
 * Lets the user choose a second factor in a sheet and then add it in a second drawer. Both share
 * the state of one SecurityKeysProvider, through which the chosen method is passed on.
 */
import { BottomSheet } from '../../design-system/sheet/BottomSheet';
import { t } from '../../i18n/translate';
import { AddKeySection } from '../new-key/AddKeySection';
import { AddTfaDrawer } from '../new-key/AddTfaDrawer';
import { SecurityKeysProvider, useSecurityKeysProvider } from '../security-keys/SecurityKeysContext';
import type { OAuthProvider } from '../types';

interface SelectTfaDrawerProps {
  isOpen: boolean;
  setIsOpen: (isOpen: boolean) => void;
  provider: OAuthProvider;
}

/** Sets up the second factor that the exchange requires before a login with Apple or Google. */
export const SelectTfaDrawer = (props: SelectTfaDrawerProps) => (
  <SecurityKeysProvider>
    <Drawers {...props} />
  </SecurityKeysProvider>
);

/**
 * A component of its own because the hook needs the provider that SelectTfaDrawer renders around
 * it.
 */
function Drawers({ isOpen, setIsOpen, provider }: SelectTfaDrawerProps) {
  const { setTfaMethod } = useSecurityKeysProvider();
  return (
    <>
      <BottomSheet
        isOpen={isOpen}
        onDismiss={() => setIsOpen(false)}
        aria-label={t('AddKeySection.title')}
        snapPoints={['70%']}
        disableBackdropPress
      >
        <AddKeySection
          onSelect={(method) => {
            // The method goes into the shared context, so it outlives the sheet that closes next.
            setTfaMethod(method);
            setIsOpen(false);
          }}
        />
      </BottomSheet>
      <AddTfaDrawer defaultKeyName="main" provider={provider} />
    </>
  );
}
