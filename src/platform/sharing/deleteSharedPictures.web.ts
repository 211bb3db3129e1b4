/** Browsers save them as the user's own files. */
export function deleteSharedPictures(): void {}
