import { useLayoutEffect, useState, useSyncExternalStore } from 'react';

/** Who wants to show something, the first of whom does. */
let queue: readonly object[] = [];
const listeners = new Set<() => void>();

function setQueue(next: readonly object[]): void {
  queue = next;
  for (const listener of listeners) listener();
}

const subscribe = (listener: () => void) => {
  listeners.add(listener);
  return () => void listeners.delete(listener);
};

/** Lets one of several callers show itself: true from its turn on until it no longer wants to. */
export function useSheetTurn(isWanted: boolean): boolean {
  const [caller] = useState(() => ({}));
  useLayoutEffect(() => {
    if (!isWanted) return;
    setQueue([...queue, caller]);
    return () => setQueue(queue.filter((other) => other !== caller));
  }, [isWanted, caller]);
  return useSyncExternalStore(subscribe, () => queue[0] === caller);
}
