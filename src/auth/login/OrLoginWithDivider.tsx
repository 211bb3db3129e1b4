/*
 * Separates the login buttons from the form below them with a translated caption set inside a
 * horizontal line.
 */
import { HorizontalDivider } from '../../design-system/layout/HorizontalDivider';
import { Typography } from '../../design-system/text/Typography';
import { theme } from '../../design-system/theme/theme';
import { t } from '../../i18n/translate';

export const OrLoginWithDivider = () => (
  <HorizontalDivider>
    <Typography variant="body3" color={theme.color.lightGray[200]}>
      {t('loginModal.horizontalDividerWithText.orLogInWith')}
    </Typography>
  </HorizontalDivider>
);
