import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { describeError, errorDetails, isZolvantError } from '../../api-client/connection/apiErrors';
import type { SecurityKeyActivationData } from '../../api-client/types/security';
import { t } from '../../i18n/translate';
import { useActions, useIsUnderWay } from '../../session/actions/ActionsContext';
import { useToast } from '../../store/toasts/useToast';
import { useSecurityKeysProvider } from '../security-keys/SecurityKeysContext';
import type { OAuthProvider } from '../types';
import { useReportFailure } from '../useReportFailure';
import { useCountdownTimer } from './useCountdownTimer';
import { useOtp } from './useOtp';
import { usePasskey } from './usePasskey';

const ADDING = 'addSecurityKey';
const SETUP_SECONDS = 300;
const NAME_PATTERN = /^[a-zA-Z0-9_-]+$/;

const isCodeWrong = (error: unknown) => isZolvantError(error) && errorDetails(error).param === 'tfa_confirmation';

export type NewKeyOptions = {
  /** Skips the question for a name */
  defaultKeyName?: string;
  /** Set for users who are signing up with Apple or Google and have no login yet */
  provider?: OAuthProvider;
  onSuccess?: () => void;
};

/** Adds a second factor of the kind that the surrounding `SecurityKeysProvider` has selected. */
export function useNewKey({ defaultKeyName, provider, onSuccess }: NewKeyOptions) {
  const { securityKeys, fetchSecurityKeys, tfaMethod, setTfaMethod } = useSecurityKeysProvider();
  const isPasskey = tfaMethod === 'passkey';
  const { registerPasskey } = usePasskey({ provider });
  const { getActivationData, registerOtp } = useOtp({ provider });
  const { act } = useActions();
  const isAdding = useIsUnderWay(ADDING);
  const { showToast } = useToast();
  const reportFailure = useReportFailure();
  const { counter, time, ...countdown } = useCountdownTimer(SETUP_SECONDS);

  const [activationData, setActivationData] = useState<SecurityKeyActivationData>();
  const [code, setCode] = useState('');
  const [keyName, setKeyName] = useState('');
  /** Number of the current attempt. Late results of cancelled attempts are ignored. */
  const attempt = useRef(0);
  useEffect(
    () => () => {
      attempt.current++;
    },
    [],
  );

  const isNameTaken = !defaultKeyName && securityKeys.some(({ name }) => name === keyName);
  const hasWrongName = !defaultKeyName && !NAME_PATTERN.test(keyName);
  const nameError = hasWrongName
    ? t('AddKeySection.canContainOnlyLettersNumberDashes')
    : isNameTaken
      ? t('AddKeySection.nameAlreadyExists')
      : undefined;

  const stopCountdown = () => {
    countdown.stop();
    countdown.reset();
  };

  const cancel = () => {
    attempt.current++;
    setTfaMethod(null);
    setKeyName('');
    setActivationData(undefined);
    setCode('');
    stopCountdown();
  };

  const expire = useEffectEvent(() => {
    cancel();
    showToast({ variant: 'error', bottomText: t('AddKeySection.timeout') });
  });
  useEffect(() => {
    if (counter <= 0) expire();
  }, [counter]);

  const reloadKeys = async () => {
    if (!provider) await fetchSecurityKeys();
  };

  const fetchSecret = async (name: string, isCurrent: () => boolean) => {
    try {
      const data = await getActivationData({ name, type: 'tfa' });
      if (!isCurrent()) return;
      setActivationData(data);
      countdown.start();
    } catch (error) {
      console.info(`No data for a new authenticator app: ${describeError(error)}`);
      if (!isCurrent()) return;
      void reportFailure(error);
      stopCountdown();
    }
  };

  /** Continues with the next step: fetches the app's secret, or closes the sheet and registers the key. */
  const continueSetup = async () => {
    const name = defaultKeyName ?? keyName;
    const current = ++attempt.current;
    const isCurrent = () => attempt.current === current;
    if (!isPasskey && !(activationData && code)) return fetchSecret(name, isCurrent);

    setTfaMethod(null);
    if (isPasskey) countdown.start();
    const outcome = await act({
      key: ADDING,
      request: async () =>
        isPasskey ? registerPasskey(name) : activationData && registerOtp(activationData, name, code),
      params: {},
      reload: reloadKeys,
      explainRefusal: (error) => {
        if (isPasskey) return error instanceof Error ? error.message : undefined;
        return isCodeWrong(error) ? t('AddKeySection.invalidCode') : undefined;
      },
    });
    if (outcome.status === 'done' && outcome.answer) {
      const text = isPasskey && provider ? 'AddKeySection.securityKeyAddedOAuth' : 'AddKeySection.securityKeyAdded';
      showToast({ variant: 'success', bottomText: t(text) });
      void reloadKeys();
      onSuccess?.();
      if (isCurrent()) cancel();
      return;
    }
    if (!isCurrent()) return;
    // The exchange may have created the key nevertheless
    if (outcome.status === 'unanswered') return cancel();
    stopCountdown();
    if (outcome.status !== 'done') setTfaMethod(tfaMethod);
  };

  return {
    tfaMethod,
    /** Whether the user still has to choose a name. */
    isNaming: !activationData && !defaultKeyName,
    keyName,
    setKeyName,
    isNameTaken,
    nameError,
    /** Whether a key is being added. */
    isAdding,
    /** The secret for the authenticator app, once the exchange has created it. */
    secret: activationData?.type === 'tfa' ? (activationData.secret ?? '') : undefined,
    setCode,
    /** The time left for the setup. */
    time,
    continueSetup,
    cancel,
  };
}
