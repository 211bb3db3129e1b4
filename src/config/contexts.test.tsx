import { act, renderHook } from '@testing-library/react';
import type { PropsWithChildren } from 'react';
import { MMKVStorage } from '../api-client/storage/MMKVStorage';
import * as keys from '../api-client/storage/storageKeys';
import { AppSettingsProvider, useAppSettings } from './AppSettingsContext';
import { ConfigProvider } from './ConfigContext';
import { createConfig } from './createConfig';
import { EnvProvider, useEnvironment } from './EnvironmentContext';
import { useSetting } from './useSetting';

beforeEach(() => MMKVStorage.clearAll());

describe('environment', () => {
  const config = createConfig();

  function start() {
    const replaceClient = jest.fn();
    const wrapper = ({ children }: PropsWithChildren) => (
      <ConfigProvider config={config}>
        <EnvProvider reinitializeZolvantClient={replaceClient}>{children}</EnvProvider>
      </ConfigProvider>
    );
    return { replaceClient, ...renderHook(useEnvironment, { wrapper }) };
  }

  test.each([
    [null, null, 'GLOBAL', 'GLOBAL', config.globalDomain],
    ['true', 'ASIA', 'TEST', 'ASIA', config.env.testDomain],
    ['1', 'ASIA', 'ASIA', 'ASIA', config.env.asiaDomain],
  ])('stored %s and %s', (isTest, storedRegion, environment, region, domain) => {
    if (isTest) MMKVStorage.setItem(keys.ENV_IS_TEST, isTest);
    if (storedRegion) MMKVStorage.setItem(keys.ENV_REGION, storedRegion);
    expect(start().result.current).toMatchObject({ environment, region, domain });
  });

  test('a change is stored and reinitializes the client, unless it affects no connection', () => {
    const { result, replaceClient } = start();
    act(() => result.current.setTestnet(true, true));
    act(() => result.current.setRegion('ASIA'));
    expect(replaceClient).not.toHaveBeenCalled();
    act(() => result.current.setTestnet(false));
    expect(replaceClient).toHaveBeenCalledTimes(1);
    expect(result.current.environment).toBe('ASIA');
    act(() => result.current.setRegion('GLOBAL'));
    expect(replaceClient).toHaveBeenCalledTimes(2);
    expect([MMKVStorage.getItem(keys.ENV_IS_TEST), MMKVStorage.getItem(keys.ENV_REGION)]).toEqual(['false', 'GLOBAL']);
  });

  test('nothing changes if the device has no storage left', () => {
    const { result, replaceClient } = start();
    jest.spyOn(MMKVStorage, 'hasRoom').mockReturnValueOnce(false).mockReturnValueOnce(false);
    act(() => expect(result.current.setTestnet(true)).toBe(false));
    act(() => expect(result.current.setRegion('ASIA')).toBe(false));
    expect(result.current.environment).toBe('GLOBAL');
    expect(replaceClient).not.toHaveBeenCalled();
  });
});

describe('app settings', () => {
  const start = () => renderHook(useAppSettings, { wrapper: AppSettingsProvider });

  test('missing, empty and invalid settings have their default', () => {
    MMKVStorage.setItem(keys.ORDER_CONFIRMATION_ENABLED_STORAGE_KEY, '');
    MMKVStorage.setItem(keys.BLOCK_RFQ_SELECTED_MAKERS, '["a"');
    expect(start().result.current).toMatchObject({
      language: null,
      pinEnabled: 'false',
      orderConfirmationEnabled: 'true',
      selectedMakers: [],
      onboardingCompletionState: {},
      isDontShowRegionSwitch: false,
    });
  });

  test('saving and deleting a setting takes effect at once', async () => {
    const { result } = start();
    act(() => result.current.saveSetting(keys.PIN_ENABLED_STORAGE_KEY, 'true'));
    act(() => result.current.saveSetting(keys.BLOCK_RFQ_SELECTED_MAKERS, '["ann"]'));
    expect(result.current).toMatchObject({ pinEnabled: 'true', selectedMakers: ['ann'] });
    await act(() => result.current.deleteSetting(keys.PIN_ENABLED_STORAGE_KEY));
    expect(result.current.pinEnabled).toBe('false');
  });

  test('a setting saved in another browser tab takes effect in this one', () => {
    const { result } = start();
    MMKVStorage.setItem(keys.PIN_ENABLED_STORAGE_KEY, 'true');
    act(() => void window.dispatchEvent(new StorageEvent('storage', { key: 'mmkv.default\\zolvant.pinEnabled' })));
    expect(result.current.pinEnabled).toBe('true');
  });

  test('a single setting is read and saved as a typed value', () => {
    const read = () =>
      [
        useSetting('orderConfirmationEnabled'),
        useSetting('tpslWarningConfirmedUserIds'),
        useSetting('futuresOrderType'),
      ] as const;
    const { result } = renderHook(read, { wrapper: AppSettingsProvider });
    expect(result.current.map(([value]) => value)).toEqual([true, [], null]);
    act(() => result.current[0][1](false));
    act(() => result.current[1][1](['7']));
    expect(result.current.map(([value]) => value)).toEqual([false, ['7'], null]);
    expect(MMKVStorage.getItem(keys.ORDER_CONFIRMATION_ENABLED_STORAGE_KEY)).toBe('false');
    expect(MMKVStorage.getItem(keys.TPSL_WARNING_CONFIRMED_USER_IDS)).toBe('["7"]');
  });
});
