import { requireOptionalNativeModule } from 'expo';

interface StoreReviewModule {
  isAvailableAsync?: () => Promise<boolean>;
  requestReview: () => Promise<void>;
}

// Not the package's own functions: without a prompt, they open the store's page, which takes users out of the app
const prompt = requireOptionalNativeModule<StoreReviewModule>('ExpoStoreReview');

/** Whether this device can ask for a review within the app. */
export const isStoreReviewAvailable = async (): Promise<boolean> => (await prompt?.isAvailableAsync?.()) ?? false;

/** The store decides whether its prompt really shows. */
export const requestStoreReview = async (): Promise<void> => prompt?.requestReview();
