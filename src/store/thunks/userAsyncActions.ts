import { createAsyncThunk } from '@reduxjs/toolkit';
import type { UserLockRecord } from '../../api-client/types/account.ts';
import { currencySymbolsSelector } from '../selectors/inventorySelectors';
import { userLocksSelector } from '../selectors/orderSelectors';
import type { AppDispatch, RootState } from '../store';
import { userActions } from '../user/userSlice';
import type { ThunkExtra } from './createClientThunk';
import { userRequests } from './userRequests';

type ThunkConfig = { state: RootState; dispatch: AppDispatch; extra: ThunkExtra };

/** Takes a notice that a currency, or "ALL", was locked or unlocked. Only the exchange knows the text of a lock. */
const prepareUserLockedData = createAsyncThunk<void, Pick<UserLockRecord, 'currency' | 'locked'>, ThunkConfig>(
  'user/prepareUserLockedData',
  async ({ currency, locked }, { dispatch, getState }) => {
    const currencies = currency === 'ALL' ? currencySymbolsSelector(getState()) : [currency];
    const locks = userLocksSelector(getState());
    if (currencies.every((code) => !!locks[code]?.locked === locked)) return;
    if (locked) await dispatch(userRequests.fetchUserLocks());
    else dispatch(userActions.removeLock(currencies));
  },
);

export const userAsyncActions = { ...userRequests, prepareUserLockedData };
