import { useCallback } from 'react';
import { useAppDispatch, useAppSelector } from '../../store/hooks';
import { securityKeysSelector } from '../../store/selectors/userSelectors';
import { userAsyncActions } from '../../store/thunks/userAsyncActions';

/** The user's security keys as the store holds them; they are loaded with the rest of the account. */
export function useSecurityKeys() {
  const dispatch = useAppDispatch();
  const securityKeys = useAppSelector(securityKeysSelector);
  const fetchSecurityKeys = useCallback(
    (): Promise<unknown> => dispatch(userAsyncActions.fetchSecurityKeys()),
    [dispatch],
  );
  return { securityKeys, fetchSecurityKeys };
}
