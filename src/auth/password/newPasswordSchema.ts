import { z } from 'zod';
import { areRulesMet, validatePassword } from './validatePassword';

/** A valid new password, trimmed as in logins. */
export const newPasswordSchema = () =>
  z
    .string()
    .trim()
    .refine((password) => areRulesMet(validatePassword(password)));
