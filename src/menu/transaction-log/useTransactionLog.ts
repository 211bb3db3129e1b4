import { useCallback, useState } from 'react';
import { exchangeNow } from '../../api-client/client/exchangeClock';
import type { TransactionLogRecord } from '../../api-client/types/records';
import { useIsomorphicEffect } from '../../live/useIsomorphicEffect';
import { usePages } from '../../live/usePages';
import { dayjs } from '../../platform/dates/dayjs';
import { useIsUserLive } from '../../session/useIsUserLive';

const ENTRIES_PER_PAGE = 40;
const YEARS = 3;
const DAY_MS = 24 * 3600 * 1000;

const createState = () => ({
  query: '',
  from: dayjs().subtract(YEARS, 'year').startOf('month').toDate(),
  currencyTitle: 'BTC',
});

type LogState = ReturnType<typeof createState>;
/** All pages keep the end time of the first one. */
type Cursor = { continuation: string | number; end_timestamp: number };

/**
 * The account's transactions in one currency, in the exchange's order. New ones are added whenever the screen gets the
 * focus, the user returns to the app or the connection is back.
 */
export function useTransactionLog() {
  const [state, setState] = useState(createState);
  const { query, from, currencyTitle } = state;

  const changeStateField = useCallback(
    <Field extends keyof LogState>(field: Field, value: LogState[Field]) =>
      setState((before) => (before[field] === value ? before : { ...before, [field]: value })),
    [],
  );
  const handleSearch = useCallback((text: string) => changeStateField('query', text), [changeStateField]);

  const { rows, status, loadMore, refresh, catchUp } = usePages<TransactionLogRecord, Cursor>(
    async (client, cursor) => {
      // Calculated on each load, as the screen may have been open for days
      const end_timestamp = cursor?.end_timestamp ?? exchangeNow() + DAY_MS;
      const { logs, continuation } = await client.getTransactionLog({
        start_timestamp: from.getTime(),
        end_timestamp,
        count: ENTRIES_PER_PAGE,
        currency: currencyTitle,
        query: query.toLowerCase(),
        continuation: cursor?.continuation,
      });
      return { rows: logs, next: continuation ? { continuation, end_timestamp } : undefined };
    },
    [currencyTitle, query, from],
    {
      failure: 'The transaction log was not loaded',
      keyOf: ({ id }) => id,
      // A page may be empty even though others follow
      skipsRepeats: true,
      isPrivate: true,
    },
  );
  const isLive = useIsUserLive();
  useIsomorphicEffect(() => {
    if (isLive) void catchUp();
  }, [isLive, catchUp]);

  return {
    transactions: rows,
    status,
    loadTransactions: loadMore,
    refresh,
    state,
    changeStateField,
    handleSearch,
  };
}
