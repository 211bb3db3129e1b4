import { Linking } from 'react-native';

const SAFE_SCHEMES = ['https:', 'http:', 'mailto:', 'tel:'];

/** Checks addresses from a feed that should lead to a web page. */
export const isPageAddress = (address: unknown): address is string =>
  typeof address === 'string' && /^https?:\/\//i.test(address);

/**
 * Opens an address outside the app. As some come from feeds and responses, only web pages, mail and phone numbers are
 * allowed. Returns false if nothing was opened.
 */
export async function openLink(address: string): Promise<boolean> {
  try {
    if (!SAFE_SCHEMES.includes(new URL(address).protocol)) return false;
    // Not Expo's function, which would leave the app's page in a browser
    await Linking.openURL(address);
    return true;
  } catch (error) {
    console.error('Could not open a link', error);
    return false;
  }
}
