import type { MailAppTexts } from './openMailApp.types';

/** Browsers know no inbox, but have an e-mail program of the user's choice. */
export async function openMailApp(_texts: MailAppTexts): Promise<void> {
  window.location.href = 'mailto:';
}
