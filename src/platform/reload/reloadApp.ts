import { reloadAppAsync } from 'expo';
import { isEnabled, reloadAsync } from 'expo-updates';
import splash from '../../assets/splash.jpg';

/** Starts the whole app again; only what is stored survives. Resolves false when it could not. */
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
