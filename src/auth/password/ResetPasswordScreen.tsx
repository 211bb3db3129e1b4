import { Button } from '../../design-system/buttons/Button';
import { KeyboardAwareScrollView } from '../../design-system/inputs/KeyboardAwareScrollView';
import { Spacer } from '../../design-system/layout/Spacer';
import { t } from '../../i18n/translate';
import { useAppRoute } from '../../navigation/routes';
import { LoginLayout } from '../LoginLayout';
import { LoginTitle } from '../LoginTitle';
import { LoginHeader } from '../layout/LoginHeader';
import { NewPasswordInput } from './NewPasswordInput';
import { SignupInput } from './SignupInput';
import { usePasswordPwned } from './usePasswordPwned';
import { useResetPassword } from './useResetPassword';
import { areRulesMet } from './validatePassword';

/** Where the link of a mail leads that resets the password. */
export function ResetPasswordScreen() {
  const { code } = useAppRoute<'PasswordReset'>().params;
  const { state, validation, setState, onSubmit } = useResetPassword(code);
  const { isPasswordCompromised, checkIfPasswordCompromised } = usePasswordPwned();
  const isValid = validation.password && areRulesMet(validation.password);

  return (
    <KeyboardAwareScrollView bounces={false}>
      <LoginHeader withEnvSwitch={false} withBackButton={false} />
      <LoginLayout>
        <LoginTitle title={t('ResetPasswordScreen.title')} />
        <NewPasswordInput
          title={t('ResetPasswordScreen.enterNewPassword')}
          value={state.password ?? ''}
          onChangeText={(text) => {
            setState('password', text);
            checkIfPasswordCompromised(text.trim());
          }}
          isPasswordCompromised={isPasswordCompromised}
          isValid={isValid}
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
        <Button
          isDisabled={!isValid || !validation.repeatedPassword || isPasswordCompromised === true}
          onPress={() => void onSubmit()}
          testID="reset-password"
        >
          {t('ResetPasswordScreen.submit')}
        </Button>
      </LoginLayout>
    </KeyboardAwareScrollView>
  );
}
