import type { TransactionLogRecord } from '../../../api-client/types/records';
import { useIsomorphicEffect } from '../../../live/useIsomorphicEffect';
import { usePages } from '../../../live/usePages';

const ALL_TIMES = { start_timestamp: 0, end_timestamp: 10_000_000_000_000 };

/** The transfers of fee balance in a currency. `count` is the page size. */
export function useTransferFeeBalanceHistory(currency: string, count = 10) {
  const { rows, loadMore, ...history } = usePages<TransactionLogRecord, string | number>(
    async (client, continuation) => {
      const query = 'fee_balance_transfer';
      const page = await client.getTransactionLog({ ...ALL_TIMES, count, currency, continuation, query });
      return { rows: page.logs, next: page.continuation ?? undefined };
    },
    [currency, count],
    {
      failure: 'The transfers of fee balance were not loaded',
      keyOf: ({ id }) => id,
      // New records shift the others, so that a page may only repeat rows that are already listed
      skipsRepeats: true,
      isPrivate: true,
    },
  );
  const { refresh } = history;
  useIsomorphicEffect(() => void refresh(), [refresh]);
  return { ...history, transfers: rows, loadTransfers: loadMore };
}
