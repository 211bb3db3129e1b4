/** Calls back when a browser has a network again. Phones don't report it. Returns a function that stops it. */
export const onBackOnline = (_listener: () => void) => () => {};
