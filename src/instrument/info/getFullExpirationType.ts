/*
 * Turns a settlement period into a word for the screen, and tells quarterly from monthly contracts
 * by the month in the instrument's name.
 */
import { t } from '../../i18n/translate';

/** The name of an instrument's settlement period. */
export function getFullExpirationType(settlement_period: string, instrument_name: string): string {
  if (settlement_period === 'day') return t('expirationType.daily');
  if (settlement_period === 'week') return t('expirationType.weekly');
  // Periods other than day, week and month aren't translated, just capitalized: "perpetual"
  // becomes "Perpetual".
  if (settlement_period !== 'month') return settlement_period.charAt(0).toUpperCase() + settlement_period.slice(1);
  // With the period "month", BTC-27JUN25 is quarterly and BTC-25JUL25 is monthly.
  return t(/MAR|JUN|SEP|DEC/.test(instrument_name) ? 'expirationType.quarterly' : 'expirationType.monthly');
}
