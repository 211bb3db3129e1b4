import { openInbox } from 'react-native-email-link';
import type { MailAppTexts } from './openMailApp.types';

/** Lets the user choose an e-mail app and opens its inbox. */
export async function openMailApp(texts: MailAppTexts): Promise<void> {
  try {
    await openInbox(texts);
  } catch (error) {
    console.info('No e-mail app was opened', error);
  }
}
