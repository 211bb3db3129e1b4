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

/** For a host whose sheets cover the rest. Returns what ends that. */
export function reportOpenSheets(): () => void {
  add(1);
  return () => add(-1);
}

/** Whether a sheet has to be dealt with first. For what stands outside of all hosts. */
export const useIsSheetOpen = (): boolean => useSyncExternalStore(subscribe, () => hostsWithSheets > 0);
