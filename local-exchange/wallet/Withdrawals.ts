/*
 * Takes withdrawals from request to completion. `order` checks the request, records it and takes
 * the money; `confirm`, `cancel` and `tick` then alter the state through `change`, which returns
 * the money when a withdrawal enters a failed state. `tick` carries confirmed withdrawals forward
 * step by step, while unconfirmed ones wait for the user.
 */
import { createHash } from 'node:crypto';
import { BigNumber } from 'bignumber.js';
import type { TransactionLogRecord } from '../../src/api-client/types/records.ts';
import type { WithdrawalRecord } from '../../src/api-client/types/wallet.ts';
import type { Account } from '../accounts/Account.ts';
import { toNumber } from '../accounts/Portfolio.ts';
import { ExchangeError } from '../ExchangeError.ts';
import { type Coin, coinOf } from '../markets/currencies.ts';
import type { AddressBook } from './AddressBook.ts';
import type { WalletContext } from './Wallet.ts';

const DAY = 24 * 3600 * 1000;
/** How long a withdrawal stays in each state of `NEXT_STATE`. */
const STEP_MS = 5000;
/**
 * States not listed here, such as 'unconfirmed' and 'completed', are left alone by `tick`.
 */
const NEXT_STATE: Partial<Record<string, string>> = {
  confirmed: 'processing',
  processing: 'waiting_for_blockchain',
  waiting_for_blockchain: 'completed',
};
/** States in which the money has been returned. */
const FAILED = ['cancelled', 'rejected', 'interrupted', 'failed', 'refunded'];
const LIMIT_USD = 1_000_000;

type Withdrawal = {
  account: Account;
  record: WithdrawalRecord;
  /** Code of the confirmation mail, if there was one. */
  code?: string;
  /** Latest entry in the transaction log; none for past records that moved no money. */
  booking?: TransactionLogRecord;
};
type Order = { currency: string; address: string; amount: number; priority?: string };

const invalid = (param: string, reason: string) => new ExchangeError(-32602, 'Invalid params', { param, reason });
const impossible = (reason: string, more = {}) =>
  new ExchangeError(13028, 'request_cannot_be_completed', { reason, ...more });

/**
 * Multiplies the base fee by the factor of the chosen priority, or by 1 if none is given, and
 * rounds to the coin's precision. A fee of 0.0004 with factor 1.7 is 0.00068, which becomes 0.0007
 * at 4 places.
 */
function feeOf({ withdrawal_fee, fee_precision, withdrawal_priorities = [] }: Coin, priority?: string): number {
  const chosen = withdrawal_priorities.find(({ name }) => name === priority);
  if (priority !== undefined && !chosen) throw invalid('priority', 'unknown');
  return new BigNumber(withdrawal_fee)
    .times(chosen?.value ?? 1)
    .decimalPlaces(fee_precision)
    .toNumber();
}

/** Withdrawals. The money leaves the balance when one is requested, and is returned if it fails. */
export class Withdrawals {
  /** Daily limits by main account and currency. Users can only lower them. */
  private readonly limits = new Map<Account, Map<string, number>>();
  /** Oldest first. */
  private readonly all: Withdrawal[] = [];
  private readonly context: WalletContext;
  private readonly book: AddressBook;

  constructor(context: WalletContext, book: AddressBook) {
    this.context = context;
    this.book = book;
  }

  /** Newest first. */
  list(account: Account, currency: string): WithdrawalRecord[] {
    const own = this.all.filter((one) => one.account === account && one.record.currency === currency);
    return own.map(({ record }) => record).sort((a, b) => b.created_timestamp - a.created_timestamp || b.id - a.id);
  }

  /**
   * The checks all come before the record is added, so a refused order leaves no trace in the list
   * or the balance.
   */
  order(account: Account, { currency, address, amount, priority }: Order): WithdrawalRecord {
    const coin = coinOf(currency);
    if (!coin) throw invalid('currency', 'unknown');
    const entry = this.book.find(account, { currency, type: 'withdrawal', address });
    if (!entry) throw impossible('address_not_in_address_book');
    if (!['confirmed', 'ready'].includes(entry.status)) throw impossible('address_not_ready');
    if (entry.info_required) throw impossible('address_information_required');
    const fee = feeOf(coin, priority);
    // The minimum is twice the base fee, whatever the priority. The negated comparison below also
    // refuses NaN.
    const least = new BigNumber(coin.withdrawal_fee).times(2);
    if (!(amount >= least.toNumber())) throw invalid('amount', `value too small: ${least.toFixed()}`);
    // The fee comes on top: withdrawing 1 with a fee of 0.1 needs 1.1 available.
    const total = new BigNumber(amount).plus(fee);
    if (total.gt(account.portfolio.summary(currency).available_withdrawal_funds)) {
      throw new ExchangeError(10009, 'not_enough_funds');
    }
    // Must run before `add`, or the new withdrawal would be counted among the recent ones and
    // again as the amount. The fee does not count towards the limit.
    this.checkLimit(account, currency, amount);
    const withdrawal = this.add(account, {
      currency,
      address: entry.address,
      amount,
      fee,
      state: entry.requires_confirmation ? 'unconfirmed' : 'confirmed',
    });
    // The money is taken even while confirmation is outstanding, so it cannot be spent twice;
    // `cancel` returns it.
    this.moveMoney(withdrawal, -1);
    if (entry.requires_confirmation) {
      withdrawal.code = this.context.people.send(account.main.email, 'confirm_withdrawal').code;
    }
    this.report(withdrawal);
    return withdrawal.record;
  }

  /** Adds a record without moving money. */
  add(account: Account, details: Partial<WithdrawalRecord>): Withdrawal {
    const now = this.context.clock.now();
    // Numbers follow the length of the list, so withdrawals must not be removed from it.
    const id = this.all.length + 1;
    const record: WithdrawalRecord = {
      id,
      currency: 'BTC',
      address: '',
      amount: 0,
      fee: 0,
      state: 'completed',
      created_timestamp: now,
      updated_timestamp: now,
      ...details,
    };
    const withdrawal: Withdrawal = { account, record };
    // A transaction id belongs to a completed withdrawal; one given in `details` is kept.
    if (record.state === 'completed') record.transaction_id ??= hashOf(`withdrawal ${id}`);
    this.all.push(withdrawal);
    return withdrawal;
  }

  find(account: Account, id: number): Withdrawal {
    const found = this.all.find((one) => one.record.id === id && one.account === account);
    if (!found) throw new ExchangeError(13020, 'not_found');
    return found;
  }

  /** Finds a withdrawal by the code in its mail. */
  findByCode(code: unknown): Withdrawal {
    // The test for an empty code matters: withdrawals without a mail have no code, and an
    // undefined one would match them.
    const found = this.all.find((one) => code && one.code === code);
    if (!found) throw new ExchangeError(13020, 'not_found', { reason: 'invalid_code' });
    return found;
  }

  confirm(withdrawal: Withdrawal): void {
    if (withdrawal.record.state !== 'unconfirmed') throw impossible(`withdrawal_is_${withdrawal.record.state}`);
    this.change(withdrawal, { state: 'confirmed' });
  }

  cancel(withdrawal: Withdrawal): void {
    const { state } = withdrawal.record;
    // Once `tick` has moved it to 'processing', a withdrawal can no longer be cancelled.
    if (state !== 'unconfirmed' && state !== 'confirmed') throw impossible(`withdrawal_is_${state}`);
    this.change(withdrawal, { state: 'cancelled' });
  }

  /**
   * Alters the record and moves money only when it crosses between failed and not failed. From
   * 'confirmed' to 'cancelled' returns the money; from 'failed' to 'refunded' does nothing more,
   * so it is not returned twice.
   */
  change(withdrawal: Withdrawal, changes: Partial<WithdrawalRecord>): void {
    const { record } = withdrawal;
    // Read before the record is altered in place.
    const hadFailed = FAILED.includes(record.state);
    Object.assign(record, { updated_timestamp: this.context.clock.now() }, changes);
    if (record.state === 'completed') record.transaction_id ??= hashOf(`withdrawal ${record.id}`);
    const hasFailed = FAILED.includes(record.state);
    // Comes before `moveMoney`, which replaces `booking`, so that the earlier log entry also shows
    // the new state.
    if (withdrawal.booking) withdrawal.booking.info = infoOf(record);
    if (hasFailed !== hadFailed) this.moveMoney(withdrawal, hasFailed ? 1 : -1);
    this.report(withdrawal);
  }

  /** Takes the amount and fee from the balance (-1), or returns them (1). */
  private moveMoney(withdrawal: Withdrawal, sign: 1 | -1): void {
    const { account, record } = withdrawal;
    // For amount 2 and fee 0.1, taking pays -2 with commission 0.1, and returning pays 2 with
    // commission -0.1.
    withdrawal.booking = account.portfolio.pay(record.currency, sign * record.amount, {
      type: 'withdrawal',
      commission: -sign * record.fee,
      info: infoOf(record),
    });
  }

  limitOf({ main }: Account, currency: string): number {
    // Without a limit of the user's own, the default is the dollar limit at the coin's price, cut
    // to two significant digits: a price of 30000 gives 33.33, so 33. A missing price counts as 1.
    const { price = 1 } = coinOf(currency) ?? {};
    return this.limits.get(main)?.get(currency) ?? Number((LIMIT_USD / price).toPrecision(2));
  }

  setLimit(account: Account, currency: string, limit: number): void {
    // The new limit must be strictly lower, and the stored one becomes the present one, so a
    // reduction cannot be undone here. Zero is allowed.
    if (!(limit >= 0 && limit < this.limitOf(account, currency)))
      throw invalid('limit', 'must be below the present one');
    const limits = this.limits.get(account.main) ?? new Map();
    this.limits.set(account.main, limits.set(currency, limit));
  }

  /** Throws if the amount would exceed the daily limit. */
  checkLimit({ main }: Account, currency: string, amount: number, reason = 'withdrawal_limit'): void {
    // A rolling window of 24 hours, not a calendar day. It adds up withdrawals from the user's
    // accounts together, including unconfirmed ones but not failed ones.
    const since = this.context.clock.now() - DAY;
    const recent = this.all.filter(({ account, record }) => {
      const isCounted = record.created_timestamp > since && !FAILED.includes(record.state);
      return isCounted && account.main === main && record.currency === currency;
    });
    // The leading 0 gives the sum a starting value when there are no recent withdrawals.
    const value = toNumber(BigNumber.sum(0, ...recent.map(({ record }) => record.amount)));
    const limit = this.limitOf(main, currency);
    // Reaching the limit exactly is allowed: with limit 33 and 30 used, 3 passes and 4 throws.
    if (new BigNumber(value).plus(amount).gt(limit)) throw impossible(reason, { limit, value });
  }

  /** Advances withdrawals to their next state when it is due. */
  tick(): void {
    const now = this.context.clock.now();
    for (const withdrawal of this.all) {
      const { state, updated_timestamp } = withdrawal.record;
      const next = NEXT_STATE[state];
      // `change` renews the timestamp, so a withdrawal advances at most one state per tick, and
      // needs three waits from 'confirmed' to 'completed'.
      if (next && now - updated_timestamp >= STEP_MS) this.change(withdrawal, { state: next });
    }
  }

  private report({ account, record }: Withdrawal): void {
    this.context.publish(`withdrawal.${record.currency.toLowerCase()}`, record, account);
    this.context.reports.sendPortfolio(account);
  }
}

/**
 * A copy of the values as they are now, which is why `change` has to renew it in the log entry.
 */
const infoOf = ({ address: addr, transaction_id: transaction, state }: WithdrawalRecord) => ({
  addr,
  transaction,
  state,
});
/**
 * The same text gives the same hash, so default transaction ids are repeatable from run to run.
 */
const hashOf = (text: string) => createHash('sha256').update(text).digest('hex');
