/** Phones have no Escape key. */
export function useEscapeKey(_isActive: boolean, _onPress: () => void): void {}
