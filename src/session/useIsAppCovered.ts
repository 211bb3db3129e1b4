import { useContext } from 'react';
import { ConnectionTroubleContext } from './ConnectionTroubleContext';
import { useLocalAuthState } from './LocalAuthStateContext';

/** Whether the lock or the status screen covers the app. Nothing may open by itself, or above them, while it does. */
export function useIsAppCovered(): boolean {
  const { isLocked } = useLocalAuthState();
  return useContext(ConnectionTroubleContext).isAppStatusShown || isLocked;
}
