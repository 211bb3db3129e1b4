import { openInbox } from 'react-native-email-link';

/** What the phone's list of e-mail apps says. */
export type MailAppTexts = { title: string; message: string; cancelLabel: string };

/** Opens the inbox of the e-mail app that the user chooses. */
export async function openMailApp(texts: MailAppTexts): Promise<void> {
  try {
    await openInbox(texts);
  } catch (error) {
    console.info('No e-mail app was opened', error);
  }
}
