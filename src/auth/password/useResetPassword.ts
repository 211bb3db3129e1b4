import { useEffect, useState } from 'react';
import { calcSaltAndVerifier } from '../../api-client/auth/srp.ts';
import type { ZolvantClient } from '../../api-client/client/ZolvantClient.ts';
import { describeError, errorDetails, errorReason, isZolvantError } from '../../api-client/connection/apiErrors.ts';
import { useZolvantClient } from '../../api-client/react/ZolvantClientContext';
import type { JsonRpcError } from '../../api-client/types/errors.ts';
import { useOneAtATime } from '../../design-system/press/useOneAtATime';
import { t } from '../../i18n/translate';
import { randomBytes } from '../../platform/random/random';
import { useToast } from '../../store/toasts/useToast';
import { isSecurityKeyRequirement } from '../isSecurityKeyRequirement';
import { useLeaveScreen } from '../layout/useLeaveScreen';
import { useSecurityKey } from '../SecurityKeyContext';
import { validatePassword } from './validatePassword';

type Texts = { password?: string; repeatedPassword?: string };
type Account = Awaited<ReturnType<ZolvantClient['resetPasswordCodeValidation']>>;

const isCodeRefused = (error: JsonRpcError) =>
  errorDetails(error).param === 'code' && errorReason(error) === 'invalid code';

/** Gives an account a new password, with the code that was mailed to its owner. */
export function useResetPassword(code: string) {
  const client = useZolvantClient();
  const { securityKeyWrapper } = useSecurityKey();
  const { showToast } = useToast();
  const { goToLogin } = useLeaveScreen();
  const [state, setTexts] = useState<Texts>({});
  /** Whose password it is, once the exchange has accepted the code. */
  const [account, setAccount] = useState<Account>();

  useEffect(() => {
    let isDropped = false;
    const validate = async () => {
      let isValid = true;
      try {
        const answer = await client.resetPasswordCodeValidation({ code });
        isValid = answer.valid === true;
        if (!isDropped) setAccount(isValid ? answer : undefined);
      } catch (error) {
        console.info(`Code of a password reset: ${describeError(error)}`);
        isValid = !(isZolvantError(error) && isCodeRefused(error));
      }
      if (isValid || isDropped) return;
      showToast({ variant: 'error', bottomText: t('ResetPassword.wrongCode') });
      goToLogin();
    };
    void validate();
    return () => {
      isDropped = true;
      setAccount(undefined);
    };
  }, [client, code, showToast, goToLogin]);

  // Logins trim what is typed
  const password = state.password?.trim();
  const repeatedPassword = state.repeatedPassword?.trim();
  const validation = {
    password: password ? validatePassword(password) : undefined,
    repeatedPassword: repeatedPassword ? repeatedPassword === password : undefined,
  };

  const onSubmit = useOneAtATime(async () => {
    try {
      if (!account || !password) throw new Error('invalid code');
      const { N, g, I } = account;
      const { salt, verifier } = calcSaltAndVerifier({ N, g, I, password }, randomBytes);
      const answer = await securityKeyWrapper(client.resetPassword, [{ s: salt, V: verifier, code }]);
      if (isSecurityKeyRequirement(answer)) throw new Error('the second factor was not accepted');
      showToast({ variant: 'success', bottomText: t('PasswordReset.success') });
      goToLogin();
    } catch (error) {
      console.info(`New password: ${describeError(error)}`);
    }
  });

  const setState = (key: keyof Texts, text: string) => setTexts((texts) => ({ ...texts, [key]: text }));

  return { state, validation, setState, onSubmit };
}
