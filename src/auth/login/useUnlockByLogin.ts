import { useLocalAuthState } from '../../session/LocalAuthStateContext';

/**
 * A user who has just typed the password doesn't need the PIN. Call it before the login is sent, since the answer may
 * come to a locked app. Returns a function that takes it back, for a login that fails.
 */
export function useUnlockByLogin(): () => () => void {
  const { isAuthenticated, isLocked, setIsAuthenticated } = useLocalAuthState();
  return () => {
    if (isAuthenticated || isLocked) return () => {};
    setIsAuthenticated(true);
    return () => setIsAuthenticated(false);
  };
}
