import { createAsyncThunk } from '@reduxjs/toolkit';
import type { UserLockRecord } from '../../api-client/types/account';
import { currencySymbolsSelector } from '../selectors/inventorySelectors';
import { userLocksSelector } from '../selectors/orderSelectors';
import type { AppDispatch, RootState } from '../store';
import { userActions } from '../user/userSlice';
import type { ThunkExtra } from './createClientThunk';
import { userRequests } from './userRequests';

type ThunkConfig = { state: RootState; dispatch: AppDispatch; extra: ThunkExtra };

/** Handles the lock or unlock of a currency or of "ALL". For a lock, loads the text that explains it. */
const prepareUserLockedData = createAsyncThunk<void, Pick<UserLockRecord, 'currency' | 'locked'>, ThunkConfig>(
  'user/prepareUserLockedData',
  async ({ currency, locked }, { dispatch, getState }) => {
    const locks = userLocksSelector(getState());
    // The exchange also locks currencies that the app doesn't list
    const all = new Set([...currencySymbolsSelector(getState()), ...Object.keys(locks)]);
    const currencies = currency === 'ALL' ? [...all] : [currency];
    if (currencies.every((code) => !!locks[code]?.locked === locked)) return;
    if (locked) await dispatch(userRequests.fetchUserLocks());
    else dispatch(userActions.removeLock(currencies));
  },
);

export const userAsyncActions = { ...userRequests, prepareUserLockedData };
