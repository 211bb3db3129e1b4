/*
 * Builds the table of text styles that the theme and `Typography` use. Sizes are fitted to the
 * window once, when the module loads, while line heights stay as written.
 */
import { Platform } from 'react-native';
import { normalizeFontSize } from './normalizeFontSize';

export const TypographyVariants = {
  h1: 'h1',
  h2: 'h2',
  h3: 'h3',
  h4: 'h4',
  h5: 'h5',
  h6: 'h6',
  h6Shadow: 'h6Shadow',
  subtitle1: 'subtitle1',
  subtitle2: 'subtitle2',
  body1: 'body1',
  body2: 'body2',
  body3: 'body3',
  body4: 'body4',
  body5: 'body5',
  helperText: 'helperText',
  tagText: 'tagText',
} as const;
/**
 * Shares its name with the constant above, so one import brings both the values and their type.
 */
export type TypographyVariants = (typeof TypographyVariants)[keyof typeof TypographyVariants];

/**
 * Together with the prefix "Roboto-" a cut must give a family name from `fontFiles`, or the loaded
 * font isn't found.
 */
type Cut = 'Regular' | 'Medium' | 'Bold';

// Roboto lacks Chinese, Korean and Hindi letters, and browsers would take them from a font with serifs
const fallback = Platform.OS === 'web' ? ', sans-serif' : '';

/**
 * In a window of 360 px at ratio 3, `text('Bold', 40, 54)` gets a font size of 37 and keeps its
 * line height of 54.
 */
const text = (cut: Cut, size: number, lineHeight: number) => ({
  fontFamily: `Roboto-${cut}${fallback}`,
  fontSize: normalizeFontSize(size),
  lineHeight,
});

/**
 * `TypographyVariant` is derived from these keys, so a new row is at once a valid `variant`.
 */
export const typography = {
  h1: text('Bold', 40, 54),
  h2: text('Bold', 32, 44),
  h3: text('Bold', 28, 38),
  h4: text('Bold', 24, 32),
  h5: text('Bold', 20, 28),
  h6: text('Bold', 16, 22),
  h6SemiBold: text('Medium', 16, 22),
  subtitle1: text('Bold', 14, 20),
  subtitle2: text('Bold', 12, 16),
  body1: text('Regular', 14, 20),
  body1Bold: text('Bold', 14, 20),
  body1SemiBold: text('Medium', 14, 20),
  body2: text('Regular', 16, 22),
  body2SemiBold: text('Medium', 16, 22),
  body2Bold: text('Bold', 16, 22),
  body3: text('Regular', 13, 18),
  body3Bold: text('Bold', 13, 18),
  body3SemiBold: text('Medium', 13, 18),
  body4: text('Regular', 12, 16),
  body4SemiBold: text('Medium', 12, 16),
  body4Bold: text('Bold', 12, 16),
  body5: text('Regular', 10, 14),
  helperText: text('Regular', 11, 14),
  helperTextBold: text('Bold', 11, 16),
  helperTextSemiBold: text('Medium', 11, 16),
  tagText: text('Bold', 13, 18),
};

/** The name of a row of `typography`. */
export type TypographyVariant = keyof typeof typography;
