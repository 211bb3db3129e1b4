import type { AddressBookEntryRecord } from '../../api-client/types/wallet.ts';

const LONGEST_NAME = 32;

/** What an address is called in lists. */
export function entryName({ name, label }: Pick<AddressBookEntryRecord, 'name' | 'label'>): string {
  const text = name || label || '';
  return text.length > LONGEST_NAME ? `${text.slice(0, LONGEST_NAME - 3)}...` : text;
}
