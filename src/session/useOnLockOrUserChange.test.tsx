import { act, renderHook } from '@testing-library/react';
import { MMKVStorage } from '../api-client/storage/MMKVStorage';
import { PIN_ENABLED_STORAGE_KEY } from '../api-client/storage/storageKeys';
import { createTestApp } from '../testing/createTestApp';
import { useLocalAuthState } from './LocalAuthStateContext';
import { useOnLockOrUserChange } from './useOnLockOrUserChange';

afterEach(() => MMKVStorage.clearAll());

test('each lock and each change of user calls back, also on a screen opened before the login', async () => {
  MMKVStorage.setItem(PIN_ENABLED_STORAGE_KEY, 'true');
  const app = createTestApp();
  const onEnd = jest.fn();
  const { result } = renderHook(() => {
    useOnLockOrUserChange(onEnd);
    return useLocalAuthState();
  }, app);
  const unlock = (isUnlocked: boolean) => act(() => result.current.setIsAuthenticated(isUnlocked));
  unlock(true);
  await app.logIn();
  for (const end of [() => unlock(false), () => app.logIn(6), () => unlock(false)]) {
    unlock(true);
    onEnd.mockClear();
    await end();
    expect(onEnd).toHaveBeenCalledTimes(1);
  }
});
