/** Never on phones, whose number keyboards write each character at once. */
export const isComposing = (): boolean => false;

export function onceComposed(_callback: () => void): void {}
