import { type ComponentRef, type RefObject, useContext, useEffect } from 'react';
import { AppState, Platform, type TextInput } from 'react-native';
import { CoveredContext } from '../modal/CoveredContext';
import { focusField } from './focusField';

/** Opens the keyboard for the only field of a screen, again after each return to the app or to the screen. */
export function useKeptFocus(field: RefObject<ComponentRef<typeof TextInput> | null>): void {
  const isCovered = useContext(CoveredContext);
  useEffect(() => {
    if (isCovered) return;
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
  }, [field, isCovered]);
}
