/** A field that is covered loses the focus anyway, and gets it back afterwards unless it had lost it before. */
export const dismissKeyboard = () => {};
