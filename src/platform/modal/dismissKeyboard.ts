import { Keyboard } from 'react-native';

/** Ends the typing, before something opens that the keyboard would cover. */
export const dismissKeyboard = () => Keyboard.dismiss();
