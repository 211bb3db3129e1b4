import { File, Paths } from 'expo-file-system';
import { shareAsync } from 'expo-sharing';

/** Fetches a JSON file and hands it to whichever app the user chooses. Rejects unless the server gives the file. */
export async function shareDownload(address: string, fileName: string): Promise<void> {
  const file = await File.downloadFileAsync(address, new File(Paths.cache, fileName), { idempotent: true });
  await shareAsync(file.uri, { mimeType: 'application/json', UTI: 'public.json' });
}
