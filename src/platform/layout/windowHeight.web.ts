/** React Native's own height is that above the keyboard here. */
export const windowHeight = (): number => document.documentElement.clientHeight;
