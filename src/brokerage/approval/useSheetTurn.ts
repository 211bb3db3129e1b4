import { useLayoutEffect, useState, useSyncExternalStore } from 'react';

/** Callers waiting to be shown; the first one is. */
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

/** Lets only one of several callers show at a time: true from the caller's turn on, while `isWanted`. */
export function useSheetTurn(isWanted: boolean): boolean {
  const [caller] = useState(() => ({}));
  useLayoutEffect(() => {
    if (!isWanted) return;
    setQueue([...queue, caller]);
    return () => setQueue(queue.filter((other) => other !== caller));
  }, [isWanted, caller]);
  return useSyncExternalStore(subscribe, () => queue[0] === caller);
}
