import { type ComponentRef, type RefObject, useEffect } from 'react';
import { AppState, Platform, type TextInput } from 'react-native';
import { focusField } from './focusField';

/** Opens the keyboard for the only field of a screen, again after each return to the app. */
export function useKeptFocus(field: RefObject<ComponentRef<typeof TextInput> | null>): void {
  useEffect(() => {
    const focus = () => focusField(field.current);
    focus();
    const onReturn = AppState.addEventListener('change', (state) => {
      if (state === 'active') focus();
    });
    // Android shows no keyboard before its window has the focus, which is a moment after the return
    const onWindowFocus = Platform.OS === 'android' ? AppState.addEventListener('focus', focus) : undefined;
    return () => {
      onReturn.remove();
      onWindowFocus?.remove();
    };
  }, [field]);
}
