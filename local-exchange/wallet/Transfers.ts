/*
 * Moves money between accounts and keeps a record for both sides. `submit` serves accounts of one
 * user and `submitToUser` the owner of a deposit address; after their checks both end in
 * `execute`, which adds the two records, books them and reports them. A transfer that needs
 * confirmation is 'prepared': the sender has already paid, and `confirm` later credits the
 * receiver. Fee credit takes a separate path and leaves only log entries.
 */
import { BigNumber } from 'bignumber.js';
import type { TransferRecord } from '../../src/api-client/types/wallet.ts';
import type { Account } from '../accounts/Account.ts';
import { ExchangeError } from '../ExchangeError.ts';
import type { Wallet, WalletContext } from './Wallet.ts';

/** `source` and `destination` are account ids. */
export type Move = { currency: string; amount: number; source: number; destination: number };

/**
 * The creation time is required here because `list` sorts by it.
 */
type Side = { account: Account; record: TransferRecord & { created_timestamp: number } };

/** The other side, as the transaction log has it. */
const nameOf = ({ id, username }: Account) => ({ other_user_id: id, other_user: username });

const invalid = (param: string, reason: string) => new ExchangeError(-32602, 'Invalid params', { param, reason });

/** Transfers between accounts of the exchange. Both sides have a record, with the same id. */
export class Transfers {
  /** Oldest first. */
  private readonly sides: Side[] = [];
  private readonly context: WalletContext;
  private readonly wallet: Pick<Wallet, 'addressBook' | 'deposits' | 'withdrawals'>;
  /**
   * Shared by transfers and fee credit moves. Numbers may be skipped but are not handed out twice.
   */
  private lastId = 0;

  constructor(context: WalletContext, wallet: Transfers['wallet']) {
    this.context = context;
    this.wallet = wallet;
  }

  /** Newest first. */
  list(account: Account, currency: string): TransferRecord[] {
    const own = this.sides.filter((side) => side.account === account && side.record.currency === currency);
    return own.map(({ record }) => record).sort((a, b) => b.created_timestamp - a.created_timestamp || b.id - a.id);
  }

  /**
   * The account is part of the search because both sides of a transfer have the same id.
   */
  find(account: Account, id: number): Side {
    const found = this.sides.find((side) => side.account === account && side.record.id === id);
    if (!found) throw new ExchangeError(13020, 'not_found');
    return found;
  }

  /** Transfers money between accounts of one user. */
  submit(caller: Account, move: Move): TransferRecord {
    const [source, destination] = this.accountsOf(caller, move);
    this.checkFunds(source, move);
    return this.execute(source, destination, move, 'confirmed');
  }

  /** Transfers money to the owner of an address in the address book, after a confirmation if the entry requires one. */
  submitToUser(
    source: Account,
    { currency, amount, destination }: Omit<Move, 'source' | 'destination'> & { destination: string },
  ) {
    const entry = this.wallet.addressBook.findOwn(source, { currency, type: 'transfer', address: destination });
    const receiver = this.wallet.deposits.ownerOf(currency, destination);
    if (!receiver) throw new ExchangeError(11091, 'invalid_address_for_transfer');
    this.checkFunds(source, { currency, amount });
    // Applies the user's daily withdrawal limit, but with an error reason of its own.
    this.wallet.withdrawals.checkLimit(source, currency, amount, 'transfer_limit');
    return this.execute(source, receiver, { currency, amount }, entry.requires_confirmation ? 'prepared' : 'confirmed');
  }

  /** Moves fee credit between accounts of one user. This is only listed in the transaction log. */
  moveFeeBalance(caller: Account, move: Move): void {
    const { currency, amount } = move;
    const [source, destination] = this.accountsOf(caller, move);
    // Written as a negation so that NaN is refused as well as zero and negative amounts.
    if (!(amount > 0)) throw invalid('amount', 'must be positive');
    if (source.portfolio.feeBalanceOf(currency).lt(amount)) throw new ExchangeError(10009, 'not_enough_funds');
    this.lastId++;
    // Moving 5 charges the source -5 and credits the destination 5, and each log entry names the
    // other account.
    for (const [account, other, change] of [
      [source, destination, -amount],
      [destination, source, amount],
    ] as const) {
      account.portfolio.payFeeBalance(currency, change);
      this.logFeeTransfer(account, other, currency, change);
      this.context.reports.sendPortfolio(account);
    }
  }

  logFeeTransfer(
    account: Account,
    other: Account,
    currency: string,
    amount: number,
    timestamp = this.context.clock.now(),
  ) {
    const info = { ...nameOf(other), amount };
    // Pays 0 because the ordinary balance does not change; the entry exists to show the fee credit
    // moved, which is in `amount`.
    account.portfolio.pay(currency, 0, { type: 'fee_balance_transfer', timestamp, amount, info });
  }

  /** Adds a record without moving money. */
  add(account: Account, details: Partial<Side['record']>): Side {
    // Values in `details` replace the defaults, but the counter goes up even when an id is given.
    // The first transfer thus takes id 1 for the sender, uses up 2 while the receiver's record is
    // set to 1, and the next transfer gets 3.
    const now = this.context.clock.now();
    const record = {
      id: ++this.lastId,
      direction: 'payment' as const,
      other_side: '',
      amount: 0,
      currency: 'BTC',
      state: 'confirmed',
      created_timestamp: now,
      updated_timestamp: now,
      ...details,
    };
    const side = { account, record };
    this.sides.push(side);
    return side;
  }

  /** Confirms a prepared transfer, like the link in its mail. */
  confirm(id: number): void {
    // Selecting only prepared records keeps a second confirmation from crediting the money again;
    // for that, as for an unknown id, nothing happens.
    const sides = this.sides.filter(({ record }) => record.id === id && record.state === 'prepared');
    for (const side of sides) {
      Object.assign(side.record, { state: 'confirmed', updated_timestamp: this.context.clock.now() });
      // The payment side was booked in `execute`, so only the receiver's money is outstanding.
      if (side.record.direction === 'income') this.book(side);
      this.report(side);
    }
  }

  /**
   * Adds both records, then books the sender's side at once and the receiver's only if confirmed.
   * A prepared transfer of 3 takes 3 from the source now and adds 3 to the destination in
   * `confirm`.
   */
  private execute(
    source: Account,
    destination: Account,
    { currency, amount }: Pick<Move, 'currency' | 'amount'>,
    state: string,
  ): TransferRecord {
    const details = { currency, amount, state };
    const sent = this.add(source, { ...details, direction: 'payment', other_side: destination.username });
    // The receiver's record must reuse this id, as `confirm` finds both sides by it.
    const { id } = sent.record;
    const received = this.add(destination, { ...details, id, direction: 'income', other_side: source.username });
    this.book(sent);
    if (state === 'confirmed') this.book(received);
    this.report(sent);
    this.report(received);
    return sent.record;
  }

  /**
   * Looks up the other account by the user name in `other_side`, so that field must hold a name
   * `findAccount` knows.
   */
  private book({ account, record }: Side): void {
    const { amount, currency, direction, other_side } = record;
    const info = nameOf(this.context.people.findAccount(other_side ?? ''));
    account.portfolio.pay(currency, direction === 'income' ? amount : -amount, { type: 'transfer', info });
  }

  /**
   * A main account may move money between any two accounts of its user, a subaccount only out of
   * itself. An account of another user gives the same error as one that does not exist.
   */
  private accountsOf(caller: Account, { source, destination }: Move): [Account, Account] {
    const find = (param: string, id: number) => {
      const found = this.context.people.accounts.find((account) => account.id === id && account.main === caller.main);
      if (!found) throw invalid(param, 'unknown account');
      return found;
    };
    if (source === destination) throw invalid('destination', 'must differ from the source');
    if (!caller.isMain && source !== caller.id) throw new ExchangeError(13021, 'forbidden');
    return [find('source', source), find('destination', destination)];
  }

  private checkFunds(source: Account, { currency, amount }: Pick<Move, 'currency' | 'amount'>): void {
    if (!(amount > 0)) throw invalid('amount', 'must be positive');
    // Spending exactly the available funds is allowed.
    const available = source.portfolio.summary(currency).available_withdrawal_funds;
    if (new BigNumber(amount).gt(available)) throw new ExchangeError(10009, 'not_enough_funds');
  }

  private report({ account, record }: Side): void {
    this.context.publish(`transfer.${record.currency.toLowerCase()}`, record, account);
    this.context.reports.sendPortfolio(account);
  }
}
