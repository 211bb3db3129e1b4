import type { DepositRecord } from '../../api-client/types/wallet';
import { useWalletHistory } from './useWalletHistory';

/** Includes the address, as one transaction can pay to several of them. */
export const depositKey = ({ address, transaction_id }: DepositRecord) => `${transaction_id} ${address}`;

/** The user's deposits of a currency. `count` is the page size. */
export function useDepositHistory(currency: string, count = 10) {
  const { rows, loadMore, ...history } = useWalletHistory<DepositRecord>({
    currency,
    count,
    kind: 'deposit',
    loadPage: (client, page) => client.getDeposits(page),
    failure: 'The deposits were not loaded',
    keyOf: depositKey,
    createdAt: ({ received_timestamp }) => received_timestamp,
  });
  return { ...history, deposits: rows, loadDeposits: loadMore };
}
