import { BottomSheet } from '../../design-system/sheet/BottomSheet';
import { AddKeySection } from '../new-key/AddKeySection';
import { AddTfaDrawer } from '../new-key/AddTfaDrawer';
import { SecurityKeysProvider, useSecurityKeysProvider } from '../security-keys/SecurityKeysContext';
import type { OAuthProvider } from '../types';

interface SelectTfaDrawerProps {
  isOpen: boolean;
  setIsOpen: (isOpen: boolean) => void;
  provider: OAuthProvider;
}

/** Lets a user set up the second factor without which the exchange takes no login with the provider. */
export const SelectTfaDrawer = (props: SelectTfaDrawerProps) => (
  <SecurityKeysProvider>
    <Drawers {...props} />
  </SecurityKeysProvider>
);

function Drawers({ isOpen, setIsOpen, provider }: SelectTfaDrawerProps) {
  const { setTfaMethod } = useSecurityKeysProvider();
  return (
    <>
      <BottomSheet isOpen={isOpen} onDismiss={() => setIsOpen(false)} snapPoints={['70%']} disableBackdropPress>
        <AddKeySection
          onSelect={(method) => {
            setTfaMethod(method);
            setIsOpen(false);
          }}
        />
      </BottomSheet>
      <AddTfaDrawer defaultKeyName="main" provider={provider} />
    </>
  );
}
