/*
 * Ready-made styles for flex, text colour, alignment and stacking, created once from the dark
 * palette for components to share.
 */
import { StyleSheet } from 'react-native';
import { darkColors } from './darkColors';

/**
 * `minWidth: 0` in `flexShrink` lets an item in a row get narrower than its content, which CSS by
 * default prevents.
 */
export const globalStyles = StyleSheet.create({
  flex: { flex: 1 },
  flex2: { flex: 2 },
  flexShrink: { flex: 1, flexShrink: 1, minWidth: 0 },
  stretch: { alignSelf: 'stretch' },
  darkGray20: { color: darkColors.darkGray[20] },
  lightGray0: { color: darkColors.lightGray[0] },
  lightGray20: { color: darkColors.lightGray[20] },
  lightGray80: { color: darkColors.lightGray[80] },
  lightGray100: { color: darkColors.lightGray[100] },
  lightGray200: { color: darkColors.lightGray[200] },
  success200: { color: darkColors.success[200] },
  error200: { color: darkColors.error[200] },
  primary200: { color: darkColors.primary[200] },
  bidColor: { color: darkColors.success[100] },
  askColor: { color: darkColors.error[100] },
  textAlignRight: { textAlign: 'right' },
  textAlignCenter: { textAlign: 'center' },
  zIndex999: { zIndex: 999 },
});
