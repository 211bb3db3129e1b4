import { type ComponentRef, type RefObject, useContext, useEffect } from 'react';
import { AppState, Platform, type TextInput } from 'react-native';
import { CoveredContext } from '../modal/CoveredContext';
import { focusField } from './focusField';

/** Focuses the only field of a screen, and again after each return to the app or the screen. */
export function useKeptFocus(field: RefObject<ComponentRef<typeof TextInput> | null>): void {
  const isCovered = useContext(CoveredContext);
  useEffect(() => {
    if (isCovered) return;
    const focus = () => focusField(field.current);
    focus();
    const onReturn = AppState.addEventListener('change', (state) => {
      if (state === 'active') focus();
    });
    // Android opens no keyboard until its window has the focus, shortly after the return
    const onWindowFocus = Platform.OS === 'android' ? AppState.addEventListener('focus', focus) : undefined;
    return () => {
      onReturn.remove();
      onWindowFocus?.remove();
    };
  }, [field, isCovered]);
}
