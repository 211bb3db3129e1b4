/*
 * Checks when the rating hook asks for a store review and what it leaves in storage. Each row of
 * the table puts a date and a count into storage, runs the callback once, then compares the number
 * of prompts and the stored count. The store module is mocked, while the storage is real and
 * therefore emptied after each test.
 */
import { renderHook } from '@testing-library/react';
import { MMKVStorage } from '../api-client/storage/MMKVStorage';
import { RATE_APP_NOTIFICATION_DATE, RATE_APP_NOTIFICATIONS_AMOUNT } from '../api-client/storage/storageKeys';
import { isStoreReviewAvailable, requestStoreReview } from '../platform/store-review/storeReview';
import { useAppRating } from './useAppRating';

jest.mock('../platform/store-review/storeReview', () => ({
  isStoreReviewAvailable: jest.fn(async () => true),
  requestStoreReview: jest.fn(async () => {}),
}));

/**
 * The extra second puts the age just past the full day: 30 truncates to 30 days, which is not yet
 * more than 30, and 31 is the first that asks.
 */
const daysAgo = (days: number) => new Date(Date.now() - days * 86_400_000 - 1000).toString();

afterEach(() => {
  jest.clearAllMocks();
  MMKVStorage.clearAll();
});

test.each<[string, { date?: string; count?: string; isAvailable?: boolean }, string | undefined]>([
  ['the first success', {}, '1'],
  ['a month later', { date: daysAgo(31), count: '1' }, '2'],
  ['the same day', { date: daysAgo(0), count: '1' }, undefined],
  ['30 days later', { date: daysAgo(30), count: '1' }, undefined],
  ['after three times', { date: daysAgo(400), count: '3' }, undefined],
  ['a damaged date', { date: 'soon', count: '1' }, undefined],
  ['a damaged count', { count: 'two' }, undefined],
  ['a device without the prompt', { isAvailable: false }, undefined],
])('a review is asked for within limits: %s', async (_, { date, count, isAvailable = true }, newCount) => {
  if (date) MMKVStorage.setItem(RATE_APP_NOTIFICATION_DATE, date);
  if (count) MMKVStorage.setItem(RATE_APP_NOTIFICATIONS_AMOUNT, count);
  jest.mocked(isStoreReviewAvailable).mockResolvedValue(isAvailable);
  await renderHook(useAppRating).result.current();
  expect(requestStoreReview).toHaveBeenCalledTimes(newCount ? 1 : 0);
  // Without a prompt the stored text must stay untouched, even a damaged one such as "two".
  expect(MMKVStorage.getItem(RATE_APP_NOTIFICATIONS_AMOUNT)).toBe(newCount ?? count ?? null);
});

test('a prompt that failed does not count', async () => {
  // Clearing the mocks keeps their implementations, so the false from the last row would still
  // apply here.
  jest.mocked(isStoreReviewAvailable).mockResolvedValue(true);
  jest.mocked(requestStoreReview).mockRejectedValueOnce(new Error('no store'));
  await expect(renderHook(useAppRating).result.current()).rejects.toThrow('no store');
  // The count is written after the prompt resolves, so a rejection leaves storage empty.
  expect(MMKVStorage.getItem(RATE_APP_NOTIFICATIONS_AMOUNT)).toBeNull();
});
