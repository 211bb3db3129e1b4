/** Preloads one of the app's pictures. Does nothing on phones, where all are installed. */
export const loadPicture = async (_picture: number): Promise<void> => {};
