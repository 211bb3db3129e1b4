import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { errorReason, isZolvantError } from '../../api-client/connection/apiErrors.ts';
import { useZolvantClient } from '../../api-client/react/ZolvantClientContext';
import { Button } from '../../design-system/buttons/Button';
import { Input } from '../../design-system/inputs/Input';
import { KeyboardAwareScrollView } from '../../design-system/inputs/KeyboardAwareScrollView';
import { VStack } from '../../design-system/layout/VStack';
import { Typography } from '../../design-system/text/Typography';
import { theme } from '../../design-system/theme/theme';
import { t } from '../../i18n/translate';
import { useActions } from '../../session/actions/ActionsContext';
import { useToast } from '../../store/toasts/useToast';
import { LoginLayout } from '../LoginLayout';
import { LoginTitle } from '../LoginTitle';
import { LoginHeader } from '../layout/LoginHeader';
import { useLeaveScreen } from '../layout/useLeaveScreen';

export const MAX_EMAIL_LENGTH = 100;

/** The exchange keeps addresses in small letters. */
const EMAIL = /^[a-z0-9\-+/_.*#]+@([a-z0-9-]+\.)+[a-z-]{2,}$/;

export function ForgotPasswordScreen() {
  const client = useZolvantClient();
  const { showToast } = useToast();
  const { act } = useActions();
  const { goBack } = useLeaveScreen();
  const [email, setEmail] = useState('');
  const [wasLeft, setWasLeft] = useState(false);
  const isValid = EMAIL.test(email);
  const isInvalid = !isValid && wasLeft;

  const askForReset = async () => {
    const { status } = await act({
      key: 'askForPasswordReset',
      request: client.askForPasswordReset,
      params: { email },
      explainRefusal: (error) => {
        const reason = isZolvantError(error) && errorReason(error);
        if (reason === 'invalid format') return t('loginScreen.loginForm.error.invalidEmail');
        if (reason === 'too long') return t('commonScreen.email.tooLong', { maxLength: MAX_EMAIL_LENGTH });
      },
    });
    if (status !== 'done') return;
    goBack();
    showToast({ variant: 'system', bottomText: t('loginScreen.forgotPassword.sentAnEmailToResetPassword') });
  };

  return (
    <>
      <LoginHeader withEnvSwitch={false} />
      <LoginLayout contentContainerStyle={styles.screen}>
        <KeyboardAwareScrollView>
          <LoginTitle title={t('forgotPassword.title')} />
          <VStack space={2}>
            <VStack space={1}>
              <Input
                label={t('forgotPassword.formLabel.email')}
                value={email}
                onChangeText={setEmail}
                onBlur={() => setWasLeft(true)}
                isInvalid={isInvalid}
                keyboardType="email-address"
                autoComplete="email"
                autoCapitalize="none"
                autoCorrect={false}
                testID="forgot-password-email"
              />
              {isInvalid && (
                <Typography variant="body3" color={theme.color.error[200]}>
                  {t('forgotPassword.emailError')}
                </Typography>
              )}
            </VStack>
            <Button isDisabled={!isValid} onPress={() => void askForReset()} testID="forgot-password-send">
              {t('forgotPassword.button.resetPassword')}
            </Button>
          </VStack>
        </KeyboardAwareScrollView>
      </LoginLayout>
    </>
  );
}

const styles = StyleSheet.create({ screen: { flex: 1 } });
