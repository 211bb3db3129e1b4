import { type ComponentRef, type RefObject, useContext, useEffect } from 'react';
import { AppState, Platform, type TextInput } from 'react-native';
import { CoveredContext } from '../modal/CoveredContext';
import { dismissKeyboard } from '../modal/dismissKeyboard';
import { focusField } from './focusField';

let focusKeeper: (() => void) | undefined;

/** Call this when something covered got the focus. The field that keeps it gets it back; without one, nothing has it. */
export const returnFocus = () => (focusKeeper ?? dismissKeyboard)();

/** Focuses the only field of a screen, and again after each return to the app or the screen. */
export function useKeptFocus(field: RefObject<ComponentRef<typeof TextInput> | null>): void {
  const isCovered = useContext(CoveredContext);
  useEffect(() => {
    if (isCovered) return;
    const focus = () => focusField(field.current);
    focus();
    focusKeeper = focus;
    const onReturn = AppState.addEventListener('change', (state) => {
      if (state === 'active') focus();
    });
    // Android opens no keyboard until its window has the focus, shortly after the return
    const onWindowFocus = Platform.OS === 'android' ? AppState.addEventListener('focus', focus) : undefined;
    return () => {
      if (focusKeeper === focus) focusKeeper = undefined;
      onReturn.remove();
      onWindowFocus?.remove();
    };
  }, [field, isCovered]);
}
