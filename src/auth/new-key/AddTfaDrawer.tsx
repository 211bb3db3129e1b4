import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { Image, StyleSheet } from 'react-native';
import { describeError } from '../../api-client/connection/apiErrors.ts';
import type { SecurityKeyActivationData } from '../../api-client/types/security.ts';
import appPicture from '../../assets/SecurityKeys/connectVia2Fa.png';
import passkeyPicture from '../../assets/SecurityKeys/connectViaPassKey.png';
import { Button } from '../../design-system/buttons/Button';
import { Input } from '../../design-system/inputs/Input';
import { InputAccessoryView } from '../../design-system/inputs/InputAccessoryView';
import { KeyboardAwareScrollView } from '../../design-system/inputs/KeyboardAwareScrollView';
import { Spacer } from '../../design-system/layout/Spacer';
import { VStack } from '../../design-system/layout/VStack';
import { BottomSheet } from '../../design-system/sheet/BottomSheet';
import { NestedTextContainer } from '../../design-system/text/NestedTextContainer';
import { Typography } from '../../design-system/text/Typography';
import { theme } from '../../design-system/theme/theme';
import { t } from '../../i18n/translate';
import { useToast } from '../../store/toasts/useToast';
import { isTransportFailure } from '../isTransportFailure';
import { useSecurityKeysProvider } from '../security-keys/SecurityKeysContext';
import type { OAuthProvider } from '../types';
import { ActivationCode } from './ActivationCode';
import { OtpCodeInput } from './OtpCodeInput';
import { useCountdownTimer } from './useCountdownTimer';
import { useOtp } from './useOtp';
import { usePasskey } from './usePasskey';

const SETUP_SECONDS = 300;
const NAME_PATTERN = /^[a-zA-Z0-9_-]+$/;
const NAME_INPUT_ID = 'securityKeyNameInput';

type AddTfaDrawerProps = {
  /** Spares the user the choice of a name */
  defaultKeyName?: string;
  /** For somebody who registers through Apple or Google and has no login yet */
  provider?: OAuthProvider;
  onSuccess?: () => void;
};

/** Adds a second factor of the kind that the `SecurityKeysProvider` around it names, and is open while it names one. */
export function AddTfaDrawer({ defaultKeyName, provider, onSuccess }: AddTfaDrawerProps) {
  const { securityKeys, fetchSecurityKeys, tfaMethod, setTfaMethod } = useSecurityKeysProvider();
  const { registerPasskey } = usePasskey({ provider });
  const { getActivationData, registerOtp } = useOtp({ provider });
  const { showToast } = useToast();
  const { counter, time, ...countdown } = useCountdownTimer(SETUP_SECONDS);

  const [activationData, setActivationData] = useState<SecurityKeyActivationData>();
  const [code, setCode] = useState('');
  const [keyName, setKeyName] = useState('');
  /** Counts the attempts, so that what comes of one that was given up changes nothing any more. */
  const attempt = useRef(0);
  useEffect(
    () => () => {
      attempt.current++;
    },
    [],
  );

  const isNameTaken = securityKeys.some(({ name }) => name === keyName);
  const nameError = defaultKeyName
    ? undefined
    : !NAME_PATTERN.test(keyName)
      ? t('AddKeySection.canContainOnlyLettersNumberDashes')
      : isNameTaken
        ? t('AddKeySection.nameAlreadyExists')
        : undefined;

  const stopCountdown = () => {
    countdown.stop();
    countdown.reset();
  };

  const resetAll = () => {
    attempt.current++;
    setTfaMethod(null);
    setKeyName('');
    setActivationData(undefined);
    setCode('');
    stopCountdown();
  };

  const expire = useEffectEvent(() => {
    resetAll();
    showToast({ variant: 'error', bottomText: t('AddKeySection.timeout') });
  });
  useEffect(() => {
    if (counter <= 0) expire();
  }, [counter]);

  const reloadKeys = () => {
    if (!provider) fetchSecurityKeys();
  };

  const fetchSecret = async (name: string, isCurrent: () => boolean) => {
    try {
      const data = await getActivationData({ name, type: 'tfa' });
      if (!isCurrent()) return;
      setActivationData(data);
      countdown.start();
    } catch (error) {
      console.error(`No data for a new authenticator app: ${describeError(error)}`);
      if (isCurrent()) stopCountdown();
    }
  };

  const tellFailure = (error: unknown) => {
    console.info(`No security key was added: ${describeError(error)}`);
    if (tfaMethod === 'passkey') {
      if (error instanceof Error) showToast({ variant: 'error', bottomText: error.message });
    } else if (isTransportFailure(error)) {
      // The code may have arrived, and the key exist
      reloadKeys();
      showToast({ variant: 'error', bottomText: t('loginModal.notification.networkError') });
    } else {
      showToast({ variant: 'error', bottomText: t('AddKeySection.invalidCode') });
    }
  };

  const handleAddSecurityKey = async () => {
    const name = defaultKeyName ?? keyName;
    const current = ++attempt.current;
    const isCurrent = () => attempt.current === current;
    const isPasskey = tfaMethod === 'passkey';
    if (!isPasskey && !(activationData && code)) return fetchSecret(name, isCurrent);

    setTfaMethod(null);
    if (isPasskey) countdown.start();
    try {
      const isAdded = isPasskey
        ? await registerPasskey(name)
        : activationData && (await registerOtp(activationData, name, code));
      if (!isAdded) {
        if (isCurrent()) stopCountdown();
        return;
      }
      const text = isPasskey && provider ? 'AddKeySection.securityKeyAddedOAuth' : 'AddKeySection.securityKeyAdded';
      showToast({ variant: 'success', bottomText: t(text) });
      reloadKeys();
      onSuccess?.();
      if (isCurrent()) resetAll();
    } catch (error) {
      tellFailure(error);
      if (!isCurrent()) return;
      stopCountdown();
      setTfaMethod(tfaMethod);
    }
  };

  const isPasskey = tfaMethod === 'passkey';
  const secret = activationData?.type === 'tfa' ? (activationData.secret ?? '') : undefined;

  return (
    <BottomSheet isOpen={tfaMethod !== null} onDismiss={resetAll} snapPoints={['90%']} isContentFullScreen>
      <KeyboardAwareScrollView extraKeyboardSpace={200}>
        <VStack space={3}>
          {secret === undefined && (
            <VStack space={2} alignItems="center">
              <Image source={isPasskey ? passkeyPicture : appPicture} style={styles.picture} />
              <Typography variant="h5" style={styles.centred}>
                {t(isPasskey ? 'AddKeySection.addPassKey' : 'AddKeySection.add2Fa')}
              </Typography>
              <Typography color={theme.color.lightGray[100]} style={styles.centred}>
                {t(isPasskey ? 'AddKeySection.passKeyInfo' : 'AddKeySection.info2Fa')}
              </Typography>
            </VStack>
          )}
          {!activationData && !defaultKeyName && (
            <VStack space={1}>
              <Typography variant="h6">
                {t(isPasskey ? 'AddKeySection.uniqueNamePasskey' : 'AddKeySection.uniqueNameAuthApp')}
              </Typography>
              <Input
                value={keyName}
                onChangeText={setKeyName}
                placeholder={t('AddKeySection.nameInputPlaceholder')}
                isInvalid={isNameTaken}
                autoComplete="username-new"
                autoCapitalize="none"
                autoCorrect={false}
                keyboardType="default"
                inputAccessoryViewID={NAME_INPUT_ID}
                testID="AddTfaDrawer.name"
              />
              <InputAccessoryView
                id={NAME_INPUT_ID}
                infoText={t('AddKeySection.accessoryViewText')}
                actionText={t('AddKeySection.done')}
              />
              <Typography
                variant="body3"
                color={nameError ? theme.color.error[200] : theme.color.lightGray[200]}
                testID="AddTfaDrawer.hint"
              >
                {nameError ?? t('AddKeySection.inputHint')}
              </Typography>
            </VStack>
          )}
          {secret !== undefined && (
            <>
              <ActivationCode secret={secret} />
              <VStack space={1.5}>
                <Typography variant="h6">{t('AddKeySection.otpInputTitle')}</Typography>
                <OtpCodeInput onChangeText={setCode} />
                <NestedTextContainer>
                  <Typography>{`${t('AddKeySection.timeRemaining')} `}</Typography>
                  <Typography variant="body1Bold" testID="AddTfaDrawer.time">
                    {time}
                  </Typography>
                </NestedTextContainer>
                {nameError && (
                  <Typography variant="body3" color={theme.color.error[200]}>
                    {nameError}
                  </Typography>
                )}
              </VStack>
            </>
          )}
          <Button
            isDisabled={Boolean(nameError)}
            onPress={() => void handleAddSecurityKey()}
            testID="AddTfaDrawer.continue"
          >
            {t('AddKeySection.continue')}
          </Button>
        </VStack>
        <Spacer size={25} />
      </KeyboardAwareScrollView>
    </BottomSheet>
  );
}

const styles = StyleSheet.create({
  picture: { width: 84, height: 84 },
  centred: { textAlign: 'center' },
});
