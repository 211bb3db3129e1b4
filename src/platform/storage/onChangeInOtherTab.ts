/** Only browsers run the app several times on the same stores. */
export const onChangeInOtherTab =
  (_listener: () => void): (() => void) =>
  () => {};
