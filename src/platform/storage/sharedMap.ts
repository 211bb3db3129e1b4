/** Only browsers run the app several times at once. */
export const sharedMap = <Value>(_name: string) => new Map<string, Value>();
