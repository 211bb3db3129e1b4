import { useEffect, useEffectEvent, useState } from 'react';
import { useAppSelector } from '../store/hooks';
import { userIdSelector } from '../store/selectors/userSelectors';
import { useLocalAuthState } from './LocalAuthStateContext';

/** What one user is asked must not be confirmed by another, nor by whoever unlocks the phone. */
export function useEndWithUser(onEnd: () => void): void {
  const { isLocked } = useLocalAuthState();
  const userId = useAppSelector(userIdSelector);
  const [askedId] = useState(userId);
  const isOver = isLocked || userId !== askedId;
  const end = useEffectEvent(onEnd);
  useEffect(() => {
    if (isOver) end();
  }, [isOver]);
}
