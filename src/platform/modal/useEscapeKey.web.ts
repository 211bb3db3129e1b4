import { useContext, useEffect } from 'react';
import { CoveredContext } from './CoveredContext';

/** Hears of the Escape key while `isActive` and not covered. Of several, the one that became active last hears of it. */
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
    // While text is being composed, the key only gives up its last letters
    if (key === 'Escape' && !isComposing) listeners.at(-1)?.();
  },
  // Text fields keep their keys from whoever listens after them
  { capture: true },
);
