import { createContext, type PropsWithChildren, useContext, useMemo, useState, useSyncExternalStore } from 'react';
import { mobileSessionsManager } from '../api-client/storage/MobileSessionsManager';
import { useSetting } from '../config/useSetting';
import { onChangeInOtherTab } from '../platform/storage/onChangeInOtherTab';
import { useAppSelector } from '../store/hooks';
import { isLoggedInSelector } from '../store/selectors/userSelectors';

type LocalAuthState = {
  /** The user has unlocked the app, or it has no lock. */
  isAuthenticated: boolean;
  setIsAuthenticated: (isAuthenticated: boolean) => void;
  /** A login, or the loading of the user's data after it, is in progress. */
  isLoggingIn: boolean;
  setIsLoggingIn: (isLoggingIn: boolean) => void;
  /** Not known yet whether a session is logged in. */
  isConnecting: boolean;
  setIsConnecting: (isConnecting: boolean) => void;
  /** The PIN is being asked for. */
  isPinScreenShown: boolean;
  setIsPinScreenShown: (isPinScreenShown: boolean) => void;
  /** The app is locked: until somebody unlocks it, nothing of the accounts shows and nothing acts on them. */
  isLocked: boolean;
};

const LocalAuthStateContext = createContext<LocalAuthState | null>(null);

const readHasSavedLogins = () => mobileSessionsManager.getActiveSessionsInfo().length > 0;

export function LocalAuthStateProvider({ children }: PropsWithChildren) {
  const [isPinEnabled] = useSetting('pinEnabled');
  const [isBiometricAuthEnabled] = useSetting('biometricAuthEnabled');
  const isLoggedIn = useAppSelector(isLoggedInSelector);
  const [isAuthenticated, setIsAuthenticated] = useState(false);
  const [isLoggingIn, setIsLoggingIn] = useState(false);
  const [isConnecting, setIsConnecting] = useState(true);
  const [isPinScreenShown, setIsPinScreenShown] = useState(false);
  const hasLock = isPinEnabled || isBiometricAuthEnabled;
  // Enough for a lock: the account switcher enters them without a password
  const hasSavedLogins = useSyncExternalStore(onChangeInOtherTab, readHasSavedLogins);
  const isLocked = !isAuthenticated && hasLock && (isLoggedIn || isPinScreenShown || hasSavedLogins);

  const value = useMemo(
    () => ({
      isAuthenticated,
      setIsAuthenticated,
      isLoggingIn,
      setIsLoggingIn,
      isConnecting,
      setIsConnecting,
      isPinScreenShown,
      setIsPinScreenShown,
      isLocked,
    }),
    [isAuthenticated, isLoggingIn, isConnecting, isPinScreenShown, isLocked],
  );
  return <LocalAuthStateContext value={value}>{children}</LocalAuthStateContext>;
}

export function useLocalAuthState(): LocalAuthState {
  const state = useContext(LocalAuthStateContext);
  if (!state) throw new Error('useLocalAuthState must be used within a LocalAuthStateProvider');
  return state;
}
