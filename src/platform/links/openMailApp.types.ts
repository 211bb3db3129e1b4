/** What the phone's list of e-mail apps says. */
export type MailAppTexts = { title: string; message: string; cancelLabel: string };
