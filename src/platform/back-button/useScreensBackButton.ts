/** On phones, the navigation library handles the button itself. */
export function useScreensBackButton(_steps: number, _goBack: () => void): void {}
