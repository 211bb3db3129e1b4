import { useContext, useEffect } from 'react';
import { CoveredContext } from './CoveredContext';

/**
 * Handles the Escape key while `isActive` and not covered. Of several listeners, only the one that became active last
 * is called.
 */
export function useEscapeKey(isActive: boolean, onPress: () => void): void {
  const isCovered = useContext(CoveredContext);
  useEffect(() => {
    if (!isActive || isCovered) return;
    listeners.push(onPress);
    return () => {
      listeners.splice(listeners.lastIndexOf(onPress), 1);
    };
  }, [isActive, isCovered, onPress]);
}

const listeners: (() => void)[] = [];

window.addEventListener(
  'keydown',
  ({ key, isComposing }) => {
    // During text composition, the key only cancels that
    if (key === 'Escape' && !isComposing) listeners.at(-1)?.();
  },
  // Text fields stop the event from bubbling
  { capture: true },
);
