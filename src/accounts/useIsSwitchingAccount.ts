import { useState } from 'react';
import { useAppSelector } from '../store/hooks';
import { usernameSelector } from '../store/selectors/userSelectors';

/** Whether the caller is switching to another account, with its setter. Reset as soon as another user has loaded. */
export function useIsSwitchingAccount(): [boolean, (isSwitching: boolean) => void] {
  const username = useAppSelector(usernameSelector);
  const [shown, setShown] = useState(username);
  const [isSwitching, setIsSwitching] = useState(false);

  if (username !== shown) {
    setShown(username);
    if (username) setIsSwitching(false);
  }
  return [isSwitching, setIsSwitching];
}
