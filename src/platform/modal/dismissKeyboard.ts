import { Keyboard } from 'react-native';

/** Call this before opening something that the keyboard would cover. */
export const dismissKeyboard = () => Keyboard.dismiss();
