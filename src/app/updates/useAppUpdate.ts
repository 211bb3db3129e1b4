import { useEffect } from 'react';
import { Alert } from 'react-native';
import { t } from '../../i18n/translate';
import { useAppState } from '../../platform/app-state/appState';
import { reloadApp } from '../../platform/reload/reloadApp';
import { downloadUpdate } from '../../platform/updates/appUpdates';

/** Looks for a newer build whenever the app comes to the foreground, and offers to start it. */
export function useAppUpdate(): void {
  const appState = useAppState();
  useEffect(() => {
    if (appState === 'active') void updateApp();
  }, [appState]);
}

let isOffered = false;

async function updateApp(): Promise<void> {
  try {
    if (!(await downloadUpdate())) return;
  } catch (error) {
    console.error('The app could not be updated', error);
    return;
  }
  // Else each return to the app would lay another one over it
  if (isOffered) return;
  isOffered = true;
  const accept = () => {
    isOffered = false;
    void reloadApp();
  };
  Alert.alert(t('updates.newUpdateAvailableTitle'), t('updates.reloadAppInfo'), [{ text: 'OK', onPress: accept }]);
}
