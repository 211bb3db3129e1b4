/** Fetches one of the app's own pictures, so that it shows at once later. Phones have them all. */
export const loadPicture = async (_picture: number): Promise<void> => {};
