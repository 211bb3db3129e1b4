/**
 * Browsers get no review prompt: it counts as unavailable, and requesting it does nothing.
 */
export const isStoreReviewAvailable = async (): Promise<boolean> => false;
export const requestStoreReview = async (): Promise<void> => {};
