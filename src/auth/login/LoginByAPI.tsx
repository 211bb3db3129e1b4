import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { Button } from '../../design-system/buttons/Button';
import { Input, type InputProps } from '../../design-system/inputs/Input';
import { InputAccessoryView } from '../../design-system/inputs/InputAccessoryView';
import { InputElementPaste } from '../../design-system/inputs/InputElementPaste';
import { KeyboardAwareScrollView } from '../../design-system/inputs/KeyboardAwareScrollView';
import { Spacer } from '../../design-system/layout/Spacer';
import { VStack } from '../../design-system/layout/VStack';
import { useSafeAsyncCallback } from '../../design-system/press/useSafeAsyncCallback';
import { t } from '../../i18n/translate';
import { Modals, useAppNavigation } from '../../navigation/routes';
import { useLocalAuthState } from '../../session/LocalAuthStateContext';
import { LoginLayout } from '../LoginLayout';
import { LoginTitle } from '../LoginTitle';
import { LoginHeader } from '../layout/LoginHeader';
import { LoginByAPIInstructions } from './LoginByAPIInstructions';
import { useLogin } from './useLogin';
import { useLoginTarget } from './useLoginTarget';

export function LoginByAPI() {
  const navigation = useAppNavigation();
  const { client, connect, enterApp, virtualIsTest, domain } = useLoginTarget();
  const { loginByApiKey } = useLogin(client);
  const { setIsLoggingIn } = useLocalAuthState();
  const [clientId, setClientId] = useState('');
  const [clientSecret, setClientSecret] = useState('');

  const [logIn, isSubmitting] = useSafeAsyncCallback(async () => {
    setIsLoggingIn(true);
    try {
      await connect();
      await loginByApiKey({ accessKey: clientId, accessSecret: clientSecret });
      await enterApp();
    } catch {
      // The user has been told why
      setIsLoggingIn(false);
    }
  });

  return (
    <>
      <LoginHeader withEnvSwitch={false} />
      <LoginLayout contentContainerStyle={styles.screen}>
        <KeyboardAwareScrollView bottomOffset={100}>
          <LoginTitle title={t('loginByAPI.title')} />
          <VStack space={3}>
            <LoginByAPIInstructions domain={domain} />
            <KeyField
              id="loginByAPI.clientId"
              label={t('loginByAPI.formLabel.clientID')}
              value={clientId}
              onChangeText={setClientId}
            />
            <KeyField
              id="loginByAPI.clientSecret"
              label={t('loginByAPI.formLabel.clientSecret')}
              value={clientSecret}
              onChangeText={setClientSecret}
              secureTextEntry
            />
            <Button
              isDisabled={isSubmitting || !clientId || !clientSecret}
              onPress={() => void logIn()}
              testID="loginByAPI.logIn"
            >
              {t('loginByAPI.button.login')}
            </Button>
            <Button
              variant="secondary"
              icon="qrCode"
              onPress={() => navigation.navigate(Modals.LoginByQR, { virtualIsTest })}
              testID="loginByAPI.scan"
            >
              {t('loginByAPI.button.loginByQR')}
            </Button>
          </VStack>
          <Spacer size={62.5} />
        </KeyboardAwareScrollView>
      </LoginLayout>
    </>
  );
}

type KeyFieldProps = Pick<InputProps, 'label' | 'value' | 'secureTextEntry'> & {
  id: string;
  onChangeText: (text: string) => void;
};

function KeyField({ id, onChangeText, ...props }: KeyFieldProps) {
  return (
    <VStack>
      <Input
        {...props}
        onChangeText={onChangeText}
        autoCapitalize="none"
        autoCorrect={false}
        autoComplete="off"
        testID={id}
        inputAccessoryViewID={id}
        rightElement={<InputElementPaste noPadding onPaste={onChangeText} testID={`${id}.paste`} />}
      />
      <InputAccessoryView id={id} infoText={props.label} actionText="Done" />
    </VStack>
  );
}

const styles = StyleSheet.create({ screen: { flex: 1 } });
