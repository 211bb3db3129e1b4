import { getStringAsync, hasStringAsync, setStringAsync } from 'expo-clipboard';

export async function writeClipboard(text: string): Promise<void> {
  await setStringAsync(text);
}

/** The text in the clipboard, "" if there is none, null if the user doesn't let the app read it. */
export async function readClipboard(): Promise<string | null> {
  try {
    const text = await getStringAsync();
    // If pasting isn't allowed, iPhones return no text but report that there is one
    return text || !(await hasStringAsync()) ? text : null;
  } catch {
    return null;
  }
}
