/*
 * Logs the user in with an API key typed or pasted into two fields, and offers the QR scanner
 * where the camera can scan. The login target supplies the client, the connection steps and the
 * domain named in the instructions. Submitting runs connect, login and entering the app in that
 * order, with a shared flag marking the login as in progress.
 */
import { z } from 'zod';
import { Button } from '../../design-system/buttons/Button';
import { SubmitButton } from '../../design-system/form/SubmitButton';
import { useZodForm } from '../../design-system/form/useZodForm';
import { Input, type InputProps } from '../../design-system/inputs/Input';
import { InputAccessoryView } from '../../design-system/inputs/InputAccessoryView';
import { InputElementPaste } from '../../design-system/inputs/InputElementPaste';
import { Spacer } from '../../design-system/layout/Spacer';
import { VStack } from '../../design-system/layout/VStack';
import { useSafeAsyncCallback } from '../../design-system/press/useSafeAsyncCallback';
import { t } from '../../i18n/translate';
import { Modals, useAppNavigation } from '../../navigation/routes';
import { camera } from '../../platform/camera/camera';
import { LoginTitle } from '../LoginTitle';
import { LoginFormScreen } from '../layout/LoginFormScreen';
import { LoginHeader } from '../layout/LoginHeader';
import { LoginByAPIInstructions } from './LoginByAPIInstructions';
import { useLogin } from './useLogin';
import { useLoginTarget } from './useLoginTarget';

/**
 * Asks for at least one character in each field, which is what enables the submit button. Whether
 * the pair is valid shows only when the login is tried.
 */
const getSchema = () => z.object({ accessKey: z.string().min(1), accessSecret: z.string().min(1) });

export function LoginByAPI() {
  const navigation = useAppNavigation();
  // The login must use the client of this target, since connect and enterApp belong to the same
  // target.
  const { client, connect, setIsLoggingIn, enterApp, virtualIsTest, domain } = useLoginTarget();
  const { loginByApiKey } = useLogin(client);
  const { values, setValue, isValid, handleSubmit } = useZodForm(getSchema, {
    defaultValues: { accessKey: '', accessSecret: '' },
  });

  // Each step waits for the one before it, so a rejected connect means that the key is not sent,
  // and a rejected login that the app is not entered.
  const [logIn, isSubmitting] = useSafeAsyncCallback(async (apiKey: typeof values) => {
    // Set before the first await, so that it covers the connecting too. Only a failure resets it
    // here; after a success it is left on.
    setIsLoggingIn(true);
    try {
      await connect();
      await loginByApiKey(apiKey);
      await enterApp();
    } catch {
      // The user has seen an error message
      setIsLoggingIn(false);
    }
  });

  // The network cannot be switched on this screen. The QR screen receives the same virtualIsTest,
  // so that the choice carries over.
  return (
    <LoginFormScreen header={<LoginHeader withEnvSwitch={false} />} extraScrollHeight={100}>
      <LoginTitle title={t('loginByAPI.title')} />
      <VStack space={3}>
        <LoginByAPIInstructions domain={domain} />
        <KeyField
          id="loginByAPI.clientId"
          label={t('loginByAPI.formLabel.clientID')}
          value={values.accessKey}
          onChangeText={(text) => setValue('accessKey', text)}
        />
        <KeyField
          id="loginByAPI.clientSecret"
          label={t('loginByAPI.formLabel.clientSecret')}
          value={values.accessSecret}
          onChangeText={(text) => setValue('accessSecret', text)}
          secureTextEntry
        />
        <SubmitButton isDisabled={isSubmitting || !isValid} onPress={handleSubmit(logIn)} testID="loginByAPI.logIn">
          {t('loginByAPI.button.login')}
        </SubmitButton>
        {camera.canScan && (
          <Button
            variant="secondary"
            icon="qrCode"
            onPress={() => navigation.navigate(Modals.LoginByQR, { virtualIsTest })}
            testID="loginByAPI.scan"
          >
            {t('loginByAPI.button.loginByQR')}
          </Button>
        )}
      </VStack>
      <Spacer size={62.5} />
    </LoginFormScreen>
  );
}

/**
 * The id and onChangeText are required here, because the accessory bar and the paste button depend
 * on them.
 */
type KeyFieldProps = Pick<InputProps, 'label' | 'value' | 'secureTextEntry'> & {
  id: string;
  onChangeText: (text: string) => void;
};

/**
 * The id ties the input to its accessory bar, so it must differ between the fields. It also serves
 * as the test id, and the paste button adds a suffix, as in loginByAPI.clientId.paste. Pasting
 * calls the same onChangeText as typing and so replaces the whole value.
 */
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
