import { isRejected, type ThunkAction, type UnknownAction } from '@reduxjs/toolkit';
import { isNotImplementedError, isZolvantError } from '../../api-client/connection/apiErrors';
import { userIdSelector } from '../selectors/userSelectors';
import type { AppDispatch, RootState } from '../store';
import type { ThunkExtra } from './createClientThunk';
import { userRequests } from './userRequests';

/** Whether a retry would fail too. */
const isRefusedForGood = (error: unknown): boolean =>
  isNotImplementedError(error) || (isZolvantError(error) && error.code === 13021);

const USER_LOADS = [
  'fetchOrders',
  'fetchAccountSummary',
  'fetchPositions',
  'fetchScope',
  'fetchEnabledFeatures',
  'fetchEmailLanguage',
  'fetchAccountSettings',
  'fetchLastLoginInfo',
  'fetchUserLocks',
  'fetchWithdrawalDelay',
  'fetchPendingBlockTrades',
  'fetchBrokerTradeRequests',
  'fetchSecurityKeys',
  'fetchBlockRfqs',
  'fetchBlockRfqUserInfo',
  'fetchSubaccounts',
] as const;

const BROKER_LOADS = ['fetchBrokerProfile', 'fetchLinkedBrokers', 'fetchBrokerHistory', 'fetchBrokerClients'] as const;

export type UserLoad = (typeof USER_LOADS)[number] | (typeof BROKER_LOADS)[number];

const loadsOf = (withBrokers: boolean): UserLoad[] => [...USER_LOADS, ...(withBrokers ? BROKER_LOADS : [])];

/**
 * Loads all user data into the store, or only the given `loads`. Never rejects; resolves with those that failed. Data
 * that the session may not read, or that the exchange doesn't offer, don't count as failed. `onLoaded` doesn't wait for
 * the slower ones.
 */
export function initializeUserData(
  withBrokers = true,
  loads: readonly UserLoad[] = loadsOf(withBrokers),
  onError?: (error: unknown) => unknown,
  onLoaded?: (load: UserLoad) => void,
) {
  return async (dispatch: AppDispatch, getState: () => RootState): Promise<UserLoad[]> => {
    const previousId = userIdSelector(getState());
    const failed: UserLoad[] = [];
    const load = async (name: UserLoad) => {
      const request: ThunkAction<Promise<unknown>, RootState, ThunkExtra, UnknownAction> = userRequests[name]();
      const action = await dispatch(request);
      if (isRejected(action)) {
        onError?.(action.error);
        if (isRefusedForGood(action.error)) return;
      } else if (getState().user.loads[userRequests[name].typePrefix] !== 'failed') return onLoaded?.(name);
      failed.push(name);
    };
    await Promise.all(loads.map(load));
    // The account has changed, so the store has dropped everything that had arrived before its summary
    const isOtherAccount = previousId !== 0 && ![0, previousId].includes(userIdSelector(getState()));
    return isOtherAccount ? dispatch(initializeUserData(withBrokers)) : failed;
  };
}
