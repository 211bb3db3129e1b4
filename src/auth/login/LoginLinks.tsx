/*
 * Offers the ways out of the login form for users without an account or without their password.
 * The sign-up link passes on the virtualIsTest value of the current route, while the password link
 * navigates without params.
 */
import { HStack } from '../../design-system/layout/HStack';
import { VStack } from '../../design-system/layout/VStack';
import { Link } from '../../design-system/text/Link';
import { Typography } from '../../design-system/text/Typography';
import { theme } from '../../design-system/theme/theme';
import { t } from '../../i18n/translate';
import { Modals, useAppNavigation, useAppRoute } from '../../navigation/routes';

export function LoginLinks() {
  const navigation = useAppNavigation();
  // The route may have been opened without params, and virtualIsTest is then undefined in the
  // navigation to the sign-up.
  const { virtualIsTest } = useAppRoute<'LoginModal'>().params ?? {};
  return (
    <VStack space={2} alignItems="center">
      <HStack space={0.5} justifyContent="center" style={{ flexWrap: 'wrap' }}>
        <Typography color={theme.color.lightGray[80]}>{t('loginModal.signUpQuestion')}</Typography>
        <Link
          variant="body1"
          testID="login-sign-up"
          onPress={() => navigation.navigate(Modals.Signup, { virtualIsTest })}
        >
          {t('loginModal.signUpLink')}
        </Link>
      </HStack>
      <Link variant="body1" testID="login-forgot-password" onPress={() => navigation.navigate(Modals.ForgotPassword)}>
        {t('loginModal.forgotPasswordLink')}
      </Link>
    </VStack>
  );
}
