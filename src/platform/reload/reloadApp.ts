import { reloadAppAsync } from 'expo';
import { isEnabled, reloadAsync } from 'expo-updates';
import splash from '../../assets/splash.jpg';

/** Starts the whole app again; only what is stored survives. */
export async function reloadApp(): Promise<void> {
  try {
    // Development builds have no update service
    if (!isEnabled) return await reloadAppAsync();
    await reloadAsync({
      reloadScreenOptions: {
        backgroundColor: '#fa0000',
        image: splash,
        imageResizeMode: 'cover',
        imageFullScreen: true,
        fade: true,
      },
    });
  } catch (error) {
    console.error('Could not reload the app', error);
  }
}
