import { exchangeNow } from '../../api-client/client/exchangeClock';
import { t } from '../../i18n/translate';
import { dayjs } from '../../platform/dates/dayjs';

const HOUR = 3_600_000;

/** A duration as whole days and remaining whole hours; undefined if it is negative. */
export function countMilsec(ms: number): { days: number; hours: number } | undefined {
  if (ms < 0) return undefined;
  const hours = Math.floor(ms / HOUR);
  return { days: Math.floor(hours / 24), hours: hours % 24 };
}

/** The time left until an expiry (ms since the epoch), as text. */
export function getFormattedExpiry(expiry: number): string {
  const left = countMilsec(expiry - exchangeNow());
  if (!left) return t('tradeScreen.optionsTable.expired');
  if (left.days === 0) return `${left.hours}h`;
  if (left.days < 31) return `${left.days}d ${left.hours}h`;
  return dayjs(expiry).locale('en').fromNow(true);
}
