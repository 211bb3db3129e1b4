import { NavigationContainerRefContext } from '@react-navigation/native';
import { type PropsWithChildren, useContext, useEffect, useSyncExternalStore } from 'react';
import { useActions } from '../session/actions/ActionsContext';
import { SecurityKeyModal } from './confirmation/SecurityKeyModal';
import { SecurityKeyContext } from './SecurityKeyContext';

/** Asks the user for a second factor whenever a request needs one. */
export function SecurityKeyProvider({ children }: PropsWithChildren) {
  const { confirmations } = useActions();
  const shown = useSyncExternalStore(confirmations.subscribe, confirmations.getShown, confirmations.getShown);

  const navigation = useContext(NavigationContainerRefContext);
  useEffect(() => {
    const review = confirmations.followScreens(() => navigation?.getCurrentRoute()?.key);
    return navigation?.addListener('state', review);
  }, [confirmations, navigation]);

  return (
    <SecurityKeyContext value={confirmations}>
      {children}
      {shown && (
        <SecurityKeyModal
          key={shown.id}
          isOpen={shown.isOpen}
          setIsOpen={(isOpen) => {
            if (!isOpen) shown.cancel();
          }}
          securityKeyRequirement={shown.requirement}
          onAccept={shown.accept}
          onCancel={shown.cancel}
          isSending={shown.isSending}
        />
      )}
    </SecurityKeyContext>
  );
}
