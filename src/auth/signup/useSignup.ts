/*
 * Runs the sign-up: it keeps the step and the form, validates, checks the password against
 * breaches, and registers at the exchange. On submit, the "email" step only moves on; "username"
 * and "oauth" connect the client and register. A refusal is explained to the user and the fields
 * at fault are emptied. Because the checks and the connection take time, a counter of changes
 * makes sure that only what the user last saw is sent.
 */
import { useEffect, useRef, useState } from 'react';
import { errorDetails, errorReason, isZolvantError } from '../../api-client/connection/apiErrors';
import type { MessageParams } from '../../api-client/connection/connectionTypes';
import { useSetting } from '../../config/useSetting';
import { useZodForm } from '../../design-system/form/useZodForm';
import { useSafeAsyncCallback } from '../../design-system/press/useSafeAsyncCallback';
import { t } from '../../i18n/translate';
import { useActions } from '../../session/actions/ActionsContext';
import type { ToastData } from '../../store/toasts/ToastData';
import { useToast } from '../../store/toasts/useToast';
import { useLeaveScreen } from '../layout/useLeaveScreen';
import { useTargetClient } from '../login/useTargetClient';
import { useOAuth } from '../oauth/useOAuth';
import { usePasswordPwned } from '../password/usePasswordPwned';
import type { OAuthProvider } from '../types';
import {
  getRegisterFirstStepSchema,
  getRegisterOAuthSchema,
  getRegisterSecondStepSchema,
  type SignupFormValues,
} from './signupSchemas';

export type SignupStep = 'email' | 'username' | 'oauth' | 'tfaSetup';

/**
 * Fails the schema through its empty alt_code, and counts as unfilled in the progress through its
 * empty code.
 */
const NO_COUNTRY = { name: '', code: '', alt_code: '' };

/**
 * The error code whose details carry a list of refused fields.
 */
const BAD_ARGUMENTS = 11049;

const schemaOf = {
  email: getRegisterFirstStepSchema,
  username: getRegisterSecondStepSchema,
  oauth: getRegisterOAuthSchema,
  tfaSetup: getRegisterOAuthSchema,
};

/** The exchange's reasons to refuse a registration, as "field reason". */
const refusals = {
  'username forbidden': 'signup.errorUsernameForbidden',
  'email max_accounts_per_mailbox': 'signup.errorMaxMailboxAccounts',
  'username already_taken': 'registerScreen.registerForm.userAlreadyTaken',
} as const;

/**
 * Narrows the string to a key of the table, so that its text can be looked up.
 */
const isKnownRefusal = (refusal: string): refusal is keyof typeof refusals => refusal in refusals;

/**
 * Turns a pair such as ["username", "forbidden"] into "username forbidden", the form of the
 * table's keys. An entry that is a plain string stays as it is. Other errors give an empty list.
 */
function refusalsOf(error: unknown): string[] {
  const errors = isZolvantError(error) && error.code === BAD_ARGUMENTS ? errorDetails(error).errors : undefined;
  return Array.isArray(errors) ? errors.map((pair) => [pair].flat().join(' ')) : [];
}

/**
 * The order matters: a taken email comes first, then a country in first place, then the last
 * refusal that the table knows. With "username forbidden" followed by "username already_taken",
 * the user reads the second. The result is undefined if nothing is known.
 */
function explainRefusal(error: unknown, country: string): string | ToastData | undefined {
  const isOfEmail = isZolvantError(error) && errorDetails(error).param === 'email';
  if (isOfEmail && errorReason(error) === 'already_taken') {
    return { variant: 'system', bottomText: t('registerScreen.registerForm.emailAlreadyTaken') };
  }
  const found = refusalsOf(error);
  if (found[0] === 'country not_allowed') return t('signup.errorForbiddenCountry', { 0: country });
  const last = found.findLast(isKnownRefusal);
  return last && t(refusals[last]);
}

/** How much each field adds to the progress bar, in percent. */
const shares: [field: keyof SignupFormValues, share: number][] = [
  ['email', 20],
  ['country', 20],
  ['isAcceptTermsAndPolicy', 5],
  ['username', 20],
  ['password', 20],
  ['confirmedPassword', 15],
];

export type SignupForm = ReturnType<typeof useSignup>['form'];

/**
 * `virtualIsTest` creates the account on the test network (true) or the production network (false), with a separate
 * client.
 */
export function useSignup(virtualIsTest?: boolean) {
  const { client, connect } = useTargetClient(virtualIsTest);
  const [language] = useSetting('language');
  const { showToast } = useToast();
  const { act } = useActions();
  const { goBack } = useLeaveScreen();
  const { getAuthCode } = useOAuth();
  const { isPasswordCompromised, checkIfPasswordCompromised, finishCheck } = usePasswordPwned();

  const [step, setStep] = useState<SignupStep>('email');
  const [provider, setProvider] = useState<OAuthProvider | null>(null);
  /** The code from the provider's sign-in, which is valid for one registration only. */
  const authCode = useRef<Promise<string | undefined>>(undefined);

  // The schema changes with the step while the values stay, so going back and forth loses nothing.
  const { values, errors, isSubmitted, setValue, handleSubmit } = useZodForm<SignupFormValues>(schemaOf[step], {
    defaultValues: {
      email: '',
      username: '',
      password: '',
      confirmedPassword: '',
      country: NO_COUNTRY,
      isAcceptTermsAndPolicy: false,
    },
  });

  const selectOAuth = (chosen: OAuthProvider) => {
    setStep('oauth');
    setProvider(chosen);
    // Starts the sign-in at once and keeps the promise, so the user can fill in the form
    // meanwhile. register waits for it.
    authCode.current = getAuthCode(chosen);
  };

  /** Clears the fields that the exchange refused. */
  const correctForm = (error: unknown) => {
    // A refused country also leads back to the "email" step. A refused email changes nothing in
    // the form.
    const found = refusalsOf(error);
    if (found[0] === 'country not_allowed') {
      setValue('country', NO_COUNTRY);
      setStep('email');
    } else if (found.some((refusal) => isKnownRefusal(refusal) && refusal.startsWith('username'))) {
      setValue('username', '');
    }
  };

  const register = async ({ username, email, password, country }: SignupFormValues) => {
    // For Iceland this sends "IS", the alt_code, and not "ISL".
    const registration = { username, country: country.alt_code, lang: language ?? 'en', affiliate: '', referrer: '' };
    const signup = { key: 'signup', client, explainRefusal: (error: unknown) => explainRefusal(error, country.name) };
    if (step !== 'oauth') {
      const params = { ...registration, email, password };
      const outcome = await act({ ...signup, request: client.register, params });
      if (outcome.status === 'refused') correctForm(outcome.error);
      if (outcome.status !== 'done') return;
      goBack();
      showToast({ variant: 'success', topText: t('signup.successTitle'), bottomText: t('signup.successMessage') });
      return;
    }
    if (!provider) return;
    // On a second attempt the stored promise is gone, so the provider is asked for a new code. The
    // same happens if the first sign-in gave none.
    const authorization_code = (await authCode.current) ?? (await getAuthCode(provider));
    // Forgotten before the request, since a refused registration has used up the code too.
    authCode.current = undefined;
    if (!authorization_code) return;
    const params = { ...registration, authorization_code, provider, state_code: '' };
    const outcome = await act({ ...signup, request: (params: MessageParams) => client.registerOAuth(params), params });
    if (outcome.status === 'refused') correctForm(outcome.error);
    // The account exists now but still needs its second factor, so the screen stays open.
    if (outcome.status === 'done') setStep('tfaSetup');
  };

  /** How often the user has changed what would be sent, or where. A sign-up that still waits then isn't sent. */
  const changes = useRef(0);
  // biome-ignore lint/correctness/useExhaustiveDependencies: each client belongs to one network
  useEffect(() => {
    // Also runs on mount, which does no harm: the counter is only compared with an earlier reading
    // of itself.
    changes.current++;
  }, [client]);
  // The form's inputs get this version. The corrections after a refusal use the plain setValue and
  // aren't counted.
  const changeValue: typeof setValue = (name, value) => {
    changes.current++;
    setValue(name, value);
  };
  const changeStep = (next: SignupStep) => {
    changes.current++;
    setStep(next);
  };

  const [submit, isSubmitting] = useSafeAsyncCallback(
    handleSubmit(async (submitted) => {
      if (step === 'email') {
        setStep('username');
        return;
      }
      // Read before the first wait and compared after each one. If the user edits the username
      // during the password check, the counter goes from, say, 7 to 8 and nothing is sent.
      const before = changes.current;
      // The OAuth form has no password, so there is nothing to wait for.
      const verdict = step === 'username' ? await finishCheck() : 'safe';
      if (changes.current !== before) return;
      if (verdict === 'failed') showToast({ variant: 'error', bottomText: t('signup.passwordNotChecked') });
      // Only "safe" goes on. A check that failed has its own toast above; any other verdict stops
      // here without one.
      if (verdict !== 'safe') return;
      await connect();
      if (changes.current === before) await register(submitted);
    }),
  );

  // The country is an object and so always truthy, hence its code. A password counts until it's
  // known to be compromised, even while the answer is pending.
  const isFilled = {
    ...values,
    country: values.country.code,
    password: values.password && isPasswordCompromised !== true,
  };
  // The shares add up to 100. A valid email and country and accepted terms give 20 + 20 + 5 = 45,
  // and a valid username makes it 65.
  const formProgress = shares.reduce(
    (sum, [field, share]) => (isFilled[field] && !errors[field] ? sum + share : sum),
    0,
  );

  return {
    form: { values, errors, setValue: changeValue, submit, isSubmitting, wasSubmitted: isSubmitted },
    checkIfPasswordCompromised,
    isPasswordCompromised,
    formProgress,
    step,
    setStep: changeStep,
    selectOAuth,
    provider,
  };
}
