/*
 * Draws the line that takes a user who already has an account to the login, through the callback
 * that the sign-up form passes in.
 */
import { StyleSheet } from 'react-native';
import { Link } from '../../design-system/text/Link';
import { Typography } from '../../design-system/text/Typography';
import { theme } from '../../design-system/theme/theme';
import { t } from '../../i18n/translate';

export const LoginLink = ({ goToLogin }: { goToLogin: () => void }) => (
  <Typography style={styles.line}>
    {t('signup.alreadyHaveAccount')}{' '}
    <Link variant="body1" onPress={goToLogin} testID="signup-login">
      {t('signup.login')}
    </Link>
  </Typography>
);

/**
 * The large bottom margin leaves empty space after the link, which is the last element of the
 * form.
 */
const styles = StyleSheet.create({ line: { marginTop: theme.space(3.5), marginBottom: 300, textAlign: 'center' } });
