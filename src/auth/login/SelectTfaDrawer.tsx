import { BottomSheet } from '../../design-system/sheet/BottomSheet';
import { SecurityKeysProvider, useSecurityKeysProvider } from '../SecurityKeysContext';
import { AddKeySection } from '../security-keys/AddKeySection';
import { AddTfaDrawer } from '../security-keys/AddTfaDrawer';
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
