import type { SecondaryEmailStatusRecord } from '../../../api-client/types/records';
import { t } from '../../../i18n/translate';

/** Tells which confirmation links are still open. Undefined if there are none. */
export function getInfoMessage(status: SecondaryEmailStatusRecord | null | undefined): string | undefined {
  if (!status) return undefined;
  const { secondary_email, primary_email_confirmed, secondary_email_confirmed } = status;
  if (primary_email_confirmed && secondary_email_confirmed) return undefined;
  if (secondary_email) {
    const values = { secondary_email };
    if (secondary_email_confirmed) {
      return t('SecondaryEmailConfirmation.settingConfirmationSentToPrimaryEmail', values);
    }
    return primary_email_confirmed
      ? t('SecondaryEmailConfirmation.settingConfirmationSentToSecondaryEmail', values)
      : t('SecondaryEmailConfirmation.settingConfirmationSentToPrimaryAndSecondaryEmails', values);
  }
  if (secondary_email_confirmed) return t('SecondaryEmailConfirmation.removingConfirmationSentToPrimaryEmail');
  return primary_email_confirmed
    ? t('SecondaryEmailConfirmation.removingConfirmationSentToSecondaryEmail')
    : t('SecondaryEmailConfirmation.removingConfirmationSentToPrimaryAndSecondaryEmails');
}
