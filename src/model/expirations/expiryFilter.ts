import { getComboLegsFromInstrumentName } from '../combos/comboNames.ts';
import { getTimestampFromExpiryString } from '../instruments/expiryCodes.ts';
import { ZolvantTypes } from '../instruments/ZolvantTypes.ts';

/** An expiry time is 08:00 UTC of its day, in milliseconds. */
export type ExpiryFilter = 'ALL' | 'PERPETUAL' | number;

/** The `kind` by which the exchange lists expiries. */
export type ExpiryKind = 'any' | 'future' | 'option';

/** Which expiries a list of a product kind can be narrowed to. */
export function getExpiryKind(filterKind: string): ExpiryKind {
  if (filterKind === 'FUTURE' || filterKind === 'FUTURES_SPREADS') return 'future';
  return filterKind === 'OPTION' ? 'option' : 'any';
}

/** The times of the dated codes, in their order. */
export const getExpiryFilterTimes = (codes: readonly string[]): number[] =>
  codes.map(getTimestampFromExpiryString).filter((time) => time !== 1);

const isPerpetual = (name: string) => ZolvantTypes.isPerpetualInstrument(name);

const expiresAt = (name: string, time: ExpiryFilter) =>
  ZolvantTypes.getInstrumentData(name)?.expiration_timestamp === time;

/** A test for orders, positions and other records; a combo passes when one of its legs does. */
export const filterByExpiry =
  (expiry: ExpiryFilter) =>
  ({ instrument_name: name }: { instrument_name: string }): boolean => {
    if (expiry === 'ALL') return true;
    const names = ZolvantTypes.isComboInstrument(name)
      ? (getComboLegsFromInstrumentName(name) ?? []).map((leg) => leg.instrument_name)
      : [name];
    return names.some((leg) => (expiry === 'PERPETUAL' ? isPerpetual(leg) : expiresAt(leg, expiry)));
  };
