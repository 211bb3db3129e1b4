import { useSyncExternalStore } from 'react';
import { AppState } from 'react-native';

export const isAppActive = () => AppState.currentState === 'active';

/** Calls back whenever the app enters or leaves the foreground. Returns a function that stops it. */
export function onAppStateChange(listener: () => void): () => void {
  const subscription = AppState.addEventListener('change', listener);
  return () => subscription.remove();
}

/** "inactive" is everything except the foreground. */
export function useAppState(): 'active' | 'inactive' {
  return useSyncExternalStore(onAppStateChange, isAppActive) ? 'active' : 'inactive';
}
