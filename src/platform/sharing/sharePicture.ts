import { File, Paths } from 'expo-file-system';
import { isAvailableAsync, shareAsync } from 'expo-sharing';

/**
 * Hands a picture to whichever app the user chooses. It also resolves when he chooses none.
 *
 * @param png in Base64
 */
export async function sharePicture(png: string, fileName: string): Promise<void> {
  const file = new File(Paths.document, fileName);
  await file.write(png, { encoding: 'base64' });
  if (!(await isAvailableAsync())) throw new Error('This phone can share nothing');
  await shareAsync(file.uri, { mimeType: 'image/png', UTI: 'public.png' });
}
