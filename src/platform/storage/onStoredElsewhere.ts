/** Only a browser runs the app more than once on the same stores. */
export const onStoredElsewhere =
  (_listener: () => void): (() => void) =>
  () => {};
