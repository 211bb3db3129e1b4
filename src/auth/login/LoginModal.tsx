/*
 * Logs in with email, password and an optional second factor, and leads to the other ways of
 * logging in. The form values live in useZodForm, while the second factor's switch and method are
 * separate state, joined with the values only on submission. A submission unlocks the app,
 * connects and logs in; success enters the app, and failure locks it again and picks a message. A
 * refusal of the input also blocks the button until a value, the environment or virtualIsTest
 * changes.
 */
import { useEffect, useRef, useState } from 'react';
import { z } from 'zod';
import { useEnvironment } from '../../config/EnvironmentContext';
import { SubmitButton } from '../../design-system/form/SubmitButton';
import { useZodForm } from '../../design-system/form/useZodForm';
import { Input } from '../../design-system/inputs/Input';
import { Spacer } from '../../design-system/layout/Spacer';
import { VStack } from '../../design-system/layout/VStack';
import { useSafeAsyncCallback } from '../../design-system/press/useSafeAsyncCallback';
import { t } from '../../i18n/translate';
import { Modals, useAppNavigation, useAppRoute } from '../../navigation/routes';
import { useToast } from '../../store/toasts/useToast';
import { LoginFormScreen } from '../layout/LoginFormScreen';
import { LoginHeader } from '../layout/LoginHeader';
import { PasswordInput } from '../layout/PasswordInput';
import { TitleWithProgress } from '../layout/TitleWithProgress';
import { isPasskeyError } from '../passkeys/getPasskeyAuthorizationData';
import type { TfaMethod } from '../types';
import { useReportNetworkFailure } from '../useReportNetworkFailure';
import { ButtonsSection } from './ButtonsSection';
import { getUncheckedLoginError } from './getUncheckedLoginError';
import { LoginLinks } from './LoginLinks';
import { OrLoginWithDivider } from './OrLoginWithDivider';
import { TfaSection } from './TfaSection';
import { useLogin } from './useLogin';
import { useLoginTarget } from './useLoginTarget';
import { useUnlockByLogin } from './useUnlockByLogin';

/**
 * The code may be empty, because logins without a second factor or with a passkey have none. Email
 * and password need at least one character for the button to be enabled.
 */
const getSchema = () => z.object({ email: z.string().min(1), password: z.string().min(1), tfa: z.string() });

export function LoginModal() {
  const navigation = useAppNavigation();
  const { params } = useAppRoute<'LoginModal'>();
  const { client, connect, setIsLoggingIn, enterApp, closeLoginStack, virtualIsTest, isTestnet } = useLoginTarget();
  const { environment } = useEnvironment();
  const { loginByPassword } = useLogin(client);
  const unlock = useUnlockByLogin();
  const { showToast } = useToast();
  const reportNetworkFailure = useReportNetworkFailure();

  const { values, setValue, isValid, handleSubmit } = useZodForm(getSchema, {
    defaultValues: { email: '', password: '', tfa: '' },
  });
  const { email, password, tfa } = values;
  // The switch and the method are kept apart, so turning the second factor off and on again
  // restores the method chosen before.
  const [isTfaEnabled, setIsTfaEnabled] = useState(false);
  const [tfaMethod, setTfaMethod] = useState<TfaMethod>('passkey');
  /** False once the exchange has refused the current input. */
  const [canSubmit, setCanSubmit] = useState(true);

  // biome-ignore lint/correctness/useExhaustiveDependencies: another exchange may know what this one refused
  useEffect(() => setCanSubmit(true), [email, password, tfa, environment, virtualIsTest]);

  // Remembers the params object already dealt with, compared by identity. If the effect reruns
  // because showToast or setValue changed, it neither repeats the toast nor overwrites an email
  // typed since. A new params object is handled again, even with the same email.
  const handledParams = useRef<typeof params>(undefined);
  useEffect(() => {
    if (!params?.expiredEmail || handledParams.current === params) return;
    handledParams.current = params;
    showToast({ variant: 'error', bottomText: t('loginModal.sessionExpired') });
    setValue('email', params.expiredEmail);
  }, [params, showToast, setValue]);

  const [logIn, isSubmitting] = useSafeAsyncCallback(async (typed: typeof values) => {
    setIsLoggingIn(true);
    // Unlocking comes before the connection and the login; the returned function reverts it when
    // the login is refused.
    const lockAgain = unlock();
    await connect();
    // With the switch off the method is null, even if a code typed earlier is still among the
    // values. The method, not the presence of a code, tells loginByPassword whether to use a
    // second factor.
    const result = await loginByPassword({ ...typed, tfaMethod: isTfaEnabled ? tfaMethod : null });
    if (result.success) {
      await enterApp();
    } else {
      lockAgain();
      // A truthy result means the failure was reported there, so no second toast appears and the
      // button stays usable with the same input.
      if (!reportNetworkFailure(result.error)) {
        // Set if the exchange refused without judging the credentials. Its text then replaces the
        // general failure message, and the same input may be submitted again.
        const unread = getUncheckedLoginError(result.error);
        // After a cancelled passkey prompt, the input may still be right
        if (!unread && !isPasskeyError(result.error)) setCanSubmit(false);
        showToast({ variant: 'error', bottomText: unread ?? t('loginModal.notification.loginFailure') });
      }
    }
    setIsLoggingIn(false);
  });

  return (
    <LoginFormScreen header={<LoginHeader withBackButton={false} withLanguageSwitch />}>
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
            value={email}
            onChangeText={(text) => setValue('email', text)}
            keyboardType="email-address"
            autoCapitalize="none"
            autoCorrect={false}
            autoComplete="username"
            testID="LoginModal.input.email"
          />
          <PasswordInput
            label={t('loginModal.password')}
            value={password}
            onChangeText={(text) => setValue('password', text)}
            autoComplete="current-password"
            testID="LoginModal.input.password"
          />
          <TfaSection
            tfaMethod={tfaMethod}
            onTfaMethodChange={setTfaMethod}
            tfaCode={tfa}
            changeTfaCode={(text) => setValue('tfa', text)}
            isTfaEnabled={isTfaEnabled}
            onIsTfaEnabledChange={() => setIsTfaEnabled((isEnabled) => !isEnabled)}
          />
        </VStack>
        <SubmitButton
          isDisabled={isSubmitting || !isValid || !canSubmit}
          onPress={handleSubmit(logIn)}
          testID="LoginModal.button.logIn"
        >
          {t('loginModal.button.login')}
        </SubmitButton>
        <LoginLinks />
      </VStack>
      <Spacer size={62.5} />
    </LoginFormScreen>
  );
}
