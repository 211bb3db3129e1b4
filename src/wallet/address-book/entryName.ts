import type { AddressBookEntryRecord } from '../../api-client/types/wallet.ts';

const LONGEST_NAME = 32;

/** The name of an address in lists, shortened if it is long. */
export function entryName({ name, label }: Pick<AddressBookEntryRecord, 'name' | 'label'>): string {
  const text = name || label || '';
  return text.length > LONGEST_NAME ? `${text.slice(0, LONGEST_NAME - 3)}...` : text;
}
