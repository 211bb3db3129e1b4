import { Linking } from 'react-native';

/** Opens one of the app's own addresses in the app that it belongs to. False when there is none. */
export const openOtherApp = (address: string): Promise<boolean> =>
  Linking.openURL(address).then(
    () => true,
    () => false,
  );
