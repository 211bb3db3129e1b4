import { z } from 'zod';
import { areRulesMet, validatePassword } from './validatePassword';

/** A password that keeps the rules. It comes out trimmed, as logins send it. */
export const newPassword = () =>
  z
    .string()
    .trim()
    .refine((password) => areRulesMet(validatePassword(password)));
