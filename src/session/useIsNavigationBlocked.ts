import { useAppState } from '../platform/app-state/appState';
import { useLocalAuthState } from './LocalAuthStateContext';
import { useIsAppCovered } from './useIsAppCovered';

/**
 * Whether links, notifications and the like must not open a screen yet: the lock or the status screen covers the app,
 * or the app may be about to lock.
 */
export function useIsNavigationBlocked(): boolean {
  const { isConnecting, isLoggingIn } = useLocalAuthState();
  const isCovered = useIsAppCovered();
  // A link can arrive just before the app becomes active, and the app may then have to lock
  const isAway = useAppState() === 'inactive';
  return isAway || isCovered || isConnecting || isLoggingIn;
}
