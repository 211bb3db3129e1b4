/** Phones have no such key. */
export function useEscapeKey(_isActive: boolean, _onPress: () => void): void {}
