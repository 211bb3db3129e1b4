/*
 * Gives the demo accounts a wallet history by writing records straight into the wallet's parts:
 * deposit addresses first, then address books, then finished transfers. The order matters, because
 * the entries for colleagues look up deposit addresses that the first loop creates. Timestamps are
 * all counted back from the exchange's clock.
 */
import type { AddressBookEntryRecord } from '../../src/api-client/types/wallet.ts';
import type { Account } from '../accounts/Account.ts';
import type { Exchange } from '../Exchange.ts';
import { WHITELISTED_ADDRESS } from '../services/whitelists.ts';
import { addressFor } from '../wallet/addresses.ts';

const HOUR = 3600 * 1000;

/**
 * `details` overrides the defaults that `fill` sets, including the address and the type.
 */
type Entry = [currency: string, label: string, details?: Partial<AddressBookEntryRecord>];

/** At least one entry in every state. */
const TRADER_BOOK: Entry[] = [
  ['BTC', 'Cold storage', { requires_confirmation: true }],
  ['BTC', 'Trading desk'],
  ['BTC', 'Old laptop', { info_required: true }],
  ['BTC', 'New phone', { status: 'waiting' }],
  ['ETH', 'Cold storage', { requires_confirmation: true }],
  ['USDC', 'Treasury'],
  ['USYC', 'Treasury', { address: WHITELISTED_ADDRESS }],
  ['USYC', 'Trading desk'],
];

/** Adds address books, deposit addresses, and some past deposits and withdrawals. */
export function seedWallet({ wallet, people, clock }: Exchange): void {
  const fill = (account: Account, book: Entry[]) => {
    const now = clock.now();
    // Goes through the book backwards, so that the oldest entry is put first and the first one
    // listed is the newest. In a book of eight, the last entry is dated eight days back and the
    // first one day.
    for (const [index, [currency, label, details]] of book.toReversed().entries()) {
      wallet.addressBook.put(account, {
        address: addressFor(currency, label),
        currency,
        type: 'withdrawal',
        label,
        creation_timestamp: now - (book.length - index) * 24 * HOUR,
        status: 'confirmed',
        waiting_timestamp: now + HOUR,
        requires_confirmation: false,
        info_required: false,
        personal: true,
        ...details,
      });
    }
  };

  for (const account of people.accounts) {
    // Stays without deposit addresses, so that the state of a fresh account can be seen too.
    if (account.username === 'newcomer') continue;
    for (const currency of ['BTC', 'ETH', 'USDC', 'USDT'])
      wallet.deposits.createAddress(account, currency, clock.now() - 30 * 24 * HOUR);
  }
  const trader = people.findAccount('trader');
  const secure = people.findAccount('secure_user');
  fill(trader, TRADER_BOOK);
  fill(secure, [['BTC', 'Cold storage']]);
  // Other users of the exchange, who are paid by internal transfers
  for (const [account, other] of [
    [trader, 'secure_user'],
    [secure, 'srp_user'],
  ] as const) {
    const address = wallet.deposits.addressOf(people.findAccount(other), 'BTC')?.address;
    // A book of one entry, so it is dated one day back. `type` replaces the default 'withdrawal',
    // and `address` the one derived from the label.
    fill(account, [['BTC', 'A colleague', { type: 'transfer', address, name: other }]]);
  }

  const past = { received_timestamp: clock.now() - 50 * HOUR, updated_timestamp: clock.now() - 49 * HOUR };
  wallet.deposits.add(trader, { currency: 'BTC', amount: 2, ...past });
  wallet.deposits.add(trader, { currency: 'ETH', amount: 20, ...past });
  const times = { created_timestamp: past.received_timestamp, updated_timestamp: past.updated_timestamp };
  // Derived from the same currency and label as the first entry of the trader's book, so that the
  // withdrawal goes to an address listed there.
  const address = addressFor('BTC', 'Cold storage');
  wallet.withdrawals.add(trader, { address, amount: 0.25, fee: 0.0001, note: 'Savings', ...times });
}
