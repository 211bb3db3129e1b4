/**
 * Walks forward day by day from the next 08:00 UTC and keeps each date that still fills a quota,
 * with the longest period it qualifies for.
 */
const DAY = 24 * 3600 * 1000;
const MONTHS = ['JAN', 'FEB', 'MAR', 'APR', 'MAY', 'JUN', 'JUL', 'AUG', 'SEP', 'OCT', 'NOV', 'DEC'];

export type Expiry = { code: string; timestamp: number; period: 'day' | 'week' | 'month'; isQuarter: boolean };

/** The listed expiries, at 08:00 UTC: two daily, three weekly, two monthly and three quarterly ones. */
export function expiriesAfter(now: number): Expiry[] {
  // Strictly after `now`: at exactly 08:00 the result is 08:00 of the next day.
  const first = Math.floor((now - 8 * 3600 * 1000) / DAY) * DAY + 8 * 3600 * 1000 + DAY;
  const counts = { day: 0, week: 0, month: 0, quarter: 0 };
  const found: Expiry[] = [];
  for (let timestamp = first; counts.quarter < 3; timestamp += DAY) {
    const date = new Date(timestamp);
    const month = date.getUTCMonth();
    const isFriday = date.getUTCDay() === 5;
    const isMonthEnd = isFriday && new Date(timestamp + 7 * DAY).getUTCMonth() !== month;
    const isQuarter = isMonthEnd && month % 3 === 2;
    // Added up rather than joined with `||`, which would stop at the first match and leave the
    // other counters behind on a date that counts for several.
    const isListed =
      (counts.day++ < 2 ? 1 : 0) +
      (isFriday && counts.week++ < 3 ? 1 : 0) +
      (isMonthEnd && counts.month++ < 2 ? 1 : 0) +
      (isQuarter && counts.quarter++ < 3 ? 1 : 0);
    if (isListed) {
      found.push({
        code: `${date.getUTCDate()}${MONTHS[month]}${String(date.getUTCFullYear()).slice(2)}`,
        timestamp,
        period: isMonthEnd ? 'month' : isFriday ? 'week' : 'day',
        isQuarter,
      });
    }
  }
  return found;
}
