import { useCallback, useEffect, useRef, useState } from 'react';
import { hasScreenKeyboard } from '../../platform/keyboard/hasScreenKeyboard';
import { windowHeight } from '../../platform/layout/windowHeight';

/**
 * Whether a sheet has to make room for the keyboard. Its fields report when they get and lose the focus. Without a keyboard
 * on the screen it stays as it is: a button that moved away during a press would not be pressed. Only in a window lower than
 * `minHeight`, in px, it makes room all the same, to bring its buttons into view.
 */
export function useIsEditing(minHeight = 0): [isEditing: boolean, reportFocus: (isFocused: boolean) => void] {
  const [isEditing, setIsEditing] = useState(false);
  const leaving = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(leaving.current), []);
  const reportFocus = useCallback(
    (isFocused: boolean) => {
      clearTimeout(leaving.current);
      if (isFocused) setIsEditing(hasScreenKeyboard() || windowHeight() < minHeight);
      // The focus may only move to another field
      else leaving.current = setTimeout(() => setIsEditing(false), 1);
    },
    [minHeight],
  );
  return [isEditing, reportFocus];
}
