/*
 * Looks up an instrument by name and turns its settlement period into translated text.
 */
import { t } from '../../i18n/translate';
import { ZolvantTypes } from '../../model/instruments/ZolvantTypes';

/** The letter of an instrument's settlement period; empty where there is none. */
export function getExpirationType(instrumentName: string | undefined): string {
  const period = ZolvantTypes.getInstrumentData(instrumentName)?.settlement_period;
  if (!period) return '';
  if (period === 'day') return t('ExpiryList.settlement.daily');
  if (period === 'week') return t('ExpiryList.settlement.weekly');
  // Other periods come back as a capitalized word: "perpetual" gives "Perpetual".
  if (period !== 'month') return period.charAt(0).toUpperCase() + period.slice(1);
  // The record says "month" for both, so the name decides: JUN is quarterly, JUL monthly.
  const isQuarter = /MAR|JUN|SEP|DEC/.test(instrumentName ?? '');
  return t(isQuarter ? 'ExpiryList.settlement.quarterly' : 'tradeScreen.optionsTable.settlement.monthly');
}
