/*
 * Keeps the address book of each main account and publishes the affected list after a change. An
 * entry is identified by currency, type and address together. New withdrawal addresses wait for a
 * delay, and tick() confirms them once the clock has reached the end of it, so it has to be called
 * as time passes. Other types are confirmed on creation. put(), change() and remove() alter the
 * entries and report, and the other methods go through them.
 */
import type { AddressBookChange, AddressBookEntryRecord, AddressBookType } from '../../src/api-client/types/wallet.ts';
import type { Account } from '../accounts/Account.ts';
import type { Clock } from '../Clock.ts';
import type { Publish } from '../Connections.ts';
import { ExchangeError } from '../ExchangeError.ts';
import { isAddress, isSameAddress } from './addresses.ts';
import type { WithdrawalDelays } from './WithdrawalDelays.ts';

type Key = Pick<AddressBookEntryRecord, 'currency' | 'type' | 'address'>;

const invalid = (param: string, reason: string) => new ExchangeError(-32602, 'Invalid params', { param, reason });

/** The members of a change that are stored in the entry. */
function detailsOf(change: AddressBookChange) {
  // Currency, type and address identify an entry, so an update must not carry them over as
  // details. The other members taken out here are not stored at all.
  const { currency, type, address, extra_currencies: _, agreed: __, tag: ___, ...details } = change;
  return details;
}

function checkOwner(change: AddressBookChange): void {
  // Has to be exactly true, so a missing or merely truthy value is refused.
  if (change.agreed !== true) throw invalid('agreed', 'must be true');
  const { beneficiary_company_name: company, beneficiary_first_name: first, beneficiary_last_name: last } = change;
  // A company name is enough, but a person needs both first and last name. Either also needs an
  // address, unless the entry is marked as personal.
  const isNamed = Boolean(company || (first && last)) && Boolean(change.beneficiary_address);
  if (!change.personal && !isNamed) throw invalid('beneficiary', 'beneficiary information is missing');
}

/** Addresses for withdrawals and transfers. Subaccounts share the address book of their main account. */
export class AddressBook {
  /**
   * Keyed by main account. Methods hand a main account on to others that read its `main`, which
   * relies on it being its own main.
   */
  private readonly entries = new Map<Account, AddressBookEntryRecord[]>();
  private readonly clock: Clock;
  private readonly publish: Publish;
  private readonly delays: WithdrawalDelays;

  constructor(clock: Clock, publish: Publish, delays: WithdrawalDelays) {
    this.clock = clock;
    this.delays = delays;
    this.publish = publish;
  }

  list({ main }: Account, currency: string, type: AddressBookType): AddressBookEntryRecord[] {
    // The array is new, but its entries are the stored objects.
    return this.entriesOf(main).filter((entry) => entry.currency === currency && entry.type === type);
  }

  /**
   * Leaves the comparison of addresses to isSameAddress(), which gets the currency.
   */
  find(account: Account, { currency, type, address }: Key): AddressBookEntryRecord | undefined {
    return this.list(account, currency, type).find((entry) => isSameAddress(currency, entry.address, address));
  }

  /** Adds one entry for each currency. For transfers, `name` is the user name of the address's owner. */
  add({ main }: Account, change: AddressBookChange, name?: string): void {
    checkOwner(change);
    if (!change.label) throw invalid('label', 'must not be empty');
    const { type, address, extra_currencies = [] } = change;
    const now = this.clock.now();
    // The requested currency goes first, so a duplicate of it is refused before an extra currency
    // has been added.
    for (const currency of [change.currency, ...extra_currencies]) {
      if (!isAddress(currency, address)) throw new ExchangeError(11090, 'invalid_address');
      const isKnown = this.find(main, { currency, type, address });
      if (isKnown && currency === change.currency) throw new ExchangeError(11092, 'address_already_exists');
      // An address already known for an extra currency is skipped, and its entry keeps its status
      // and waiting time.
      if (isKnown) continue;
      const isOutside = type === 'withdrawal';
      // Later members win: a given `name` replaces one in the change, and the status members can't
      // be set by it.
      this.put(main, {
        address,
        currency,
        type,
        ...detailsOf(change),
        ...(name !== undefined && { name }),
        creation_timestamp: now,
        status: isOutside ? 'waiting' : 'confirmed',
        ...(isOutside && { waiting_timestamp: now + this.delays.waitMs(main) }),
        requires_confirmation: isOutside,
        info_required: false,
      });
    }
  }

  update(account: Account, change: AddressBookChange): void {
    // Looks up the entry first, so an unknown address gives 'not_found' even if the owner's
    // details are incomplete.
    const entry = this.findOwn(account, change);
    checkOwner(change);
    this.change(account, entry, { ...detailsOf(change), info_required: false });
  }

  remove({ main }: Account, key: Key): void {
    const entry = this.findOwn(main, key);
    const entries = this.entriesOf(main);
    // findOwn() returns an object from this same array, so indexOf() finds it by identity.
    entries.splice(entries.indexOf(entry), 1);
    this.report(main, entry);
  }

  /** Adds an entry without any checks, for demo data and tests. */
  put({ main }: Account, entry: AddressBookEntryRecord): void {
    // The newest entry comes first in the lists.
    this.entriesOf(main).unshift(entry);
    this.report(main, entry);
  }

  change({ main }: Account, entry: AddressBookEntryRecord, changes: Partial<AddressBookEntryRecord>): void {
    // Changes the stored object in place, so `entry` has to come from this book.
    Object.assign(entry, changes);
    this.report(main, entry);
  }

  findOwn(account: Account, key: Key): AddressBookEntryRecord {
    const entry = this.find(account, key);
    if (!entry) throw new ExchangeError(13020, 'not_found');
    return entry;
  }

  /** Confirms addresses whose waiting time is over. */
  tick(): void {
    for (const [account, entries] of this.entries) {
      for (const entry of entries) {
        // A waiting entry without a timestamp counts as due at 0 and is confirmed on the next
        // tick.
        if (entry.status !== 'waiting' || (entry.waiting_timestamp ?? 0) > this.clock.now()) continue;
        this.change(account, entry, { status: 'confirmed' });
      }
    }
  }

  private entriesOf(account: Account): AddressBookEntryRecord[] {
    const entries = this.entries.get(account) ?? [];
    // Stores the new array as well, because put() and remove() modify it in place.
    this.entries.set(account, entries);
    return entries;
  }

  /** Notifies with all addresses of the same type and currency. */
  private report(account: Account, { type, currency }: Key): void {
    // A withdrawal address for 'BTC' goes out on `address_book.withdrawal.btc`, and the list is
    // empty after its last entry is removed.
    this.publish(`address_book.${type}.${currency.toLowerCase()}`, this.list(account, currency, type), account);
  }
}
