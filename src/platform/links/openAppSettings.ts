import { openSettings } from 'expo-linking';

/** Opens the app's page in the device's settings. Does nothing in browsers. */
export async function openAppSettings(): Promise<void> {
  try {
    await openSettings();
  } catch (error) {
    console.info('Could not open the settings', error);
  }
}
