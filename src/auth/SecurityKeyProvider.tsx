import { type PropsWithChildren, useEffect, useState, useSyncExternalStore } from 'react';
import { useZolvantClient } from '../api-client/react/ZolvantClientContext';
import { useAppSelector } from '../store/hooks';
import { userIdSelector } from '../store/selectors/userSelectors';
import { Confirmations } from './confirmation/Confirmations';
import { SecurityKeyModal } from './confirmation/SecurityKeyModal';
import { SecurityKeyContext } from './SecurityKeyContext';

/** Lets everything inside it send requests that need a second factor, and asks the user for that factor. */
export function SecurityKeyProvider({ children }: PropsWithChildren) {
  const [confirmations] = useState(() => new Confirmations());
  const [value] = useState(() => ({ securityKeyWrapper: confirmations.securityKeyWrapper }));
  const shown = useSyncExternalStore(confirmations.subscribe, confirmations.getShown, confirmations.getShown);
  const client = useZolvantClient();
  const userId = useAppSelector(userIdSelector);

  // biome-ignore lint/correctness/useExhaustiveDependencies: what was asked for one account is not to be sent as another
  useEffect(() => () => confirmations.cancelAll(), [confirmations, client, userId]);

  return (
    <SecurityKeyContext value={value}>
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
