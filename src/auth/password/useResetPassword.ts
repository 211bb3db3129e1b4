import { useEffect } from 'react';
import { z } from 'zod';
import { calcSaltAndVerifier } from '../../api-client/auth/srp';
import { describeError, errorDetails, errorReason, isZolvantError } from '../../api-client/connection/apiErrors';
import { useZolvantClient } from '../../api-client/react/ZolvantClientContext';
import { useZodForm } from '../../design-system/form/useZodForm';
import { t } from '../../i18n/translate';
import { useLoaded } from '../../live/useLoaded';
import { randomBytes } from '../../platform/random/random';
import { useActions } from '../../session/actions/ActionsContext';
import { useToast } from '../../store/toasts/useToast';
import { useLeaveScreen } from '../layout/useLeaveScreen';
import { useReportFailure } from '../useReportFailure';
import { newPasswordSchema } from './newPasswordSchema';

/**
 * A single shared instance, as `report` recognises it by identity. It covers an answer that
 * arrives without an error but isn't marked valid.
 */
const WRONG_CODE = new Error('The code is wrong');

/**
 * Both the parameter and the reason must match, so that a refusal over another parameter isn't
 * taken for a bad code.
 */
const isCodeRefused = (error: unknown) =>
  isZolvantError(error) && errorDetails(error).param === 'code' && errorReason(error) === 'invalid code';

/**
 * A mismatch is attached to `repeatedPassword`, so `password` stays valid as long as it meets its
 * own rules.
 */
const getSchema = () =>
  z
    .object({ password: newPasswordSchema(), repeatedPassword: z.string().trim().min(1) })
    .refine(({ password, repeatedPassword }) => password === repeatedPassword, {
      path: ['repeatedPassword'],
      // Also runs while the password breaks a rule
      when: () => true,
    });

/** Sets a new password, with the code from the e-mail. */
export function useResetPassword(code: string) {
  const client = useZolvantClient();
  const { act } = useActions();
  const { showToast } = useToast();
  const reportFailure = useReportFailure();
  const { goToLogin } = useLeaveScreen();
  const form = useZodForm(getSchema, { defaultValues: { password: '', repeatedPassword: '' } });

  const rejectCode = () => {
    showToast({ variant: 'error', bottomText: t('ResetPassword.wrongCode') });
    goToLogin();
  };
  const owner = useLoaded(
    async () => {
      const answer = await client.resetPasswordCodeValidation({ code });
      if (answer.valid !== true) throw WRONG_CODE;
      return answer;
    },
    [client, code],
    {
      failure: 'Code of a password reset',
      withoutRetry: true,
      report: (failure, error) => {
        console.info(`${failure}: ${describeError(error)}`);
        if (error === WRONG_CODE || isCodeRefused(error)) rejectCode();
        else void reportFailure(error);
      },
    },
  );
  const { reload: validateCode } = owner;
  // The `void` makes the effect return undefined; React would otherwise take the promise for a
  // cleanup function.
  useEffect(() => void validateCode(), [validateCode]);

  const changePassword = async ({ password }: { password: string }) => {
    // The first check of the code may have failed
    if (!owner.value) await validateCode();
    if (!owner.value) return;
    const { N, g, I } = owner.value;
    // The request carries the salt, the verifier and the code, but not the password itself.
    const { salt, verifier } = calcSaltAndVerifier({ N, g, I, password }, randomBytes);
    const outcome = await act({
      key: 'resetPassword',
      request: client.resetPassword,
      params: { s: salt, V: verifier, code },
      explainRefusal: (error) => (isCodeRefused(error) ? t('ResetPassword.wrongCode') : undefined),
    });
    if (outcome.status === 'done') showToast({ variant: 'success', bottomText: t('PasswordReset.success') });
    // The code has expired, or an answer was lost and the password has already been changed
    const isCodeUsed = outcome.status === 'refused' && isCodeRefused(outcome.error);
    // A used code leads to the login screen without the success toast, since a new attempt with it
    // would be refused too. After any other failure the user stays on the form and can submit
    // again.
    if (outcome.status === 'done' || isCodeUsed) goToLogin();
  };

  return {
    state: form.values,
    /** Whether each field is valid. Empty fields count as valid until the user fills them in. */
    validation: { password: !form.errors.password, repeatedPassword: !form.errors.repeatedPassword },
    isValid: form.isValid,
    setState: form.setValue,
    onSubmit: form.handleSubmit(changePassword),
  };
}
