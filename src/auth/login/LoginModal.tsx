import { useEffect, useRef, useState } from 'react';
import { StyleSheet } from 'react-native';
import { useEnvironment } from '../../config/EnvironmentContext';
import { Button } from '../../design-system/buttons/Button';
import { Input } from '../../design-system/inputs/Input';
import { KeyboardAwareScrollView } from '../../design-system/inputs/KeyboardAwareScrollView';
import { Spacer } from '../../design-system/layout/Spacer';
import { VStack } from '../../design-system/layout/VStack';
import { useSafeAsyncCallback } from '../../design-system/press/useSafeAsyncCallback';
import { t } from '../../i18n/translate';
import { Modals, useAppNavigation, useAppRoute } from '../../navigation/routes';
import { useLocalAuthState } from '../../session/LocalAuthStateContext';
import { useToast } from '../../store/toasts/useToast';
import { LoginLayout } from '../LoginLayout';
import { LoginHeader } from '../layout/LoginHeader';
import { PasswordInput } from '../layout/PasswordInput';
import { TitleWithProgress } from '../layout/TitleWithProgress';
import { isPasskeyError } from '../passkeys/getPasskeyAuthorizationData';
import type { TfaMethod } from '../types';
import { useReportNetworkFailure } from '../useReportNetworkFailure';
import { ButtonsSection } from './ButtonsSection';
import { LoginLinks } from './LoginLinks';
import { OrLoginWithDivider } from './OrLoginWithDivider';
import { TfaSection } from './TfaSection';
import { unreadLoginText } from './unreadLoginText';
import { useLogin } from './useLogin';
import { useLoginTarget } from './useLoginTarget';

export function LoginModal() {
  const navigation = useAppNavigation();
  const { params } = useAppRoute<'LoginModal'>();
  const { client, connect, enterApp, closeLoginStack, virtualIsTest, isTestnet } = useLoginTarget();
  const { environment } = useEnvironment();
  const { loginByPassword } = useLogin(client);
  const { setIsLoggingIn, setIsAuthenticated } = useLocalAuthState();
  const { showToast } = useToast();
  const reportNetworkFailure = useReportNetworkFailure();

  const [form, setForm] = useState({ email: '', password: '', tfa: '' });
  const [isTfaEnabled, setIsTfaEnabled] = useState(false);
  const [tfaMethod, setTfaMethod] = useState<TfaMethod>('passkey');
  /** False once the exchange has refused what the form holds. */
  const [isWorthTrying, setIsWorthTrying] = useState(true);

  const change = (changes: Partial<typeof form>) => {
    setForm((form) => ({ ...form, ...changes }));
    setIsWorthTrying(true);
  };

  // biome-ignore lint/correctness/useExhaustiveDependencies: another exchange may know what this one refused
  useEffect(() => setIsWorthTrying(true), [environment, virtualIsTest]);

  const toldParams = useRef<typeof params>(undefined);
  useEffect(() => {
    if (!params?.expiredEmail || toldParams.current === params) return;
    toldParams.current = params;
    const { expiredEmail } = params;
    showToast({ variant: 'error', bottomText: t('loginModal.sessionExpired') });
    setForm((form) => ({ ...form, email: expiredEmail }));
    setIsWorthTrying(true);
  }, [params, showToast]);

  const [logIn, isSubmitting] = useSafeAsyncCallback(async () => {
    setIsLoggingIn(true);
    await connect();
    const result = await loginByPassword({ ...form, tfaMethod: isTfaEnabled ? tfaMethod : null });
    if (result.success) {
      // Who has just typed the password needs no PIN
      setIsAuthenticated(true);
      await enterApp();
    } else if (!reportNetworkFailure(result.error)) {
      const unread = unreadLoginText(result.error);
      // Whoever cancelled the passkey prompt may have typed everything right
      if (!unread && !isPasskeyError(result.error)) setIsWorthTrying(false);
      showToast({ variant: 'error', bottomText: unread ?? t('loginModal.notification.loginFailure') });
    }
    setIsLoggingIn(false);
  });

  return (
    <>
      <LoginHeader withBackButton={false} withLanguageSwitch />
      <LoginLayout contentContainerStyle={styles.screen}>
        <KeyboardAwareScrollView>
          <VStack space={3}>
            <TitleWithProgress variant="login" />
            <ButtonsSection
              onApiKeysLogin={() => navigation.navigate(Modals.LoginByAPI, { virtualIsTest })}
              onGoBack={closeLoginStack}
              isTestnet={isTestnet}
            />
            <OrLoginWithDivider />
            <VStack space={2}>
              <Input
                label={t('loginModal.formLabel.email')}
                value={form.email}
                onChangeText={(email) => change({ email })}
                keyboardType="email-address"
                autoCapitalize="none"
                autoCorrect={false}
                autoComplete="username"
                testID="LoginModal.input.email"
              />
              <PasswordInput
                label={t('loginModal.password')}
                value={form.password}
                onChangeText={(password) => change({ password })}
                autoComplete="current-password"
                testID="LoginModal.input.password"
              />
              <TfaSection
                tfaMethod={tfaMethod}
                onTfaMethodChange={setTfaMethod}
                tfaCode={form.tfa}
                changeTfaCode={(tfa) => change({ tfa })}
                isTfaEnabled={isTfaEnabled}
                onIsTfaEnabledChange={() => setIsTfaEnabled((isEnabled) => !isEnabled)}
              />
            </VStack>
            <Button
              isDisabled={isSubmitting || !form.email || !form.password || !isWorthTrying}
              onPress={() => void logIn()}
              testID="LoginModal.button.logIn"
            >
              {t('loginModal.button.login')}
            </Button>
            <LoginLinks />
          </VStack>
          <Spacer size={62.5} />
        </KeyboardAwareScrollView>
      </LoginLayout>
    </>
  );
}

const styles = StyleSheet.create({ screen: { flex: 1 } });
