/** A browser has handed them to the user. */
export function deleteSharedPictures(): void {}
