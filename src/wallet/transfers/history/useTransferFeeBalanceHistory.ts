import type { TransactionLogRecord } from '../../../api-client/types/records.ts';
import { useIsomorphicEffect } from '../../../live/useIsomorphicEffect';
import { usePages } from '../../../live/usePages';

const ALL_TIMES = { start_timestamp: 0, end_timestamp: 10_000_000_000_000 };

/** The fee balance of a currency that came from or went to other accounts. `count` is how many a page has. */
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
      // New records push the others on, so that a page can begin with what is listed
      skipsRepeats: true,
      isPrivate: true,
    },
  );
  const { refresh } = history;
  useIsomorphicEffect(() => void refresh(), [refresh]);
  return { ...history, transfers: rows, loadTransfers: loadMore };
}
