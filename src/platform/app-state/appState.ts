import { useSyncExternalStore } from 'react';
import { AppState } from 'react-native';

export const isAppActive = () => AppState.currentState === 'active';

/** Calls back whenever the app comes to the foreground or leaves it. Returns the way to stop. */
export function onAppStateChange(listener: () => void): () => void {
  const subscription = AppState.addEventListener('change', listener);
  return () => subscription.remove();
}

/** "inactive" is everything but the foreground. */
export function useAppState(): 'active' | 'inactive' {
  return useSyncExternalStore(onAppStateChange, isAppActive) ? 'active' : 'inactive';
}
