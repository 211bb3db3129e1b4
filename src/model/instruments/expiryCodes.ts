/** Two-digit numbers of the months in expiry codes. */
export const mapMonthToNumber: Readonly<Record<string, string>> = {
  JAN: '01',
  FEB: '02',
  MAR: '03',
  APR: '04',
  MAY: '05',
  JUN: '06',
  JUL: '07',
  AUG: '08',
  SEP: '09',
  OCT: '10',
  NOV: '11',
  DEC: '12',
};

const MONTHS = Object.keys(mapMonthToNumber);

// Cached, because sorting a list needs the same few codes thousands of times
const midnights = new Map<string, number>();

/**
 * Local midnight of the expiry day in milliseconds, for sorting only. Returns 0 for perpetuals or without a code, and
 * NaN for an unknown month. Throws "Invalid expiration date" if day, month or year is missing.
 */
export function getExpirationFromString(code: string | null | undefined): number {
  if (!code || code === 'PERPETUAL' || code === 'PERP') return 0;
  const time = midnights.get(code) ?? readMidnight(code);
  midnights.set(code, time);
  return time;
}

function readMidnight(code: string): number {
  const [day, month, year] = code.match(/[\d.]+|[^\d.]+/g) ?? [];
  if (!day || !month || !year) throw new Error('Invalid expiration date');
  return new Date(Number(`20${year}`), Number(mapMonthToNumber[month]) - 1, Number(day)).getTime();
}

/**
 * The expiry time in milliseconds, 08:00 UTC of the expiry day, like the `expiration_timestamp` of the instrument.
 * Returns 1 for perpetuals or without a code, and NaN for an unknown month.
 */
export function getTimestampFromExpiryString(code: string): number {
  if (code === '' || code.includes('PERP')) return 1;
  const padded = code.length === 6 ? `0${code}` : code;
  const month = Number(mapMonthToNumber[padded.slice(2, 5)]) - 1;
  return Date.UTC(2000 + Number(padded.slice(5, 7)), month, Number(padded.slice(0, 2)), 8);
}

/** The expiry code for a time, such as 3JAN25, by its UTC day. Empty for an invalid time. */
export function toExpiryCode(timestamp: number): string {
  const date = new Date(timestamp);
  if (Number.isNaN(date.getTime())) return '';
  return `${date.getUTCDate()}${MONTHS[date.getUTCMonth()]}${String(date.getUTCFullYear()).slice(-2)}`;
}
