/*
 * Returns the constant `theme` as a hook, without any context.
 */
import { type AppTheme, theme } from './theme';

export function useAppTheme(): AppTheme {
  return theme;
}
