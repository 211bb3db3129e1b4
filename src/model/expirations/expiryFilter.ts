import { getComboLegsFromInstrumentName } from '../combos/comboNames.ts';
import { getTimestampFromExpiryString } from '../instruments/expiryCodes.ts';
import { ZolvantTypes } from '../instruments/ZolvantTypes.ts';

/** A number is an expiry time in milliseconds, at 08:00 UTC. */
export type ExpiryFilter = 'ALL' | 'PERPETUAL' | number;

/** The API's `kind` parameter for expiries. */
export type ExpiryKind = 'any' | 'future' | 'option';

/** The kind of expiries to offer as filters for a list of products. */
export function getExpiryKind(filterKind: string): ExpiryKind {
  if (filterKind === 'FUTURE' || filterKind === 'FUTURES_SPREADS') return 'future';
  return filterKind === 'OPTION' ? 'option' : 'any';
}

/** Converts expiry codes to times, without perpetuals. */
export const getExpiryFilterTimes = (codes: readonly string[]): number[] =>
  codes.map(getTimestampFromExpiryString).filter((time) => time !== 1);

const isPerpetual = (name: string) => ZolvantTypes.isPerpetualInstrument(name);

const expiresAt = (name: string, time: ExpiryFilter) =>
  ZolvantTypes.getInstrumentData(name)?.expiration_timestamp === time;

/** A filter for orders, positions and other records. Combos match if one of their legs does. */
export const filterByExpiry =
  (expiry: ExpiryFilter) =>
  ({ instrument_name: name }: { instrument_name: string }): boolean => {
    if (expiry === 'ALL') return true;
    const names = ZolvantTypes.isComboInstrument(name)
      ? (getComboLegsFromInstrumentName(name) ?? []).map((leg) => leg.instrument_name)
      : [name];
    return names.some((leg) => (expiry === 'PERPETUAL' ? isPerpetual(leg) : expiresAt(leg, expiry)));
  };
