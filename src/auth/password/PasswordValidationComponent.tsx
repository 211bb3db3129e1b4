/*
 * Lists the password rules in a row that can wrap, each marked as met or not. validatePassword
 * runs on every render, and its result, keyed by rule, picks the mark and the colour of each hint.
 */
import { StyleSheet } from 'react-native';
import { HStack } from '../../design-system/layout/HStack';
import { Typography } from '../../design-system/text/Typography';
import { theme } from '../../design-system/theme/theme';
import { t } from '../../i18n/translate';
import { type PasswordRules, validatePassword } from './validatePassword';

/**
 * The satisfies clause ties the keys to PasswordRules, so a rule without a hint doesn't compile.
 */
const hints = {
  length: 'loginForm.password.characters',
  number: 'loginForm.password.digit',
  uppercase: 'loginForm.password.uppercaseLetter',
  special: 'loginForm.password.symbol',
} as const satisfies Record<keyof PasswordRules, string>;

/**
 * Sets the order on screen. The compiler doesn't check this list for completeness, so a new rule
 * must be added here too or it won't show.
 */
const rules = ['length', 'number', 'uppercase', 'special'] as const;

/** Shows which rules a new password meets. */
export function PasswordValidationComponent({ password }: { password: string }) {
  const isMet = validatePassword(password);
  return (
    <HStack style={styles.row}>
      {rules.map((rule) => (
        <Typography key={rule} variant="body3" color={theme.color[isMet[rule] ? 'success' : 'error'][200]}>
          {isMet[rule] ? '✓' : '✗'} {t(hints[rule])}
        </Typography>
      ))}
    </HStack>
  );
}

// Translated hints may need a second line
const styles = StyleSheet.create({ row: { flexWrap: 'wrap', columnGap: theme.space(2), marginTop: 8 } });
