import { checkForUpdateAsync, fetchUpdateAsync, isEnabled } from 'expo-updates';

/** Downloads a newer build of the app's own code, if there is one, for the next start. True when one is ready. */
export async function downloadUpdate(): Promise<boolean> {
  // Development builds have no update service
  if (__DEV__ || !isEnabled) return false;
  const { isAvailable } = await checkForUpdateAsync();
  if (isAvailable) await fetchUpdateAsync();
  return isAvailable;
}
