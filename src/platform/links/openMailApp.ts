import { openInbox } from 'react-native-email-link';
import type { MailAppTexts } from './openMailApp.types';

/** Opens the inbox of the e-mail app that the user chooses. */
export async function openMailApp(texts: MailAppTexts): Promise<void> {
  try {
    await openInbox(texts);
  } catch (error) {
    console.info('No e-mail app was opened', error);
  }
}
