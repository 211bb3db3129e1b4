import { Linking } from 'react-native';

const SAFE_SCHEMES = ['https:', 'http:', 'mailto:', 'tel:'];

/** For addresses that are meant to lead to a page, and come from a feed. */
export const isPageAddress = (address: unknown): address is string =>
  typeof address === 'string' && /^https?:\/\//i.test(address);

/**
 * Opens an address outside the app. Some come from feeds and answers, so only those of pages, mail and phone numbers
 * are followed. False when nothing was opened.
 */
export async function openLink(address: string): Promise<boolean> {
  try {
    if (!SAFE_SCHEMES.includes(new URL(address).protocol)) return false;
    // Expo's own would leave the app's page in a browser
    await Linking.openURL(address);
    return true;
  } catch (error) {
    console.error('Could not open a link', error);
    return false;
  }
}
