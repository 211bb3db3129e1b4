/*
 * Focuses a field once its component is mounted and the app is active, and again whenever the app
 * becomes active.
 */
import { type ComponentRef, type RefObject, useEffect } from 'react';
import type { TextInput } from 'react-native';
import { useAppState } from '../app-state/appState';

export function useKeptFocus(field: RefObject<ComponentRef<typeof TextInput> | null>): void {
  const isActive = useAppState() === 'active';
  useEffect(() => {
    if (isActive) field.current?.focus();
  }, [field, isActive]);
}
