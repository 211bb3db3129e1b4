import { useEffect, useEffectEvent, useRef } from 'react';
import { useAppSelector } from '../store/hooks';
import { userIdSelector } from '../store/selectors/userSelectors';
import { useLocalAuthState } from './LocalAuthStateContext';

/** What one user is asked must not be confirmed by another, nor by whoever unlocks the phone. */
export function useOnLockOrUserChange(onEnd: () => void): void {
  const { isLocked } = useLocalAuthState();
  const userId = useAppSelector(userIdSelector);
  const lastId = useRef(userId);
  const end = useEffectEvent(onEnd);
  useEffect(() => {
    if (isLocked || userId !== lastId.current) end();
    lastId.current = userId;
  }, [isLocked, userId]);
}
