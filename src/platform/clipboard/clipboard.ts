import { getStringAsync, hasStringAsync, setStringAsync } from 'expo-clipboard';

export async function writeClipboard(text: string): Promise<void> {
  await setStringAsync(text);
}

/** Plain text of the clipboard, "" when it holds none, null when the user doesn't let the app read it. */
export async function readClipboard(): Promise<string | null> {
  try {
    const text = await getStringAsync();
    // iPhones give no text to an app that may not paste, but say that there is one
    return text || !(await hasStringAsync()) ? text : null;
  } catch {
    return null;
  }
}
