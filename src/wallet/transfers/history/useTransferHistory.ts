import type { TransferRecord } from '../../../api-client/types/wallet';
import { useWalletHistory } from '../../history/useWalletHistory';

/** The transfers of funds in a currency. `count` is the page size. */
export function useTransferHistory(currency: string, count = 10) {
  const { rows, loadMore, ...history } = useWalletHistory<TransferRecord>({
    currency,
    count,
    kind: 'transfer',
    loadPage: (client, page) => client.getTransfers(page),
    failure: 'The transfers were not loaded',
    keyOf: ({ id }) => id,
  });
  return { ...history, transfers: rows, loadTransfers: loadMore };
}
