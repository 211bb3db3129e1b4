import type { TransferRecord } from '../../../api-client/types/wallet.ts';
import { useWalletHistory } from '../../history/useWalletHistory';

/** The funds of a currency that came from or went to other accounts. `count` is how many a page has. */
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
