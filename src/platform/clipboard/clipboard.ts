import { getStringAsync, setStringAsync } from 'expo-clipboard';

export async function writeClipboard(text: string): Promise<void> {
  await setStringAsync(text);
}

/** Plain text of the clipboard, "" when it holds none, null when the user doesn't let the app read it. */
export async function readClipboard(): Promise<string | null> {
  try {
    return await getStringAsync();
  } catch {
    return null;
  }
}
