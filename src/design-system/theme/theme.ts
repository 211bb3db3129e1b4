import { darkColors } from './darkColors';
import { shadows } from './shadows';
import { typography } from './typography';

/** The app's only theme. It never changes, so styles can be created from it once, outside of components. */
export const theme = {
  dark: true,
  /** Colours by role, for libraries that render parts of their own. The app's components take theirs from `color`. */
  colors: {
    primary: darkColors.primary[200],
    secondary: darkColors.darkGray[80],
    onSurface: darkColors.lightGray[0],
    surfaceVariant: darkColors.lightGray[0],
  },
  color: darkColors,
  typography,
  fonts: typography,
  shadows,
  /** Turns spacing units into px: `space(1.5)` is 12. */
  space: (units: number) => units * 8,
};
