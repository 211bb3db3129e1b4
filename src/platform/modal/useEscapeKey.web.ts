import { useEffect } from 'react';

/** Hears of the Escape key while `isActive`. Of several, the one that became active last hears of it. */
export function useEscapeKey(isActive: boolean, onPress: () => void): void {
  useEffect(() => {
    if (!isActive) return;
    listeners.push(onPress);
    return () => {
      listeners.splice(listeners.lastIndexOf(onPress), 1);
    };
  }, [isActive, onPress]);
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
