/*
 * Asks the exchange to e-mail a link for resetting a password. The form checks the address against
 * a pattern and enables the button only while it is valid; askForReset then sends it through act.
 * On success the screen closes and a toast confirms the request, otherwise the user stays on the
 * form.
 */
import { z } from 'zod';
import { errorReason, isZolvantError } from '../../api-client/connection/apiErrors';
import { useZolvantClient } from '../../api-client/react/ZolvantClientContext';
import { FormInput } from '../../design-system/form/FormInput';
import { SubmitButton } from '../../design-system/form/SubmitButton';
import { useZodForm } from '../../design-system/form/useZodForm';
import { VStack } from '../../design-system/layout/VStack';
import { t } from '../../i18n/translate';
import { useActions } from '../../session/actions/ActionsContext';
import { useToast } from '../../store/toasts/useToast';
import { LoginTitle } from '../LoginTitle';
import { LoginFormScreen } from '../layout/LoginFormScreen';
import { LoginHeader } from '../layout/LoginHeader';
import { useLeaveScreen } from '../layout/useLeaveScreen';

/**
 * Fills in the message about an address that is too long. The form's own check covers just the
 * pattern, so the verdict on length comes from the exchange.
 */
export const MAX_EMAIL_LENGTH = 100;

/** Lower case only, as the exchange stores addresses. */
const EMAIL = /^[a-z0-9\-+/_.*#]+@([a-z0-9-]+\.)+[a-z-]{2,}$/;

/**
 * A function, so that t runs when the schema is requested and not when the module loads. The
 * pattern wants at least one dot after the @ sign. Nothing is trimmed beforehand, so a trailing
 * space makes the address invalid.
 */
const getSchema = () => z.object({ email: z.string().regex(EMAIL, t('forgotPassword.emailError')) });

export function ForgotPasswordScreen() {
  const client = useZolvantClient();
  const { showToast } = useToast();
  const { act } = useActions();
  const { goBack } = useLeaveScreen();
  const { field, isValid, handleSubmit } = useZodForm(getSchema, { defaultValues: { email: '' }, mode: 'onTouched' });

  const askForReset = async ({ email }: { email: string }) => {
    const { status } = await act({
      key: 'askForPasswordReset',
      request: client.askForPasswordReset,
      params: { email },
      // Gives undefined for a reason that has no text here. With an error that isn't a Zolvant
      // error, reason is false and matches neither case.
      explainRefusal: (error) => {
        const reason = isZolvantError(error) && errorReason(error);
        if (reason === 'invalid format') return t('loginScreen.loginForm.error.invalidEmail');
        if (reason === 'too long') return t('commonScreen.email.tooLong', { maxLength: MAX_EMAIL_LENGTH });
      },
    });
    // With any other status the form stays open, so the user can correct the address or try again.
    if (status !== 'done') return;
    goBack();
    showToast({ variant: 'system', bottomText: t('loginScreen.forgotPassword.sentAnEmailToResetPassword') });
  };

  return (
    <LoginFormScreen header={<LoginHeader withEnvSwitch={false} />}>
      <LoginTitle title={t('forgotPassword.title')} />
      <VStack space={2}>
        <FormInput
          {...field('email')}
          label={t('forgotPassword.formLabel.email')}
          keyboardType="email-address"
          autoComplete="email"
          autoCapitalize="none"
          autoCorrect={false}
          testID="forgot-password-email"
        />
        <SubmitButton isDisabled={!isValid} onPress={handleSubmit(askForReset)} testID="forgot-password-send">
          {t('forgotPassword.button.resetPassword')}
        </SubmitButton>
      </VStack>
    </LoginFormScreen>
  );
}
