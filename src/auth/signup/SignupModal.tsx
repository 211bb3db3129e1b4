import { StyleSheet } from 'react-native';
import { useEnvironment } from '../../config/EnvironmentContext';
import { Button } from '../../design-system/buttons/Button';
import { KeyboardAwareScrollView } from '../../design-system/inputs/KeyboardAwareScrollView';
import { Spacer } from '../../design-system/layout/Spacer';
import { VStack } from '../../design-system/layout/VStack';
import { t } from '../../i18n/translate';
import { useAppRoute } from '../../navigation/routes';
import { CountrySelect } from '../../verification/CountrySelect';
import { LoginHeader } from '../layout/LoginHeader';
import { LoginLayout } from '../layout/LoginLayout';
import { TitleWithProgress } from '../layout/TitleWithProgress';
import { useCloseLoginStack } from '../layout/useCloseLoginStack';
import { useLeaveScreen } from '../layout/useLeaveScreen';
import { MAX_EMAIL_LENGTH } from '../password/ForgotPasswordScreen';
import { PasswordValidationComponent } from '../password/PasswordValidationComponent';
import { SignupInput } from '../password/SignupInput';
import { SecurityKeysProvider } from '../security-keys/SecurityKeysContext';
import { RetailWarning, RussiaWarning } from './CountryWarnings';
import { LoginLink } from './LoginLink';
import { OAuthSignupButtons } from './OAuthSignupButtons';
import { SetupTfaOAuthStep } from './SetupTfaOAuthStep';
import { TermsOfServiceCheckbox } from './TermsOfServiceCheckbox';
import { useSignup } from './useSignup';

export function SignupModal() {
  const { virtualIsTest } = useAppRoute<'SignupModal'>().params ?? {};
  const environment = useEnvironment();
  const isTestnet = virtualIsTest ?? environment.isTestnet;
  const signup = useSignup(virtualIsTest);
  const { form, step, provider, formProgress, isPasswordCompromised } = signup;
  const { values, errors, setValue, wasSubmitted } = form;
  const { goToLogin } = useLeaveScreen();
  const closeLoginStack = useCloseLoginStack();
  const password = values.password.trim();

  return (
    <>
      <LoginHeader withBackButton={false} withLanguageSwitch />
      <LoginLayout contentContainerStyle={styles.screen}>
        <KeyboardAwareScrollView bottomOffset={40}>
          {/* The header's badge would lie on the progress */}
          {isTestnet && <Spacer size={2.5} />}
          <TitleWithProgress
            steps={[{ percentage: formProgress }]}
            onGoBack={step === 'username' ? () => signup.setStep('email') : undefined}
          />
          {step === 'tfaSetup' && provider ? (
            <SecurityKeysProvider>
              <SetupTfaOAuthStep provider={provider} onSuccess={closeLoginStack} />
            </SecurityKeysProvider>
          ) : (
            <>
              {step === 'email' && (
                <>
                  <OAuthSignupButtons isTestnet={isTestnet} onSelect={signup.selectOAuth} />
                  <SignupInput
                    title={t('signup.email')}
                    value={values.email}
                    onChangeText={(text) => setValue('email', text.trim().toLowerCase())}
                    isValid={!errors.email}
                    errorMessage={t('signup.emailError')}
                    wasSubmitted={wasSubmitted}
                    keyboardType="email-address"
                    textContentType="emailAddress"
                    maxLength={MAX_EMAIL_LENGTH}
                    testID="signup-email"
                  />
                </>
              )}
              {step !== 'email' && (
                <SignupInput
                  title={t('signup.username')}
                  value={values.username}
                  onChangeText={(text) => setValue('username', text)}
                  isValid={!errors.username}
                  errorMessage={t('signup.usernameError')}
                  showErrorWhenValid
                  wasSubmitted={wasSubmitted}
                  textContentType="username"
                  testID="signup-username"
                />
              )}
              {step === 'username' ? (
                <>
                  <SignupInput
                    isHidden
                    title={t('signup.password')}
                    value={values.password}
                    onChangeText={(text) => {
                      setValue('password', text);
                      signup.checkIfPasswordCompromised(text.trim());
                    }}
                    isValid={!errors.password && !isPasswordCompromised}
                    errorMessage={password && isPasswordCompromised ? t('common.passwordCompromised') : undefined}
                    showErrorWhenValid
                    HintComponent={
                      password && !isPasswordCompromised && <PasswordValidationComponent password={password} />
                    }
                    wasSubmitted={wasSubmitted}
                    textContentType="password"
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
                    textContentType="newPassword"
                    testID="signup-confirm-password"
                  />
                </>
              ) : (
                <VStack space={2.5} style={styles.consent}>
                  <CountrySelect
                    value={values.country.code ? values.country : undefined}
                    onSelect={(country) => setValue('country', country)}
                    isInvalid={Boolean(errors.country)}
                  />
                  <RussiaWarning countryCode={values.country.code} />
                  <RetailWarning countryCode={values.country.code} />
                  <TermsOfServiceCheckbox
                    value={values.isAcceptTermsAndPolicy}
                    onChange={(isAccepted) => setValue('isAcceptTermsAndPolicy', isAccepted)}
                    errorMessage={errors.isAcceptTermsAndPolicy?.message}
                  />
                </VStack>
              )}
              <Button onPress={() => void form.submit()} style={styles.button} testID="signup-continue">
                {t('signup.continue')}
              </Button>
              <LoginLink goToLogin={goToLogin} />
            </>
          )}
        </KeyboardAwareScrollView>
      </LoginLayout>
    </>
  );
}

const styles = StyleSheet.create({ screen: { flex: 1 }, consent: { marginTop: 20 }, button: { marginTop: 24 } });
