import { useSyncExternalStore } from 'react';

let hostsWithSheets = 0;
const listeners = new Set<() => void>();

function add(change: number): void {
  hostsWithSheets += change;
  for (const listener of listeners) listener();
}

const subscribe = (listener: () => void) => {
  listeners.add(listener);
  return () => void listeners.delete(listener);
};

/** Called by a host when its sheets block the screen. Returns a function for when they no longer do. */
export function reportOpenSheets(): () => void {
  add(1);
  return () => add(-1);
}

/** Whether a modal sheet is open. For components outside of all hosts. */
export const useIsSheetOpen = (): boolean => useSyncExternalStore(subscribe, () => hostsWithSheets > 0);
