/** Whether text is typed on the screen, of which the keyboard covers a part. */
export const hasScreenKeyboard = (): boolean => true;
