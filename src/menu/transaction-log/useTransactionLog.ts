import { useCallback, useState } from 'react';
import type { TransactionLogRecord } from '../../api-client/types/records.ts';
import { useIsomorphicEffect } from '../../live/useIsomorphicEffect';
import { usePages } from '../../live/usePages';
import { dayjs } from '../../platform/dates/dayjs';

const ENTRIES_PER_PAGE = 40;
const YEARS = 3;

const createState = () => ({
  query: '',
  from: dayjs().subtract(YEARS, 'year').startOf('month').toDate(),
  to: dayjs().add(1, 'day').toDate(),
  currencyTitle: 'BTC',
});

type LogState = ReturnType<typeof createState>;

/** The user's bookings in one currency, as the exchange lists them. What is new joins at each gain of the focus. */
export function useTransactionLog() {
  const [state, setState] = useState(createState);
  const { query, from, to, currencyTitle } = state;

  const changeStateField = useCallback(
    <Field extends keyof LogState>(field: Field, value: LogState[Field]) =>
      setState((before) => (before[field] === value ? before : { ...before, [field]: value })),
    [],
  );
  const handleSearch = useCallback((text: string) => changeStateField('query', text), [changeStateField]);

  const { rows, hasMore, error, loadMore, refresh, catchUp } = usePages<TransactionLogRecord, string | number>(
    async (client, continuation) => {
      const page = await client.getTransactionLog({
        start_timestamp: from.getTime(),
        end_timestamp: to.getTime(),
        count: ENTRIES_PER_PAGE,
        currency: currencyTitle,
        query: query.toLowerCase(),
        continuation,
      });
      return { rows: page.logs, next: page.continuation || undefined };
    },
    [currencyTitle, query, from, to],
    {
      failure: 'The transaction log was not loaded',
      keyOf: ({ id }) => id,
      // A page may be empty though others follow
      skipsRepeats: true,
      isPrivate: true,
    },
  );
  useIsomorphicEffect(() => void catchUp(), [catchUp]);

  return {
    transactions: rows,
    hasMore,
    error,
    loadTransactions: loadMore,
    refresh,
    state,
    changeStateField,
    handleSearch,
  };
}
