/*
 * Renders `Typography` as a link, in `tagText` and the primary colour unless the caller chooses
 * others.
 */
import { theme } from '../theme/theme';
import { Typography, type TypographyProps } from './Typography';

/** Pressable text inside a line. */
export function Link({ color, variant = 'tagText', ...props }: TypographyProps) {
  return <Typography accessibilityRole="link" {...props} variant={variant} color={color || theme.color.primary[200]} />;
}
