import { useRef, useState } from 'react';

/**
 * The action, and whether it is under way. A call meanwhile does nothing, such as the second press of a double press.
 */
export function useOneAtATime<Args extends unknown[]>(
  action: (...args: Args) => Promise<void>,
): [run: (...args: Args) => Promise<void>, isRunning: boolean] {
  // The state alone would only hold back what comes after the next drawing
  const isTaken = useRef(false);
  const [isRunning, setIsRunning] = useState(false);
  const run = async (...args: Args) => {
    if (isTaken.current) return;
    isTaken.current = true;
    setIsRunning(true);
    try {
      await action(...args);
    } finally {
      isTaken.current = false;
      setIsRunning(false);
    }
  };
  return [run, isRunning];
}
