import { useCallback, useEffect, useRef, useState } from 'react';
import { hasScreenKeyboard } from '../../platform/keyboard/hasScreenKeyboard';

/**
 * Whether a sheet has to make room for the keyboard. Its fields report when they get and lose the focus. Without a keyboard
 * on the screen it stays as it is: a button that moved away during a press would not be pressed.
 */
export function useIsEditing(): [isEditing: boolean, reportFocus: (isFocused: boolean) => void] {
  const [isEditing, setIsEditing] = useState(false);
  const leaving = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(leaving.current), []);
  const reportFocus = useCallback((isFocused: boolean) => {
    clearTimeout(leaving.current);
    if (isFocused) setIsEditing(hasScreenKeyboard());
    // The focus may only move to another field
    else leaving.current = setTimeout(() => setIsEditing(false), 1);
  }, []);
  return [isEditing, reportFocus];
}
