import { useCallback, useState } from 'react';
import { useZolvantClient } from '../api-client/react/ZolvantClientContext';
import { mobileSessionsManager } from '../api-client/storage/MobileSessionsManager';
import type { SavedLogin } from '../api-client/storage/sessionTypes';
import { reportError } from '../errors/reportError';
import { useIsomorphicEffect } from '../live/useIsomorphicEffect';
import { useLocalAuthState } from '../session/LocalAuthStateContext';
import { useAppSelector } from '../store/hooks';
import { isLoggedInSelector } from '../store/selectors/userSelectors';

/**
 * The logins saved on the device. They are read again when the screen gets the focus, the sheet opens or a login ends.
 */
export function useSavedLogins(isOpen: boolean) {
  const { mainConnection } = useZolvantClient();
  const { isLoggingIn } = useLocalAuthState();
  const isLoggedIn = useAppSelector(isLoggedInSelector);
  const [savedLogins, setSavedLogins] = useState<SavedLogin[]>([]);

  const readSavedLogins = useCallback((): SavedLogin[] => {
    try {
      const logins = mobileSessionsManager.getActiveSessionsInfo();
      setSavedLogins(logins);
      return logins;
    } catch (error) {
      reportError('The saved logins were not read', error);
      return [];
    }
  }, []);

  // biome-ignore lint/correctness/useExhaustiveDependencies: they may have changed since the sheet was open last
  useIsomorphicEffect(() => {
    if (!isLoggingIn) readSavedLogins();
  }, [isLoggingIn, isOpen, readSavedLogins]);

  // Not the device's current session: that one stays after a session is lost, and another browser tab may change it
  const currentSessionName = isLoggedIn ? mainConnection.sessionName : '';
  return { savedLogins, currentSessionName, readSavedLogins };
}
