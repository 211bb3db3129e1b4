/*
 * Subscribes to one address book channel per currency and keeps the entries whose status still
 * blocks withdrawals. Each message replaces the list of its currency, so an address that becomes
 * confirmed drops out with the next one.
 */
import type { AddressBookEntryRecord } from '../../api-client/types/wallet';
import { useIsomorphicEffect } from '../../live/useIsomorphicEffect';
import { useOwnedState } from '../../live/useOwnedState';
import { useAppSelector } from '../../store/hooks';
import { currenciesSelector } from '../../store/selectors/inventorySelectors';

type AddressBook = Record<string, AddressBookEntryRecord[]>;

const NOT_YET_USABLE = ['waiting', 'admin_locked'];

/** Withdrawal addresses that can't be used yet, by currency in lower case. */
export function useWithdrawalAddressBook(): AddressBook {
  const currencies = useAppSelector(currenciesSelector);
  // Joined into a string so that the effect compares the names by value; a new currencies object
  // with the same keys doesn't subscribe again.
  const names = Object.keys(currencies).join(' ');
  const [addressBook, owned] = useOwnedState<AddressBook>({}, [], true);

  useIsomorphicEffect(() => {
    const { client, hasOwner, set } = owned;
    // Without this check, splitting an empty string would give one empty name and a subscription
    // to a channel without a currency.
    if (!hasOwner || !names) return;
    const releases = names.split(' ').map((name) => {
      const currency = name.toLowerCase();
      return client.subscribe<AddressBookEntryRecord[] | null>(`address_book.withdrawal.${currency}`, ({ data }) =>
        set({ [currency]: (data ?? []).filter(({ status }) => NOT_YET_USABLE.includes(status)) }),
      );
    });
    return () => {
      for (const release of releases) release();
    };
  }, [owned, names]);

  return addressBook;
}
