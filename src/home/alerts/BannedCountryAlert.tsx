/*
 * Error notice with a translated title; the caller's message is shown as it is.
 */
import { Alert } from '../../design-system/status/Alert';
import { t } from '../../i18n/translate';

export const BannedCountryAlert = ({ message }: { message: string }) => (
  <Alert variant="error" iconName="warning" title={t('BannedCountryAlert.title')} description={message} />
);
