import type { MailAppTexts } from './openMailApp.types';

/** Browsers can't open an inbox, only start a new mail in the user's e-mail program. */
export async function openMailApp(_texts: MailAppTexts): Promise<void> {
  window.location.href = 'mailto:';
}
