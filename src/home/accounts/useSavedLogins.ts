import { useCallback, useState } from 'react';
import { mobileSessionsManager } from '../../api-client/storage/MobileSessionsManager.ts';
import type { SavedLogin } from '../../api-client/storage/sessionTypes.ts';
import { reportError } from '../../errors/reportError';
import { useIsomorphicEffect } from '../../live/useIsomorphicEffect';
import { useLocalAuthState } from '../../session/LocalAuthStateContext';
import { useAppSelector } from '../../store/hooks';
import { isLoggedInSelector } from '../../store/selectors/userSelectors';

/** The logins that the device keeps, as they are when the screen gains the focus, the sheet opens or a login ends. */
export function useSavedLogins(isOpen: boolean) {
  const { isLoggingIn } = useLocalAuthState();
  const isLoggedIn = useAppSelector(isLoggedInSelector);
  const [savedLogins, setSavedLogins] = useState<SavedLogin[]>([]);

  const readSavedLogins = useCallback(() => {
    try {
      setSavedLogins(mobileSessionsManager.getActiveSessionsInfo());
    } catch (error) {
      reportError('The saved logins were not read', error);
    }
  }, []);

  // biome-ignore lint/correctness/useExhaustiveDependencies: they may have changed since the sheet was open last
  useIsomorphicEffect(() => {
    if (!isLoggingIn) readSavedLogins();
  }, [isLoggingIn, isOpen, readSavedLogins]);

  // The one that a lost session leaves behind as current can be chosen like the others
  const currentSessionName = (isLoggedIn && savedLogins.find(({ isCurrent }) => isCurrent)?.name) || '';
  return { savedLogins, currentSessionName, readSavedLogins };
}
