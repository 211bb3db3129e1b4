/*
 * Sets up the shared wallet history for withdrawals and gives its rows and its function for
 * loading more their own names.
 */
import type { WithdrawalRecord } from '../../api-client/types/wallet';
import { useWalletHistory } from './useWalletHistory';

/** The user's withdrawals of a currency. `count` is the page size. */
export function useWithdrawalsHistory(currency: string, count = 10) {
  const { rows, loadMore, ...history } = useWalletHistory<WithdrawalRecord>({
    currency,
    count,
    kind: 'withdrawal',
    loadPage: (client, page) => client.getWithdrawals(page),
    failure: 'The withdrawals were not loaded',
    // Unlike a deposit, a withdrawal has an id that identifies it alone.
    keyOf: ({ id }) => id,
    // Newest first, by creation and not by last update.
    createdAt: ({ created_timestamp }) => created_timestamp,
  });
  return { ...history, withdrawals: rows, loadWithdrawals: loadMore };
}
