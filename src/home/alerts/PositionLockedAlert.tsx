/*
 * Error notice with a fixed, translated text about reduce-only trading.
 */
import { Alert } from '../../design-system/status/Alert';
import { t } from '../../i18n/translate';

export const PositionLockedAlert = () => (
  <Alert variant="error" iconName="warning" title={t('PositionLockedAlert.reduceOnly')} />
);
