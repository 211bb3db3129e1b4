import { renderHook } from '@testing-library/react';
import type { PropsWithChildren } from 'react';
import { ZolvantClient } from '../api-client/client/ZolvantClient.ts';
import { ZolvantClientProvider } from '../api-client/react/ZolvantClientContext';
import { MMKVStorage } from '../api-client/storage/MMKVStorage.ts';
import { ENV_IS_TEST, ENV_REGION } from '../api-client/storage/storageKeys.ts';
import { ConfigProvider } from './ConfigContext';
import { createConfig } from './createConfig';
import { EnvProvider } from './EnvironmentContext';
import { useConnectionsDetails } from './useConnectionsDetails';

test.each([
  ['GLOBAL', 'false', 'asia.zolvant.example'],
  ['ASIA', 'false', 'zolvant.example'],
  ['ASIA', 'true', 'test.zolvant.example'],
])('region %s, test network %s: the public connection falls back to %s', async (region, isTest, host) => {
  MMKVStorage.setItem(ENV_REGION, region);
  MMKVStorage.setItem(ENV_IS_TEST, isTest);
  const client = new ZolvantClient();
  jest.spyOn(client, 'fetchConnectionsParams').mockResolvedValue({ public: { wsFallbackEndpoint: 'wss://other' } });
  const config = createConfig();
  const wrapper = ({ children }: PropsWithChildren) => (
    <ConfigProvider config={config}>
      <ZolvantClientProvider zolvantClient={client}>
        <EnvProvider reinitializeZolvantClient={() => {}}>{children}</EnvProvider>
      </ZolvantClientProvider>
    </ConfigProvider>
  );
  const { result } = renderHook(() => useConnectionsDetails(config.zolvantClient), { wrapper });
  expect((await result.current('public')).wsFallbackEndpoint).toBe(`wss://${host}/ws/api/v2`);
});
