import { useCallback } from 'react';
import { MMKVStorage } from '../api-client/storage/MMKVStorage';
import { RATE_APP_NOTIFICATION_DATE, RATE_APP_NOTIFICATIONS_AMOUNT } from '../api-client/storage/storageKeys';
import { isStoreReviewAvailable, requestStoreReview } from '../platform/store-review/storeReview';

const MAX_PROMPTS = 3;
const PAUSE_DAYS = 30;
const DAY_MS = 86_400_000;

/** Asks for a review in the store, at most three times and never twice within a month. Call it after a success. */
export const useAppRating = () => useCallback(askForRating, []);

async function askForRating(): Promise<void> {
  if (!(await isStoreReviewAvailable())) return;
  const lastDate = MMKVStorage.getItem(RATE_APP_NOTIFICATION_DATE);
  const count = Number(MMKVStorage.getItem(RATE_APP_NOTIFICATIONS_AMOUNT) ?? 0);
  const daysSince =
    lastDate === null ? Number.POSITIVE_INFINITY : Math.trunc((Date.now() - Date.parse(lastDate)) / DAY_MS);
  // Written this way round so that damaged texts, which give NaN, prevent the prompt
  if (!(daysSince > PAUSE_DAYS && count < MAX_PROMPTS)) return;
  await requestStoreReview();
  MMKVStorage.setItem(RATE_APP_NOTIFICATION_DATE, new Date().toString());
  MMKVStorage.setItem(RATE_APP_NOTIFICATIONS_AMOUNT, String(count + 1));
}
