import { useContext } from 'react';
import { ConnectionTroubleContext } from './ConnectionTroubleContext';
import { useLocalAuthState } from './LocalAuthStateContext';

/** Whether the lock or the status screen lies over the whole app. For what opens by itself, or would lie over them. */
export function useIsAppCovered(): boolean {
  const { isLocked } = useLocalAuthState();
  return useContext(ConnectionTroubleContext).isAppStatusShown || isLocked;
}
