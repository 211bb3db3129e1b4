import { useRef } from 'react';

/** The action, but a call while the last one is under way does nothing, such as the second press of a double press. */
export function useOneAtATime(action: () => Promise<void>): () => Promise<void> {
  const isRunning = useRef(false);
  return async () => {
    if (isRunning.current) return;
    isRunning.current = true;
    try {
      await action();
    } finally {
      isRunning.current = false;
    }
  };
}
