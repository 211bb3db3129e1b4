/** Upper-case English month to its two-digit number. */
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

// Sorting a list asks for the same few codes thousands of times
const midnights = new Map<string, number>();

/**
 * Local midnight of the code's day in milliseconds, for ordering only; 0 for a perpetual or no code. Fails with
 * "Invalid expiration date" on a code of fewer than three parts and gives NaN for an unknown month.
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
 * The moment at which a dated instrument expires, 08:00 UTC of the code's day, in milliseconds. It equals the
 * `expiration_timestamp` of the instrument. 1 for a perpetual or no code, NaN for an unknown month.
 */
export function getTimestampFromExpiryString(code: string): number {
  if (code === '' || code.includes('PERP')) return 1;
  const padded = code.length === 6 ? `0${code}` : code;
  const month = Number(mapMonthToNumber[padded.slice(2, 5)]) - 1;
  return Date.UTC(2000 + Number(padded.slice(5, 7)), month, Number(padded.slice(0, 2)), 8);
}

/** The code of the UTC day of a time, such as 3JAN25; empty for an invalid time. */
export function toExpiryCode(timestamp: number): string {
  const date = new Date(timestamp);
  if (Number.isNaN(date.getTime())) return '';
  return `${date.getUTCDate()}${MONTHS[date.getUTCMonth()]}${String(date.getUTCFullYear()).slice(-2)}`;
}
