import { getCurrencySettings } from '../currencies/currencySettings.ts';
import { Decimal } from './Decimal.ts';

// The app doesn't use these functions.

type Rounding = 'nearest' | 'floor';

const UNITS = [
  { from: 1e9, divisor: 1e9, suffix: 'B' },
  { from: 1e6, divisor: 1e6, suffix: 'M' },
  { from: 1e4, divisor: 1e3, suffix: 'k' },
] as const;

function decimalsOf(value: number, force2Decimals: boolean): number {
  if (value >= 100) return 1;
  if (value >= 10 || force2Decimals) return 2;
  return value >= 1 ? 3 : 4;
}

/** About four digits, with "k", "M" or "B" from 10,000 on. Tiny amounts are "<0.001", or "<0.01" with two decimals. */
export function formatCompactNumber(
  value: number,
  { force2Decimals = false, rounding = 'nearest' }: { force2Decimals?: boolean; rounding?: Rounding } = {},
): string {
  const mode = rounding === 'floor' ? Decimal.ROUND_FLOOR : Decimal.ROUND_HALF_UP;
  const number = new Decimal(value);
  if (value > 0 && value < 1000) {
    const least = force2Decimals ? 0.01 : 0.001;
    return value < least ? `<${least}` : number.decimalPlaces(decimalsOf(value, force2Decimals), mode).toFormat();
  }
  const unit = UNITS.find(({ from }) => value >= from);
  return `${number
    .dividedBy(unit?.divisor ?? 1)
    .precision(4, mode)
    .toFormat()}${unit?.suffix ?? ''}`;
}

const optionsOf = (currency: string) => ({ force2Decimals: getCurrencySettings(currency).force2Decimals });

/** Rounds down, for balances: never shows more than there is. */
export const formatCompactNumberForCurrencyFloor = (value: number, currency: string): string =>
  formatCompactNumber(value, { ...optionsOf(currency), rounding: 'floor' });
