import { getExpirationFromString } from '../../model/instruments/expiryCodes';

/** "asc" puts the smaller text first, any other order the larger. */
export const compareString = (a: string, b: string, order: string): number =>
  order === 'asc' ? a.localeCompare(b) : b.localeCompare(a);

/** For futures and spot pairs: by currency or pair, then the perpetual, then the dated futures by expiry. */
export const compareInstrumentName = (a: string, b: string, order: string): number =>
  compareString(keyOf(a), keyOf(b), order);

function keyOf(name: string): string {
  const [pair, expiry] = name.split('-');
  return `${pair}${getExpirationFromString(expiry)}`;
}
