import { hide, preventAutoHideAsync } from 'expo-splash-screen';

/** Keeps the phone's launch screen up until the app has something to show. To be called before the first render. */
export function keepLaunchScreen(): void {
  preventAutoHideAsync().catch(() => {});
}

export const hideLaunchScreen = hide;
