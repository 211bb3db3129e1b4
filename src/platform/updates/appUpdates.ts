import { checkForUpdateAsync, fetchUpdateAsync, isEnabled } from 'expo-updates';

/**
 * Downloads a newer version of the app's JavaScript, if there is one, for the next start. Returns true if one is ready.
 */
export async function downloadUpdate(): Promise<boolean> {
  // Development builds have no update service
  if (__DEV__ || !isEnabled) return false;
  const { isAvailable } = await checkForUpdateAsync();
  if (isAvailable) await fetchUpdateAsync();
  return isAvailable;
}
