import { createContext, type PropsWithChildren, useContext, useMemo, useState } from 'react';

type LocalAuthState = {
  /** The user has passed the app's lock, or there is none. */
  isAuthenticated: boolean;
  setIsAuthenticated: (isAuthenticated: boolean) => void;
  /** A login, or the loading of what belongs to it, is under way. */
  isLoggingIn: boolean;
  setIsLoggingIn: (isLoggingIn: boolean) => void;
  /** It isn't settled yet whether a session is logged in. */
  isConnecting: boolean;
  setIsConnecting: (isConnecting: boolean) => void;
};

const LocalAuthStateContext = createContext<LocalAuthState | null>(null);

export function LocalAuthStateProvider({ children }: PropsWithChildren) {
  const [isAuthenticated, setIsAuthenticated] = useState(false);
  const [isLoggingIn, setIsLoggingIn] = useState(false);
  const [isConnecting, setIsConnecting] = useState(true);
  const value = useMemo(
    () => ({ isAuthenticated, setIsAuthenticated, isLoggingIn, setIsLoggingIn, isConnecting, setIsConnecting }),
    [isAuthenticated, isLoggingIn, isConnecting],
  );
  return <LocalAuthStateContext value={value}>{children}</LocalAuthStateContext>;
}

export function useLocalAuthState(): LocalAuthState {
  const state = useContext(LocalAuthStateContext);
  if (!state) throw new Error('useLocalAuthState must be used within a LocalAuthStateProvider');
  return state;
}
