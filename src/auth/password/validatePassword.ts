/** The rules for new passwords. Blanks and accented letters count as symbols. */
const PASSWORD_REQUIREMENTS = { length: /.{12}/, number: /[0-9]/, uppercase: /[A-Z]/, special: /\W/ };

export type PasswordRules = Record<keyof typeof PASSWORD_REQUIREMENTS, boolean>;

export const validatePassword = (password: string): PasswordRules => ({
  length: PASSWORD_REQUIREMENTS.length.test(password),
  number: PASSWORD_REQUIREMENTS.number.test(password),
  uppercase: PASSWORD_REQUIREMENTS.uppercase.test(password),
  special: PASSWORD_REQUIREMENTS.special.test(password),
});

export const areRulesMet = (rules: PasswordRules) => Object.values(rules).every(Boolean);
