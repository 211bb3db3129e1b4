/** A browser's back button moves between pages instead. */
export function useBackButton(_isActive: boolean, _onPress: () => void): void {}
