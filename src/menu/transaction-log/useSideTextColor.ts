/*
 * Finds lower-case words anywhere in the side, sells first; a missing or unmatched side gets light
 * gray.
 */
import { theme } from '../../design-system/theme/theme';

/** Red for sells, green for buys. */
export function useSideTextColor(side: string | null | undefined): string {
  const { error, success, lightGray } = theme.color;
  if (/sell|short/.test(side ?? '')) return error[200];
  return /buy|long/.test(side ?? '') ? success[200] : lightGray[0];
}
