import type { RunningExchange } from '../../local-exchange/server';
import { MMKVStorage } from '../api-client/storage/MMKVStorage';
import { PIN_ENABLED_STORAGE_KEY } from '../api-client/storage/storageKeys';
import { startTestExchange } from './startTestExchange';

/** Starts an exchange with frozen markets, for an app with a PIN. Hides the expected errors in the console. */
export async function startLockableExchange(): Promise<RunningExchange> {
  MMKVStorage.clearAll();
  MMKVStorage.setItem(PIN_ENABLED_STORAGE_KEY, 'true');
  for (const level of ['info', 'warn', 'error'] as const) jest.spyOn(console, level).mockImplementation(() => {});
  const exchange = await startTestExchange();
  exchange.control.freeze();
  return exchange;
}
