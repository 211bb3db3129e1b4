/*
 * Keeps deposits and deposit addresses in memory and turns a deposit's state into money on the
 * account's portfolio. `add` only stores a record; money moves in `change`, which compares what
 * the record was worth before and after, as `moneyOf` sees it, and books the difference.
 * `receive`, `declareOriginator` and `tick` therefore go through `change`. A clearance runs from
 * 'pending_user_input' to 'in_progress' when the sender is declared, and `tick` moves it on to
 * 'success'.
 */
import { createHash } from 'node:crypto';
import { BigNumber } from 'bignumber.js';
import type { DepositRecord } from '../../src/api-client/types/wallet.ts';
import type { Account } from '../accounts/Account.ts';
import { ExchangeError } from '../ExchangeError.ts';
import { addressFor, isSameAddress } from './addresses.ts';
import type { WalletContext } from './Wallet.ts';

const DAY = 24 * 3600 * 1000;
/**
 * Counted from the record's `updated_timestamp`, which `change` renews, so another change during
 * the clearance starts the wait again.
 */
const CLEARANCE_MS = 5000;
/** Clearance states in which the money goes back to its sender. */
const RETURNED = ['failed', 'refund_initiated', 'refunded'];

type Deposit = { account: Account; record: DepositRecord };
type Id = Pick<DepositRecord, 'address' | 'transaction_id'>;
type Address = { address: string; creation_timestamp: number };

/** Deposits and the addresses for them. */
export class Deposits {
  /** Oldest first. */
  private readonly all: Deposit[] = [];
  /** By account id and currency, latest address last. */
  private readonly addresses = new Map<string, Address[]>();
  private readonly context: WalletContext;

  constructor(context: WalletContext) {
    this.context = context;
  }

  /** Newest first. */
  list(account: Account, currency?: string): DepositRecord[] {
    const own = this.all.filter((one) => one.account === account && (!currency || one.record.currency === currency));
    // Sorting is stable, so reversing first keeps the deposit added last in front when timestamps
    // are equal. `map` has already made a new array, so `all` keeps its order.
    return own
      .map(({ record }) => record)
      .reverse()
      .sort((a, b) => b.received_timestamp - a.received_timestamp);
  }

  addressOf(account: Account, currency: string): Address | undefined {
    return this.addresses.get(`${account.id} ${currency}`)?.at(-1);
  }

  /**
   * Refuses a second address for the same account and currency until a full 24 hours have passed
   * since the latest one. Earlier addresses stay in the list.
   */
  createAddress(account: Account, currency: string, now = this.context.clock.now()): Address {
    const latest = this.addressOf(account, currency);
    if (latest && now - latest.creation_timestamp < DAY) throw new ExchangeError(11093, 'addresses_limit');
    const key = `${account.id} ${currency}`;
    const earlier = this.addresses.get(key) ?? [];
    // The first address is derived from the account id alone, exactly as in the fallback in `add`,
    // so a deposit recorded before an address exists shows the one that will be created first. For
    // account 7 the later ones are derived from "7 1", "7 2" and so on.
    const owner = earlier.length ? `${account.id} ${earlier.length}` : String(account.id);
    const address = { address: addressFor(currency, owner), creation_timestamp: now };
    this.addresses.set(key, [...earlier, address]);
    return address;
  }

  /** The account that a deposit address belongs to. */
  ownerOf(currency: string, address: string): Account | undefined {
    // Searches earlier addresses as well as the latest, so money sent to an old one still finds
    // its account.
    return this.context.people.accounts.find((account) =>
      this.addresses.get(`${account.id} ${currency}`)?.some((one) => isSameAddress(currency, one.address, address)),
    );
  }

  /**
   * Stores a record without moving money. Values in `details` replace the defaults; the currency
   * is taken out beforehand because the address depends on it. The default transaction id comes
   * from the number of deposits so far, which is unique as long as none is removed from the list.
   */
  add(account: Account, details: Partial<DepositRecord>): DepositRecord {
    const now = this.context.clock.now();
    const { currency = 'BTC' } = details;
    const record: DepositRecord = {
      transaction_id: createHash('sha256').update(`deposit ${this.all.length}`).digest('hex'),
      address: this.addressOf(account, currency)?.address ?? addressFor(currency, String(account.id)),
      amount: 1,
      currency,
      state: 'completed',
      received_timestamp: now,
      updated_timestamp: now,
      ...details,
    };
    this.all.push({ account, record });
    return record;
  }

  /** Adds a deposit, credits it and notifies the user. */
  receive(account: Account, details: Partial<DepositRecord>): DepositRecord {
    // Must start as 'pending', which is worth 0, so that the next step sees a rise from 0 to the
    // full amount. Added as 'completed' at once, it would show no difference and credit nothing. A
    // state given in `details` wins in that next step.
    const record = this.add(account, { ...details, state: 'pending' });
    this.change({ account, record }, { state: 'completed', ...details });
    return record;
  }

  find(account: Account, { address, transaction_id }: Id): Deposit {
    const found = this.all.find(({ account: owner, record }) => {
      return owner === account && record.address === address && record.transaction_id === transaction_id;
    });
    if (!found) throw new ExchangeError(13020, 'not_found');
    return found;
  }

  /**
   * Applies changes and books their effect. Example: a completed deposit of 2 in clearance counts
   * as paid 2, locked 2. On 'success' the differences are 0 and -2, so only the lock changes; on
   * 'failed' they are -2 and -2, so the money leaves again.
   */
  change({ account, record }: Deposit, changes: Partial<DepositRecord>): void {
    // Has to be read before the assignment below, which alters the record in place.
    const before = moneyOf(record);
    Object.assign(record, { updated_timestamp: this.context.clock.now() }, changes);
    const after = moneyOf(record);
    const paid = after.paid.minus(before.paid);
    const locked = after.locked.minus(before.locked);
    const { currency, address: addr, transaction_id: transaction, state } = record;
    if (!paid.isZero()) account.portfolio.pay(currency, paid, { type: 'deposit', info: { addr, transaction, state } });
    if (!locked.isZero()) account.portfolio.lock(currency, locked);
    // Sent even when no money moved, since the state or clearance may have changed.
    this.context.publish(`deposit.${record.currency.toLowerCase()}`, record, account);
    this.context.reports.sendPortfolio(account);
  }

  /** Continues the clearance after the user has named the sender. */
  declareOriginator(deposit: Deposit): void {
    if (deposit.record.clearance_state !== 'pending_user_input') {
      throw new ExchangeError(13028, 'request_cannot_be_completed', { reason: 'no_information_required' });
    }
    // The timestamp renewed by this change is the one from which `tick` counts the clearance time.
    this.change(deposit, { clearance_state: 'in_progress' });
  }

  /** Does the same for all deposits from an address whose owner the user has entered in the address book. */
  declareSource({ main }: Account, currency: string, source: string): void {
    // Covers deposits of the user's other accounts too, as they share the same main account.
    // Deposits without a source address are passed over.
    for (const deposit of this.all) {
      const { source_address, clearance_state } = deposit.record;
      const isFrom = source_address && isSameAddress(currency, source_address, source);
      if (!isFrom || clearance_state !== 'pending_user_input' || deposit.record.currency !== currency) continue;
      if (deposit.account.main === main) this.declareOriginator(deposit);
    }
  }

  /** Completes clearances that are due. */
  tick(): void {
    for (const deposit of this.all) {
      const { clearance_state, updated_timestamp } = deposit.record;
      const isDue = this.context.clock.now() - updated_timestamp >= CLEARANCE_MS;
      if (clearance_state === 'in_progress' && isDue) this.change(deposit, { clearance_state: 'success' });
    }
  }
}

/** How much a deposit adds to the balance, and how much of that is locked. */
function moneyOf({ state, clearance_state, amount }: DepositRecord): { paid: BigNumber; locked: BigNumber } {
  // A deposit counts only when completed and not returned. Without a clearance state it counts in
  // full and nothing is locked; with 'in_progress' the whole amount is both paid and locked.
  const paid = state === 'completed' && !RETURNED.includes(clearance_state ?? '') ? amount : 0;
  const isCleared = !clearance_state || clearance_state === 'success';
  return { paid: new BigNumber(paid), locked: new BigNumber(isCleared ? 0 : paid) };
}
