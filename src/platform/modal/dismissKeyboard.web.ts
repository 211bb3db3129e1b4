/** Does nothing: a covered field loses the focus anyway, and only gets it back afterwards if it still had it. */
export const dismissKeyboard = () => {};
