import type { BigNumber } from 'bignumber.js';
import type { TransactionLogRecord } from '../../src/api-client/types/records.ts';

/** Details of a log entry; `type` says why the balance changed. */
export type Booking = Partial<TransactionLogRecord> & Pick<TransactionLogRecord, 'type'>;

type Entry = {
  record: TransactionLogRecord;
  change: BigNumber;
  /** What open positions added to the balance at that time. */
  floating: BigNumber;
};

/** The transaction log of an account. */
export class TransactionLog {
  private readonly entries: Entry[] = [];

  add(record: Omit<TransactionLogRecord, 'id'>, change: BigNumber, floating: BigNumber): TransactionLogRecord {
    const entry = { record: { id: this.entries.length + 1, ...record }, change, floating };
    this.entries.push(entry);
    return entry.record;
  }

  /**
   * Entries of one currency, newest first. Since backdated entries can be added at any time, the balance after each
   * entry is calculated backwards from the current one.
   */
  list(currency: string, present: BigNumber): TransactionLogRecord[] {
    const entries = this.entries.filter(({ record }) => record.currency === currency);
    let balance = present;
    return entries
      .sort((a, b) => b.record.timestamp - a.record.timestamp || b.record.id - a.record.id)
      .map(({ record, change, floating }) => {
        const figures = { balance: balance.toNumber(), equity: balance.plus(floating).decimalPlaces(8).toNumber() };
        balance = balance.minus(change);
        return { ...record, change: change.toNumber(), ...figures };
      });
  }
}
