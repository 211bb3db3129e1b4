import { useCallback } from 'react';
import { useAppDispatch, useAppSelector } from '../../store/hooks';
import { securityKeysSelector } from '../../store/selectors/userSelectors';
import { userAsyncActions } from '../../store/thunks/userAsyncActions';

/** The user's security keys in the store, which loads them with the rest of the account. */
export function useSecurityKeys() {
  const dispatch = useAppDispatch();
  const securityKeys = useAppSelector(securityKeysSelector);
  const fetchSecurityKeys = useCallback(
    (): Promise<unknown> => dispatch(userAsyncActions.fetchSecurityKeys()),
    [dispatch],
  );
  return { securityKeys, fetchSecurityKeys };
}
