/** Texts of the phone's list of e-mail apps. */
export type MailAppTexts = { title: string; message: string; cancelLabel: string };
