/** Only a browser runs the app more than once on the same stores. */
export const onChangeInOtherTab =
  (_listener: () => void): (() => void) =>
  () => {};
