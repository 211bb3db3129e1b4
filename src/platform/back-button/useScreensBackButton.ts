/** On phones the navigation library listens to the button by itself. */
export function useScreensBackButton(_steps: number, _goBack: () => void): void {}
