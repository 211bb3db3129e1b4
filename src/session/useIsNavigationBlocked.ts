import { mobileSessionsManager } from '../api-client/storage/MobileSessionsManager.ts';
import { useSetting } from '../config/useSetting';
import { useAppState } from '../platform/app-state/appState';
import { useLocalAuthState } from './LocalAuthStateContext';
import { useIsAppCovered } from './useIsAppCovered';

/**
 * Whether a link, or whatever else leads the user somewhere, has to wait: something lies over the app, or it is just about
 * to find out that it has to be locked.
 */
export function useIsNavigationBlocked(): boolean {
  const [isPinEnabled] = useSetting('pinEnabled');
  const [isBiometricAuthEnabled] = useSetting('biometricAuthEnabled');
  const { isAuthenticated, isConnecting, isLoggingIn } = useLocalAuthState();
  const isCovered = useIsAppCovered();
  // A link may arrive before the app it brings back, which may have been away for long
  const isAway = useAppState() === 'inactive';
  if (isAway || isCovered || isConnecting || isLoggingIn) return true;
  // A saved login is enough for the PIN screen, which takes a moment to open
  const asksForPin = isPinEnabled && !isBiometricAuthEnabled;
  return !isAuthenticated && asksForPin && mobileSessionsManager.getActiveSessionsInfo().length > 0;
}
