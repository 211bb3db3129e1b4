import { Image } from 'react-native';

/** Fetches one of the app's own pictures, so that it shows at once later. A failure shows when the picture does. */
export async function loadPicture(picture: number): Promise<void> {
  // As a text it is its address
  await Image.prefetch(String(picture)).catch(() => false);
}
