import { useEffect, useRef } from 'react';
import { Alert } from 'react-native';
import { t } from '../../i18n/translate';
import { useAppState } from '../../platform/app-state/appState';
import { reloadApp } from '../../platform/reload/reloadApp';
import { downloadUpdate } from '../../platform/updates/appUpdates';

/** Checks for an update whenever the app enters the foreground, and offers to restart with it. */
export function useAppUpdate(): void {
  const appState = useAppState();
  const isOffered = useRef(false);
  useEffect(() => {
    if (appState === 'active') void updateApp(isOffered);
  }, [appState]);
}

async function updateApp(isOffered: { current: boolean }): Promise<void> {
  try {
    if (!(await downloadUpdate())) return;
  } catch (error) {
    console.error('The app could not be updated', error);
    return;
  }
  // Otherwise each return to the app would open another dialog
  if (isOffered.current) return;
  isOffered.current = true;
  const accept = () => {
    isOffered.current = false;
    void reloadApp();
  };
  Alert.alert(t('updates.newUpdateAvailableTitle'), t('updates.reloadAppInfo'), [{ text: 'OK', onPress: accept }]);
}
