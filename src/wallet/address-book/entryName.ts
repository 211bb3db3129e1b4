import type { AddressBookEntryRecord } from '../../api-client/types/wallet';

const MAX_NAME_LENGTH = 32;

/** The name of an address in lists, shortened if it is long. */
export function entryName({ name, label }: Pick<AddressBookEntryRecord, 'name' | 'label'>): string {
  const text = name || label || '';
  return text.length > MAX_NAME_LENGTH ? `${text.slice(0, MAX_NAME_LENGTH - 3)}...` : text;
}
