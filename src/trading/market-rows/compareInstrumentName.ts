import { getExpirationFromString } from '../../model/instruments/expiryCodes';

// Created once, unlike by `localeCompare`, which is slow on phones, and only when needed, as it delays the app's start
let collator: Intl.Collator | undefined;

/** "asc" puts the smaller text first, any other order the larger. */
export function compareString(a: string, b: string, order: string): number {
  collator ??= new Intl.Collator();
  return order === 'asc' ? collator.compare(a, b) : collator.compare(b, a);
}

/** For futures and spot pairs: by currency or pair, then the perpetual, then the dated futures by expiry. */
export const compareInstrumentName = (a: string, b: string, order: string): number =>
  compareString(keyOf(a), keyOf(b), order);

function keyOf(name: string): string {
  const [pair, expiry] = name.split('-');
  return `${pair}${getExpirationFromString(expiry)}`;
}
