/*
 * Manages the saved addresses of an account and answers which provider hosts an address. Adding
 * runs its checks first, then stores the entry, and finally declares the address as a source with
 * `deposits`; updating declares it too. Entries of type `transfer` point to another user of the
 * exchange and are checked differently from the rest.
 */
import type { AddressBookChange, AddressBookEntryRecord, AddressBookType } from '../../src/api-client/types/wallet.ts';
import type { Exchange } from '../Exchange.ts';
import { ExchangeError } from '../ExchangeError.ts';
import { findProvider, listProviders } from '../wallet/providers.ts';
import type { MethodTable } from './MethodTable.ts';

type Key = Pick<AddressBookEntryRecord, 'currency' | 'type' | 'address'>;

export function addressBookMethods({ wallet: { addressBook, deposits }, verification }: Exchange): MethodTable {
  return {
    'private/get_address_book': ({ currency, type }: { currency: string; type: AddressBookType }, { account }) =>
      addressBook.list(account, currency, type),
    'private/add_to_address_book': (change: AddressBookChange, { account }) => {
      const { currency, type, address } = change;
      // Only addresses outside of the exchange need a verified account.
      const isAllowed = type === 'transfer' || verification.isVerified(account);
      if (!isAllowed) throw new ExchangeError(13021, 'forbidden', { reason: 'unverified' });
      const receiver = type === 'transfer' ? deposits.ownerOf(currency, address) : undefined;
      if (type === 'transfer' && !receiver) throw new ExchangeError(11091, 'invalid_address_for_transfer');
      // Compares main accounts, so that a transfer between a user's own subaccounts is refused as
      // well. For other types `receiver` is undefined, and this doesn't match.
      if (receiver?.main === account.main) throw new ExchangeError(11096, 'address_belongs_to_user');
      addressBook.add(account, change, receiver?.username);
      deposits.declareSource(account, currency, address);
      return addressBook.findOwn(account, change);
    },
    'private/update_in_address_book': (change: AddressBookChange, { account }) => {
      addressBook.update(account, change);
      // Comes after the update, so that nothing is declared when the update throws.
      deposits.declareSource(account, change.currency, change.address);
      return 'ok';
    },
    'private/remove_from_address_book': (key: Key, { account }) => {
      addressBook.remove(account, key);
      return 'ok';
    },

    'private/vasps': ({ subsidiaries = false }: { subsidiaries?: boolean }) => listProviders(subsidiaries),
    'private/address_ownership': ({ currency, address }: { currency: string; address: string }) => {
      const provider = findProvider(currency, address);
      if (!provider) throw new ExchangeError(13020, 'not_found', { object: 'address_ownership' });
      return { owner_vasp_did: provider.did, address_type: 'HOSTED' };
    },
  };
}
