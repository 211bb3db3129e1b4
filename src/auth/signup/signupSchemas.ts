import { z } from 'zod';
import { t } from '../../i18n/translate';
import { newPassword } from '../password/newPassword';

const anything = z.object({
  email: z.string(),
  username: z.string(),
  password: z.string(),
  confirmedPassword: z.string(),
  country: z.object({ name: z.string(), code: z.string(), alt_code: z.string() }),
  isAcceptTermsAndPolicy: z.boolean(),
});

export type SignupFormValues = z.infer<typeof anything>;

// Functions, as the error texts depend on the current language

export const getEmailValidationSchema = () =>
  anything.extend({
    email: z.email({ error: ({ input }) => t(`commonScreen.email.${input ? 'invalid' : 'required'}`) }),
  });

const consent = () => ({
  country: anything.shape.country.refine(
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

export const getRegisterSecondStepSchema = () =>
  getRegisterFirstStepSchema()
    .extend({
      ...username(),
      password: newPassword().min(1, t('registerScreen.registerForm.passwordIsRequired')),
      confirmedPassword: z.string().trim().min(1, t('registerScreen.registerForm.confirmPasswordIsRequired')),
    })
    .refine(({ password, confirmedPassword }) => password === confirmedPassword, {
      path: ['confirmedPassword'],
      error: t('commonScreen.common.passwordsDoNotMatch'),
      // Also runs while another field is invalid
      when: () => true,
    });

export const getRegisterOAuthSchema = () => anything.extend({ ...consent(), ...username() });
