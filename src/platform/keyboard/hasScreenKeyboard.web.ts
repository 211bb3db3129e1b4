// Some phones claim that a finger can hover
export const hasScreenKeyboard = (): boolean => matchMedia('(hover: none), (pointer: coarse)').matches;
