import { Linking } from 'react-native';

/** Opens an address with the scheme of another app. Returns false if that app isn't installed. */
export const openOtherApp = (address: string): Promise<boolean> =>
  Linking.openURL(address).then(
    () => true,
    () => false,
  );
