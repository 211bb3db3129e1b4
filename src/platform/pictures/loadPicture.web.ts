import { Image } from 'react-native';

/** Preloads one of the app's pictures, so that it later shows at once. Never rejects. */
export async function loadPicture(picture: number): Promise<void> {
  // Converted to a string, the asset is its address
  await Image.prefetch(String(picture)).catch(() => false);
}
