/** A bare code such as "pt". The library would also prepare the browser's number formats, a twentieth of the start. */
export const getDeviceLanguage = (): string => navigator.language.split('-', 1)[0] ?? '';
