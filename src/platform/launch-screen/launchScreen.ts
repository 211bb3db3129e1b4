import { hide, preventAutoHideAsync } from 'expo-splash-screen';

/** Keeps the phone's launch screen visible until the app has something to show. Call it before the first render. */
export function keepLaunchScreen(): void {
  preventAutoHideAsync().catch(() => {});
}

export const hideLaunchScreen = hide;
