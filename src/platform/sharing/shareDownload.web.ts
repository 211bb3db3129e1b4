import { saveFile } from './saveFile.web';

/** The browser may start saving the file some time after the click. */
const KEPT_MS = 60_000;

export async function shareDownload(address: string, fileName: string): Promise<void> {
  const response = await fetch(address);
  if (!response.ok) throw new Error(`The server answered ${response.status}`);
  const content = URL.createObjectURL(await response.blob());
  saveFile(content, fileName);
  setTimeout(() => URL.revokeObjectURL(content), KEPT_MS);
}
