import { getCurrencySettings } from '../currencies/currencySettings.ts';
import { Decimal } from './Decimal.ts';
import { dropSignOfZero } from './decimalArithmetic.ts';

// Numbers are displayed with "," as thousands separator and "." as decimal point in every language. They are formatted
// by the decimal library, because the phones' engine lacks parts of `Intl`.

type Value = number | null | undefined;

const DEFAULT_DECIMALS = 3;

/** Formats with exactly `decimals` decimals; by default, with up to three. Returns "NaN" without a value. */
export function formatNumber(value: Value, decimals?: number): string {
  const number = new Decimal(value ?? Number.NaN);
  const text = decimals === undefined ? number.decimalPlaces(DEFAULT_DECIMALS).toFormat() : number.toFormat(decimals);
  return dropSignOfZero(text);
}

/** Like `formatNumber`, but small values that would be rounded to 0 have two significant digits instead. */
export function formatNonZero(value: number, decimals: number): string {
  const isSmall = value !== 0 && Math.abs(value) < 10 ** -decimals;
  return isSmall ? formatExact(value.toPrecision(2)) : formatNumber(value, decimals);
}

/** Formats with all decimals, for values that are sent or were traded. */
export const formatExact = (value: number | string): string => new Decimal(value).toFormat();

/** Two decimals if the currency's settings force them, else five digits in total. A missing value counts as 0. */
export function formatNumberForCurrency(value: Value, currency?: string): string {
  const number = value ?? 0;
  if (currency && getCurrencySettings(currency).force2Decimals) return formatNumber(number, 2);
  const magnitude = Math.abs(number);
  return formatNumber(number, magnitude < 10000 ? 5 - String(Math.round(magnitude)).length : 0);
}

/** Limits the total number of digits by using fewer decimals. A minus sign counts as a digit. */
export function formatWithFixedDigits(
  value: number,
  digits: number,
  { trailingZeros = true }: { trailingZeros?: boolean } = {},
): string {
  const number = new Decimal(value);
  const integerLength = number.toFixed().split('.', 1)[0]?.length ?? 0;
  const decimals = Math.max(0, digits - integerLength);
  return trailingZeros ? number.toFormat(decimals) : number.decimalPlaces(decimals).toFormat();
}

/**
 * Formats a signed number. `sign` is a prefix, or true for "$"; `plus` adds "+" to values that aren't negative.
 * Negative values have a space before the minus, which callers trim.
 */
export function stringWithDecimals(
  value: number | string,
  decimals?: number,
  sign?: boolean | string,
  plus?: boolean,
): string {
  const number = Number(value);
  const signText = sign === true ? '$' : sign || '';
  const text = formatNumber(Math.abs(number), decimals);
  return number < 0 ? `${signText} -${text}` : `${plus ? '+' : ''}${signText}${text}`;
}

/** Like `stringWithDecimals`, but without a minus if the value is rounded to 0. Use this one for display. */
export const formatSigned = (...figure: Parameters<typeof stringWithDecimals>): string =>
  dropSignOfZero(stringWithDecimals(...figure));

/** Price times rate, rounded to cents. */
export const getDollarPrice = (price: number, rate: number): number => Math.round(price * rate * 100) / 100;
