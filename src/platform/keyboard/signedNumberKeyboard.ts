import { type KeyboardTypeOptions, Platform } from 'react-native';

/** A keyboard with a minus sign beside its digits, which the usual ones for numbers lack. */
export const signedNumberKeyboard: KeyboardTypeOptions = Platform.select({
  android: 'numeric',
  default: 'numbers-and-punctuation',
});
