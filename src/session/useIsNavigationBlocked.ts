import { mobileSessionsManager } from '../api-client/storage/MobileSessionsManager';
import { useSetting } from '../config/useSetting';
import { useAppState } from '../platform/app-state/appState';
import { useLocalAuthState } from './LocalAuthStateContext';
import { useIsAppCovered } from './useIsAppCovered';

/**
 * Whether links, notifications and the like must not open a screen yet: the lock or the status screen covers the app,
 * or the app may be about to lock.
 */
export function useIsNavigationBlocked(): boolean {
  const [isPinEnabled] = useSetting('pinEnabled');
  const [isBiometricAuthEnabled] = useSetting('biometricAuthEnabled');
  const { isAuthenticated, isConnecting, isLoggingIn } = useLocalAuthState();
  const isCovered = useIsAppCovered();
  // A link can arrive just before the app becomes active, and the app may then have to lock
  const isAway = useAppState() === 'inactive';
  if (isAway || isCovered || isConnecting || isLoggingIn) return true;
  // With a saved login the PIN screen opens, but only after a moment
  const asksForPin = isPinEnabled && !isBiometricAuthEnabled;
  return !isAuthenticated && asksForPin && mobileSessionsManager.getActiveSessionsInfo().length > 0;
}
