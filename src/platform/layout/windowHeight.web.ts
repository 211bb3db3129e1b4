/** In browsers, React Native's height excludes the keyboard. */
export const windowHeight = (): number => document.documentElement.clientHeight;
