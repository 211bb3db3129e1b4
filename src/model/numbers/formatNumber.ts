import { getCurrencySettings } from '../currencies/currencySettings.ts';
import { Decimal } from './Decimal.ts';
import { dropSignOfZero } from './dropSignOfZero.ts';

// Text for screens, always with "," between thousands and "." before the fraction. It is built from decimals because
// the phones' engine lacks parts of Intl.

type Value = number | null | undefined;

const DEFAULT_DECIMALS = 3;

/** Exactly `decimals` decimals, or at most three without trailing zeros. No value gives "NaN". */
export function formatNumber(value: Value, decimals?: number): string {
  const number = new Decimal(value ?? Number.NaN);
  const text = decimals === undefined ? number.decimalPlaces(DEFAULT_DECIMALS).toFormat() : number.toFormat(decimals);
  return dropSignOfZero(text);
}

/** As `formatNumber`, but a value that would read as 0 without being it shows its first two digits instead. */
export function formatNonZero(value: number, decimals: number): string {
  const isSmall = value !== 0 && Math.abs(value) < 10 ** -decimals;
  return isSmall ? formatWhole(value.toPrecision(2)) : formatNumber(value, decimals);
}

/** With all of its decimals, however small: for what is sent or has been traded. */
export const formatWhole = (value: number | string): string => new Decimal(value).toFormat();

/** Two decimals for currencies that ask for them, else five digits in all; a missing value counts as 0. */
export function formatNumberForCurrency(value: Value, currency?: string): string {
  const number = value ?? 0;
  if (currency && getCurrencySettings(currency).force2Decimals) return formatNumber(number, 2);
  const magnitude = Math.abs(number);
  return formatNumber(number, magnitude < 10000 ? 5 - String(Math.round(magnitude)).length : 0);
}

/** As many decimals as `digits` leaves beside the integer part, whose minus sign counts as a digit. */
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
 * A signed number with exactly `decimals` decimals. `sign` true puts "$" before it, a text puts that text; `plus` puts
 * "+" before what is not negative. A negative value has a blank before its minus, which callers trim.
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

/** As `stringWithDecimals`, for what the user reads: a figure that rounds to nothing has no minus. */
export const formatSigned = (...figure: Parameters<typeof stringWithDecimals>): string =>
  dropSignOfZero(stringWithDecimals(...figure));

/** Price times rate in whole cents. */
export const getDollarPrice = (price: number, rate: number): number => Math.round(price * rate * 100) / 100;
