import { useState } from 'react';
import { useAppSelector } from '../store/hooks';
import { usernameSelector } from '../store/selectors/userSelectors';

/** Whether the caller is changing to another account of the user, and its setter. Over as soon as another user is there. */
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
