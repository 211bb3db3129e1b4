import { File, Paths } from 'expo-file-system';
import { shareAsync } from 'expo-sharing';

/** Downloads a JSON file and opens the share dialog. Rejects if the download fails. */
export async function shareDownload(address: string, fileName: string): Promise<void> {
  const file = await File.downloadFileAsync(address, new File(Paths.cache, fileName), { idempotent: true });
  await shareAsync(file.uri, { mimeType: 'application/json', UTI: 'public.json' });
}
