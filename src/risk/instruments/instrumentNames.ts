import { getTimestampFromExpiryString } from '../../model/instruments/expiryCodes';
import { parseStrike } from '../../model/instruments/strikes';
import { ZolvantTypes } from '../../model/instruments/ZolvantTypes';
import { OptionType, PositionType } from '../enums';
import type { AnalyticsPosition } from '../records';

/** Placeholder for the expiry of perpetuals, in the year 2603. */
export const PERPETUAL_EXPIRY = 20_000_000_000_000;

const partOf = (name: string, index: number): string => name.split('-')[index] ?? '';

/** In milliseconds; NaN for a name without a date. */
export function getExpiryTimestampFromInstrumentString(name: string): number {
  if (name.includes('PERP')) return PERPETUAL_EXPIRY;
  const code = getInstrumentExpiry(name);
  return code ? getTimestampFromExpiryString(code) : Number.NaN;
}

export const getInstrumentExpiry = (name: string): string => partOf(name, 1);

/** NaN for a name without a strike. */
export const getOptionInstrumentStrike = (name: string): number => parseStrike(partOf(name, 2));

export const getOptionType = (name: string): OptionType => (partOf(name, 3) === 'C' ? OptionType.CALL : OptionType.PUT);

export const getOptionInstrumentProperties = (name: string) => ({
  strike: getOptionInstrumentStrike(name),
  optionType: getOptionType(name),
});

export const getOptionInstrumentParts = (name: string) => ({
  currency: partOf(name, 0),
  date: getInstrumentExpiry(name),
  strike: getOptionInstrumentStrike(name),
  direction: getOptionType(name),
});

/** The base currency of instruments that settle in USDC, else the first part of the name. */
export const getInstrumentCurrency = (name: string): string =>
  name.includes('USDC') ? (name.split('_')[0] ?? '') : partOf(name, 0);

export const getInstrumentBaseCurrency = (name: string): string => (name.includes('USDC') ? 'USDC' : partOf(name, 0));

export const getPositionCurrency = ({ instrument }: AnalyticsPosition): string => partOf(instrument, 0);

export const isLinearPerpetual = (name: string): boolean =>
  ['USDC-PERPETUAL', 'USDT-PERPETUAL'].includes(name.split('_')[1] ?? '');

export const isLinearOptionInstrument = (name: string): boolean => ZolvantTypes.isLinearOptionInstrument(name);

export const getPositionType = (name: string): PositionType =>
  name.split('-').length === 4 ? PositionType.Option : PositionType.Future;

/** Like `getPositionType`, but with a separate type for linear futures. */
export function getInstrumentType(name: string): PositionType {
  const isLinearFuture = ZolvantTypes.isFutureInstrument(name) && ZolvantTypes.isLinearInstrument(name);
  return isLinearFuture ? PositionType.LinearFuture : getPositionType(name);
}
