import { type KeyboardTypeOptions, Platform } from 'react-native';

/** A number keyboard with a minus sign, which the usual ones lack. */
export const signedNumberKeyboard: KeyboardTypeOptions = Platform.select({
  android: 'numeric',
  default: 'numbers-and-punctuation',
});
