/*
 * Draws the sign-up screen and picks what to show from the step that useSignup keeps. A sign-up
 * with a password goes from "email" to "username"; one through a provider goes from "email" to
 * "oauth" and then "tfaSetup". All values live in the single form of useSignup, above the inputs,
 * so they survive when a step replaces its inputs. The submit button is the same on each form
 * step, and useSignup decides what a press does.
 */
import { StyleSheet } from 'react-native';
import { useEnvironment } from '../../config/EnvironmentContext';
import { SubmitButton } from '../../design-system/form/SubmitButton';
import { Spacer } from '../../design-system/layout/Spacer';
import { t } from '../../i18n/translate';
import { useAppRoute } from '../../navigation/routes';
import { LoginFormScreen } from '../layout/LoginFormScreen';
import { LoginHeader } from '../layout/LoginHeader';
import { TitleWithProgress } from '../layout/TitleWithProgress';
import { useCloseLoginStack } from '../layout/useCloseLoginStack';
import { useLeaveScreen } from '../layout/useLeaveScreen';
import { MAX_EMAIL_LENGTH } from '../password/ForgotPasswordScreen';
import { NewPasswordInput } from '../password/NewPasswordInput';
import { SignupInput } from '../password/SignupInput';
import { SecurityKeysProvider } from '../security-keys/SecurityKeysContext';
import { ConsentFields } from './ConsentFields';
import { LoginLink } from './LoginLink';
import { OAuthSignupButtons } from './OAuthSignupButtons';
import { SetupTfaOAuthStep } from './SetupTfaOAuthStep';
import { useSignup } from './useSignup';

export function SignupModal() {
  // The route may be opened without parameters, hence the empty object.
  const { virtualIsTest } = useAppRoute<'SignupModal'>().params ?? {};
  const environment = useEnvironment();
  // An explicit false must win over a test environment, so this uses ?? and not ||. With false on
  // the test network, the result is false.
  const isTestnet = virtualIsTest ?? environment.isTestnet;
  // Gets the raw parameter rather than isTestnet: undefined means that no other network was asked
  // for.
  const signup = useSignup(virtualIsTest);
  const { step, provider } = signup;
  const closeLoginStack = useCloseLoginStack();

  return (
    <LoginFormScreen header={<LoginHeader withBackButton={false} withLanguageSwitch />} extraScrollHeight={40}>
      {/* Otherwise the header's badge would cover the progress bar */}
      {isTestnet && <Spacer size={2.5} />}
      <TitleWithProgress
        steps={[{ percentage: signup.formProgress }]}
        onGoBack={step === 'username' ? () => signup.setStep('email') : undefined}
      />
      {step === 'email' && <OAuthSignupButtons isTestnet={isTestnet} onSelect={signup.selectOAuth} />}
      {step === 'tfaSetup' && provider ? (
        <SecurityKeysProvider>
          <SetupTfaOAuthStep provider={provider} onSuccess={closeLoginStack} />
        </SecurityKeysProvider>
      ) : (
        <Form {...signup} />
      )}
    </LoginFormScreen>
  );
}

/**
 * Two separate choices by step make three forms: "email" shows the email and the consent fields,
 * "username" shows the username and both passwords, and "oauth" shows the username and the consent
 * fields. The email and the passwords aren't asked for after a provider was chosen.
 */
function Form({ form, step, isPasswordCompromised, checkIfPasswordCompromised }: ReturnType<typeof useSignup>) {
  const { values, errors, setValue, wasSubmitted } = form;
  const { goToLogin } = useLeaveScreen();
  return (
    <>
      {step === 'email' ? (
        <SignupInput
          title={t('signup.email')}
          value={values.email}
          onChangeText={(text) => setValue('email', text.trim().toLowerCase())}
          isValid={!errors.email}
          errorMessage={t('signup.emailError')}
          wasSubmitted={wasSubmitted}
          keyboardType="email-address"
          autoComplete="email"
          maxLength={MAX_EMAIL_LENGTH}
          testID="signup-email"
        />
      ) : (
        <SignupInput
          title={t('signup.username')}
          value={values.username}
          onChangeText={(text) => setValue('username', text)}
          isValid={!errors.username}
          errorMessage={t('signup.usernameError')}
          showErrorWhenValid
          wasSubmitted={wasSubmitted}
          autoComplete="username"
          testID="signup-username"
        />
      )}
      {step === 'username' ? (
        <>
          <NewPasswordInput
            title={t('signup.password')}
            value={values.password}
            onChangeText={(text) => {
              // The field keeps the text as typed, blanks included, but the breach check gets it
              // trimmed. The schema trims the password as well, so "Twelve-char1 " must be checked
              // as "Twelve-char1".
              setValue('password', text);
              checkIfPasswordCompromised(text.trim());
            }}
            isPasswordCompromised={isPasswordCompromised}
            isValid={!errors.password && !isPasswordCompromised}
            wasSubmitted={wasSubmitted}
            testID="signup-password"
          />
          <SignupInput
            secureTextEntry
            title={t('signup.confirmPassword')}
            value={values.confirmedPassword}
            onChangeText={(text) => setValue('confirmedPassword', text)}
            isValid={!errors.confirmedPassword}
            errorMessage={t('signup.confirmPasswordError')}
            wasSubmitted={wasSubmitted}
            autoComplete="new-password"
            testID="signup-confirm-password"
          />
        </>
      ) : (
        <ConsentFields {...form} />
      )}
      <SubmitButton
        isDisabled={form.isSubmitting}
        onPress={() => void form.submit()}
        style={styles.button}
        testID="signup-continue"
      >
        {t('signup.continue')}
      </SubmitButton>
      <LoginLink goToLogin={goToLogin} />
    </>
  );
}

/**
 * Kept apart from the fields above, whichever of the three forms is shown.
 */
const styles = StyleSheet.create({ button: { marginTop: 24 } });
