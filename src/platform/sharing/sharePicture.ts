import { File, Paths } from 'expo-file-system';
import { isAvailableAsync, shareAsync } from 'expo-sharing';

/**
 * Opens the share dialog for a picture. Also resolves if the user cancels it.
 *
 * @param png in Base64
 */
export async function sharePicture(png: string, fileName: string): Promise<void> {
  const file = new File(Paths.document, fileName);
  await file.write(png, { encoding: 'base64' });
  if (!(await isAvailableAsync())) throw new Error('This phone can share nothing');
  await shareAsync(file.uri, { mimeType: 'image/png', UTI: 'public.png' });
}
