/*
 * Rounded dark card with a small shadow; its content is clipped at the corners.
 */
import { theme } from '../../design-system/theme/theme';

export const summaryCardStyle = {
  borderRadius: 16,
  overflow: 'hidden',
  backgroundColor: theme.color.darkGray[100],
  ...theme.shadows.small,
} as const;
