import { theme } from '../theme/theme';

/** Green for gains and red for losses, or the other way round; white for no value. */
export function usePositiveNegativeColorForNumber(
  value: number | string | null | undefined,
  inverted?: boolean,
): string {
  const { lightGray, success, error } = theme.color;
  const number = Number(value);
  if (!number) return lightGray[0];
  return number > 0 !== Boolean(inverted) ? success[200] : error[200];
}
