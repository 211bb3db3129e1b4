/*
 * Lets a user choose a new password with the code from a reset link. useResetPassword holds both
 * entries, their validation and the submission, while usePasswordPwned separately tracks whether
 * the password has leaked. The two meet at the submit button, which needs a valid form and no
 * known leak.
 */
import { SubmitButton } from '../../design-system/form/SubmitButton';
import { Spacer } from '../../design-system/layout/Spacer';
import { t } from '../../i18n/translate';
import { useAppRoute } from '../../navigation/routes';
import { LoginTitle } from '../LoginTitle';
import { LoginFormScreen } from '../layout/LoginFormScreen';
import { LoginHeader } from '../layout/LoginHeader';
import { NewPasswordInput } from './NewPasswordInput';
import { SignupInput } from './SignupInput';
import { usePasswordPwned } from './usePasswordPwned';
import { useResetPassword } from './useResetPassword';

/** The target of the link in e-mails that reset the password. */
export function ResetPasswordScreen() {
  const { code } = useAppRoute<'PasswordReset'>().params;
  const { state, validation, isValid, setState, onSubmit } = useResetPassword(code);
  // Null means that there is no verdict yet. Only true disables the button, so a slow or failed
  // check doesn't block it.
  const { isPasswordCompromised, checkIfPasswordCompromised } = usePasswordPwned();

  return (
    <LoginFormScreen header={<LoginHeader withEnvSwitch={false} withBackButton={false} />}>
      <LoginTitle title={t('ResetPasswordScreen.title')} />
      <NewPasswordInput
        title={t('ResetPasswordScreen.enterNewPassword')}
        value={state.password}
        onChangeText={(text) => {
          // The state keeps the text as typed, spaces included, so that the field shows exactly
          // what the user entered.
          setState('password', text);
          // Looked up without outer spaces, the same form that NewPasswordInput judges. Otherwise
          // a leaked password with a space after it would have a different hash and go unnoticed.
          checkIfPasswordCompromised(text.trim());
        }}
        isPasswordCompromised={isPasswordCompromised}
        isValid={validation.password}
        testID="new-password"
      />
      <Spacer size={1} />
      <SignupInput
        secureTextEntry
        title={t('ResetPasswordScreen.confirmNewPassword')}
        value={state.repeatedPassword}
        onChangeText={(text) => setState('repeatedPassword', text)}
        textContentType="password"
        autoComplete="new-password"
        isValid={validation.repeatedPassword}
        errorMessage={t('ResetPasswordScreen.confirmPasswordError')}
        testID="repeated-password"
      />
      <Spacer size={3} />
      <SubmitButton isDisabled={!isValid || isPasswordCompromised === true} onPress={onSubmit} testID="reset-password">
        {t('ResetPasswordScreen.submit')}
      </SubmitButton>
    </LoginFormScreen>
  );
}
