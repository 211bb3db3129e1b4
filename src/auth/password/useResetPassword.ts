import { useCallback, useEffect, useState } from 'react';
import { z } from 'zod';
import { calcSaltAndVerifier } from '../../api-client/auth/srp.ts';
import type { ZolvantClient } from '../../api-client/client/ZolvantClient.ts';
import { describeError, errorDetails, errorReason, isZolvantError } from '../../api-client/connection/apiErrors.ts';
import { useZolvantClient } from '../../api-client/react/ZolvantClientContext';
import { useZodForm } from '../../design-system/form/useZodForm';
import { t } from '../../i18n/translate';
import { randomBytes } from '../../platform/random/random';
import { useActions } from '../../session/actions/ActionsContext';
import { useToast } from '../../store/toasts/useToast';
import { useLeaveScreen } from '../layout/useLeaveScreen';
import { useReportNetworkFailure } from '../useReportNetworkFailure';
import { newPassword } from './newPassword';

type Account = Awaited<ReturnType<ZolvantClient['resetPasswordCodeValidation']>>;

const isCodeRefused = (error: unknown) =>
  isZolvantError(error) && errorDetails(error).param === 'code' && errorReason(error) === 'invalid code';

const getSchema = () =>
  z
    .object({ password: newPassword(), repeatedPassword: z.string().trim().min(1) })
    .refine(({ password, repeatedPassword }) => password === repeatedPassword, {
      path: ['repeatedPassword'],
      // Also while the password breaks a rule
      when: () => true,
    });

/** Gives an account a new password, with the code that was mailed to its owner. */
export function useResetPassword(code: string) {
  const client = useZolvantClient();
  const { act } = useActions();
  const { showToast } = useToast();
  const reportNetworkFailure = useReportNetworkFailure();
  const { goToLogin } = useLeaveScreen();
  const form = useZodForm(getSchema, { defaultValues: { password: '', repeatedPassword: '' } });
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

  const changePassword = async ({ password }: { password: string }) => {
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

  return {
    state: form.values,
    /** Whether each field is right, as far as it was filled in. */
    validation: { password: !form.errors.password, repeatedPassword: !form.errors.repeatedPassword },
    isValid: form.isValid,
    setState: form.setValue,
    onSubmit: form.handleSubmit(changePassword),
  };
}
