import { type Dispatch, type SetStateAction, useState } from 'react';
import { useAppSelector } from '../store/hooks';
import { userIdSelector } from '../store/selectors/userSelectors';

/** State about the logged-in user. It outlives a logout and starts afresh when somebody else is logged in. */
export function useUserState<Value>(initial: Value): [Value, Dispatch<SetStateAction<Value>>] {
  const userId = useAppSelector(userIdSelector);
  const [ownerId, setOwnerId] = useState(userId);
  const [value, setValue] = useState(initial);
  if (userId && userId !== ownerId) {
    setOwnerId(userId);
    setValue(initial);
  }
  return [value, setValue];
}
