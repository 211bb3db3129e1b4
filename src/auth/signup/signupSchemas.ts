/*
 * Builds the validation rules for each step of the sign-up from one base shape. Small functions
 * return the rules for consent and username, and the exported schemas combine them, so the
 * password and OAuth paths can't drift apart.
 */
import { z } from 'zod';
import { t } from '../../i18n/translate';
import { newPasswordSchema } from '../password/newPasswordSchema';

/**
 * Only fixes the types, so empty strings pass. Each step tightens the fields that it asks for.
 */
const baseSchema = z.object({
  email: z.string(),
  username: z.string(),
  password: z.string(),
  confirmedPassword: z.string(),
  country: z.object({ name: z.string(), code: z.string(), alt_code: z.string() }),
  isAcceptTermsAndPolicy: z.boolean(),
});

export type SignupFormValues = z.infer<typeof baseSchema>;

// Functions, as the error texts depend on the current language

export const getEmailValidationSchema = () =>
  baseSchema.extend({
    // The default pattern refuses addresses that the exchange accepts, such as those with a slash
    email: z.email({
      pattern: z.regexes.rfc5322Email,
      // An empty input gets the "required" text, and anything else that fails gets "invalid".
      error: ({ input }) => t(`commonScreen.email.${input ? 'invalid' : 'required'}`),
    }),
  });

/**
 * The country is tested by alt_code, because that is the code sent on registration.
 */
const consent = () => ({
  country: baseSchema.shape.country.refine(
    ({ alt_code }) => alt_code !== '',
    t('registerScreen.registerForm.selectCountry'),
  ),
  isAcceptTermsAndPolicy: z
    .boolean()
    .refine((isAccepted) => isAccepted, t('registerScreen.registerForm.agreeTermsOfServiceAndPrivacyPolicy')),
});

const username = () => ({
  username: z
    .string()
    .min(1, t('registerScreen.registerForm.usernameIsRequired'))
    .regex(/^[A-Za-z0-9]{5,}$/),
});

export const getRegisterFirstStepSchema = () => getEmailValidationSchema().extend(consent());

/**
 * Includes the first step's rules again, so the whole form is validated before it's sent. Both
 * passwords are trimmed before they're compared.
 */
export const getRegisterSecondStepSchema = () =>
  getRegisterFirstStepSchema()
    .extend({
      ...username(),
      password: newPasswordSchema().min(1, t('registerScreen.registerForm.passwordIsRequired')),
      confirmedPassword: z.string().trim().min(1, t('registerScreen.registerForm.confirmPasswordIsRequired')),
    })
    .refine(({ password, confirmedPassword }) => password === confirmedPassword, {
      path: ['confirmedPassword'],
      error: t('commonScreen.common.passwordsDoNotMatch'),
      // Also runs while another field is invalid
      when: () => true,
    });

/**
 * Email and passwords remain plain strings here and may be empty, as the OAuth form has no inputs
 * for them.
 */
export const getRegisterOAuthSchema = () => baseSchema.extend({ ...consent(), ...username() });
