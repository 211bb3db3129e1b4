import { mobileSessionsManager } from '../api-client/storage/MobileSessionsManager.ts';
import { useSetting } from '../config/useSetting';
import { useAppState } from '../platform/app-state/appState';
import { useLocalAuthState } from './LocalAuthStateContext';

/** Whether the app is locked, or is just about to find out that it has to be. */
export function useLockIsDue(): boolean {
  const [isPinEnabled] = useSetting('pinEnabled');
  const [isBiometricAuthEnabled] = useSetting('biometricAuthEnabled');
  const { isAuthenticated, isConnecting, isLoggingIn, isLocked } = useLocalAuthState();
  // A link may arrive before the app it brings back, which may have been away for long
  const isAway = useAppState() === 'inactive';
  if (isAway || isLocked || isConnecting || isLoggingIn) return true;
  // A saved login is enough for the PIN screen, which takes a moment to open
  const asksForPin = isPinEnabled && !isBiometricAuthEnabled;
  return !isAuthenticated && asksForPin && mobileSessionsManager.getActiveSessionsInfo().length > 0;
}
