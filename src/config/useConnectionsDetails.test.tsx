/*
 * Checks which host the public connection falls back to in each region and on the test network.
 * Region and network are stored before the app is created, and the request for connection
 * parameters is mocked.
 */
import { renderHook } from '@testing-library/react';
import { MMKVStorage } from '../api-client/storage/MMKVStorage';
import { ENV_IS_TEST, ENV_REGION } from '../api-client/storage/storageKeys';
import { createTestApp } from '../testing/createTestApp';
import { useConnectionsDetails } from './useConnectionsDetails';

// The last row shows that the test network takes precedence over the region.
test.each([
  ['GLOBAL', 'false', 'asia.zolvant.example'],
  ['ASIA', 'false', 'zolvant.example'],
  ['ASIA', 'true', 'test.zolvant.example'],
])('region %s, test network %s: the public connection falls back to %s', async (region, isTest, host) => {
  MMKVStorage.setItem(ENV_REGION, region);
  MMKVStorage.setItem(ENV_IS_TEST, isTest);
  const app = createTestApp();
  // The reply names another fallback endpoint, which must not end up in the result.
  jest.spyOn(app.client, 'fetchConnectionsParams').mockResolvedValue({ public: { wsFallbackEndpoint: 'wss://other' } });
  const { result } = renderHook(() => useConnectionsDetails(app.config.zolvantClient), app);
  expect((await result.current('public')).wsFallbackEndpoint).toBe(`wss://${host}/ws/api/v2`);
});
