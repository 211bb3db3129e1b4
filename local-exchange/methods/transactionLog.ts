import type { TransactionLogPage, TransactionLogParams } from '../../src/api-client/methods/settings.ts';
import type { TransactionLogRecord } from '../../src/api-client/types/records.ts';
import type { MethodTable } from './MethodTable.ts';

/** The text that `query` is searched in. */
const textOf = ({ type, side, instrument_name, trade_id, order_id }: TransactionLogRecord) =>
  [type, side, instrument_name, trade_id, order_id].join(' ').toLowerCase();

export const transactionLogMethods: MethodTable = {
  'private/get_transaction_log': (params: TransactionLogParams, { account }): TransactionLogPage => {
    const { currency, count, start_timestamp, end_timestamp, query = '', continuation } = params;
    const found = account.portfolio
      .bookings(currency)
      .filter((record) => record.timestamp >= start_timestamp && record.timestamp <= end_timestamp)
      .filter((record) => textOf(record).includes(query));
    // The continuation is the id of the previous page's last entry, so that new bookings don't shift the pages
    const first = continuation ? found.findIndex(({ id }) => id === Number(continuation)) + 1 : 0;
    const logs = found.slice(first, first + count);
    return {
      logs: logs.map((record) => ({ ...record, user_id: account.id, username: account.username })),
      continuation: first + count < found.length ? String(logs.at(-1)?.id) : null,
    };
  },
};
