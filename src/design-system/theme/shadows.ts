/**
 * Four strengths of shadow as Android elevations, from 3 to 9.
 */
export const shadows = {
  small: { elevation: 3 },
  medium: { elevation: 5 },
  large: { elevation: 7 },
  xLarge: { elevation: 9 },
} as const;
