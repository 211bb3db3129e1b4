/*
 * Warns that answers are missing and links to the verification page. It checks nothing itself, so
 * the parent decides when it appears.
 */
import { Alert } from '../../design-system/status/Alert';
import { Link } from '../../design-system/text/Link';
import { Typography } from '../../design-system/text/Typography';
import { t } from '../../i18n/translate';
import { Screens, useAppNavigation } from '../../navigation/routes';

export function VerificationMissingDataAlert() {
  const navigation = useAppNavigation();
  // Built as an element because the sentence starts with a link, which a plain translated string
  // couldn't hold.
  const description = (
    <Typography variant="body3">
      <Link variant="body3" onPress={() => navigation.navigate(Screens.Verification)} testID="visit-verification">
        {t('VerificationMissingDataAlert.checkVerification')}
      </Link>{' '}
      {t('VerificationMissingDataAlert.forMoreInfo')}
    </Typography>
  );
  return (
    <Alert
      variant="warning"
      iconName="warning"
      title={t('VerificationMissingDataAlert.missingData')}
      DescriptionComponent={description}
    />
  );
}
