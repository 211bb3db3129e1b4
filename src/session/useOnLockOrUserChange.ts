import { useEffect, useEffectEvent, useRef } from 'react';
import { useAppSelector } from '../store/hooks';
import { userIdSelector } from '../store/selectors/userSelectors';
import { useLocalAuthState } from './LocalAuthStateContext';

/** Calls back when the app locks or the user changes, so that nobody else confirms what one user was asked. */
export function useOnLockOrUserChange(callback: () => void): void {
  const { isLocked } = useLocalAuthState();
  const userId = useAppSelector(userIdSelector);
  const lastId = useRef(userId);
  const onChange = useEffectEvent(callback);
  useEffect(() => {
    if (isLocked || userId !== lastId.current) onChange();
    lastId.current = userId;
  }, [isLocked, userId]);
}
