import { reloadAppAsync } from 'expo';
import { isEnabled, reloadAsync } from 'expo-updates';
import splash from '../../assets/splash.jpg';

/** Restarts the whole app; only stored data survives. Resolves to false if that fails. */
export async function reloadApp(): Promise<boolean> {
  try {
    // Development builds have no update service
    if (!isEnabled) await reloadAppAsync();
    else
      await reloadAsync({
        reloadScreenOptions: {
          backgroundColor: '#fa0000',
          image: splash,
          imageResizeMode: 'cover',
          imageFullScreen: true,
          fade: true,
        },
      });
    return true;
  } catch (error) {
    console.error('Could not reload the app', error);
    return false;
  }
}
