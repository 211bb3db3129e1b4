import { mobileSessionsManager } from '../../api-client/storage/MobileSessionsManager';
import { useLocalAuthState } from '../../session/LocalAuthStateContext';

/**
 * A user who has just typed the password doesn't need the PIN. Call it before the login is sent, since the answer may
 * come to a locked app. Returns a function that takes it back, for a login that fails.
 */
export function useUnlockByLogin(): () => () => void {
  const { isAuthenticated, setIsAuthenticated } = useLocalAuthState();
  return () => {
    // The lock of a saved login opens only with the PIN. Another browser tab may have saved one just now
    const hasSavedLogin = mobileSessionsManager.getActiveSessionsInfo().length > 0;
    if (isAuthenticated || hasSavedLogin) return () => {};
    setIsAuthenticated(true);
    return () => setIsAuthenticated(false);
  };
}
