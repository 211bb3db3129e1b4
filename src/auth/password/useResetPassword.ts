import { useCallback, useEffect, useState } from 'react';
import { calcSaltAndVerifier } from '../../api-client/auth/srp.ts';
import type { ZolvantClient } from '../../api-client/client/ZolvantClient.ts';
import { describeError, errorDetails, errorReason, isZolvantError } from '../../api-client/connection/apiErrors.ts';
import { useZolvantClient } from '../../api-client/react/ZolvantClientContext';
import { t } from '../../i18n/translate';
import { randomBytes } from '../../platform/random/random';
import { useActions } from '../../session/actions/ActionsContext';
import { useToast } from '../../store/toasts/useToast';
import { useLeaveScreen } from '../layout/useLeaveScreen';
import { useReportNetworkFailure } from '../useReportNetworkFailure';
import { areRulesMet, validatePassword } from './validatePassword';

type Texts = { password?: string; repeatedPassword?: string };
type Account = Awaited<ReturnType<ZolvantClient['resetPasswordCodeValidation']>>;

const isCodeRefused = (error: unknown) =>
  isZolvantError(error) && errorDetails(error).param === 'code' && errorReason(error) === 'invalid code';

/** Gives an account a new password, with the code that was mailed to its owner. */
export function useResetPassword(code: string) {
  const client = useZolvantClient();
  const { act } = useActions();
  const { showToast } = useToast();
  const reportNetworkFailure = useReportNetworkFailure();
  const { goToLogin } = useLeaveScreen();
  const [state, setTexts] = useState<Texts>({});
  /** Whose password it is, once the exchange has accepted the code. */
  const [account, setAccount] = useState<Account>();
  const [validations, setValidations] = useState(1);

  const rejectCode = useCallback(() => {
    showToast({ variant: 'error', bottomText: t('ResetPassword.wrongCode') });
    goToLogin();
  }, [showToast, goToLogin]);

  // biome-ignore lint/correctness/useExhaustiveDependencies: a code that could not be checked is checked again
  useEffect(() => {
    let isDropped = false;
    client.resetPasswordCodeValidation({ code }).then(
      (answer) => {
        if (isDropped) return;
        if (answer.valid === true) setAccount(answer);
        else rejectCode();
      },
      (error: unknown) => {
        console.info(`Code of a password reset: ${describeError(error)}`);
        if (isDropped) return;
        if (isCodeRefused(error)) rejectCode();
        else reportNetworkFailure(error);
      },
    );
    return () => {
      isDropped = true;
      setAccount(undefined);
    };
  }, [client, code, rejectCode, reportNetworkFailure, validations]);

  // Logins trim what is typed
  const password = state.password?.trim();
  const repeatedPassword = state.repeatedPassword?.trim();
  const validation = {
    password: password ? validatePassword(password) : undefined,
    repeatedPassword: repeatedPassword ? repeatedPassword === password : undefined,
  };

  const isReady = validation.password && areRulesMet(validation.password) && validation.repeatedPassword;

  const onSubmit = async () => {
    if (!password || !isReady) return;
    if (!account) {
      setValidations((count) => count + 1);
      return;
    }
    const { N, g, I } = account;
    const { salt, verifier } = calcSaltAndVerifier({ N, g, I, password }, randomBytes);
    const outcome = await act({
      key: 'resetPassword',
      request: client.resetPassword,
      params: { s: salt, V: verifier, code },
      explainRefusal: (error) => (isCodeRefused(error) ? t('ResetPassword.wrongCode') : undefined),
    });
    if (outcome.status === 'done') showToast({ variant: 'success', bottomText: t('PasswordReset.success') });
    // It has run out meanwhile, or an answer got lost and the password is the new one already
    const isCodeUsed = outcome.status === 'refused' && isCodeRefused(outcome.error);
    if (outcome.status === 'done' || isCodeUsed) goToLogin();
  };

  const setState = (key: keyof Texts, text: string) => setTexts((texts) => ({ ...texts, [key]: text }));

  return { state, validation, setState, onSubmit };
}
