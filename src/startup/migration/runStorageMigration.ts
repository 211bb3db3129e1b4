import { MMKVStorage } from '../../api-client/storage/MMKVStorage';
import * as keys from '../../api-client/storage/storageKeys';
import { asyncStore } from '../../platform/async-store/asyncStore';
import type { SecureStore } from '../../platform/secure-store/SecureStore.types';
import { secureStore } from '../../platform/secure-store/secureStore';

const movedKeys = [
  keys.PIN_CODE_STORAGE_KEY,
  keys.OPTION_CHAIN_SETTINGS_KEY,
  keys.FUTURES_CHART_INTERVAL_KEY,
  keys.FUTURES_CHART_SETTINGS_KEY,
  keys.FUTURES_SPREADS_CHART_INTERVAL_KEY,
  keys.FUTURES_SPREADS_CHART_SETTINGS_KEY,
  keys.SPOT_CHART_INTERVAL_KEY,
  keys.SPOT_CHART_SETTINGS_KEY,
  keys.OPTIONS_CHART_INTERVAL_KEY,
  keys.OPTIONS_CHART_SETTINGS_KEY,
  keys.RATE_APP_NOTIFICATION_DATE,
  keys.RATE_APP_NOTIFICATIONS_AMOUNT,
  'blockRfqDrafts-mainnet',
  'blockRfqDrafts-testnet',
  keys.LANGUAGE_STORAGE_KEY,
  keys.PIN_ENABLED_STORAGE_KEY,
  keys.PIN_CODE_ATTEMPTS,
  keys.BIOMETRIC_AUTH_ENABLED_STORAGE_KEY,
  keys.ORDER_CONFIRMATION_ENABLED_STORAGE_KEY,
  keys.TRIGGER_CONFIRMATION_ENABLED_STORAGE_KEY,
  keys.DEEP_MARKET_CONFIRMATION_ENABLED_STORAGE_KEY,
  keys.ORDER_NOTIFICATIONS_ENABLED_STORAGE_KEY,
  keys.TRADE_NOTIFICATIONS_ENABLED_STORAGE_KEY,
  keys.FUTURES_BUY_SELL_TOGGLE,
  keys.FUTURES_ORDER_TYPE,
  keys.OPTIONS_BUY_SELL_TOGGLE,
  keys.OPTIONS_ORDER_TYPE,
  keys.SPOT_BUY_SELL_TOGGLE,
  keys.SPOT_ORDER_TYPE,
  keys.TPSL_WARNING_CONFIRMED_USER_IDS,
  keys.ONBOARDING_COMPLETION_STATE,
  keys.IS_ASSETS_HIDDEN,
  keys.WAS_LEGAL_PAGE_SHOWN,
  keys.BLOCK_RFQ_MAKERS_FAVORITES_STORAGE_KEY,
  keys.BLOCK_RFQ_IS_DISCLOSE_IDENTITY,
  keys.BLOCK_RFQ_SELECTED_MAKERS,
  keys.IS_SWITCHING_ACCOUNT,
  keys.IS_SWITCHING_FROM_MAIN_ACCOUNT,
  keys.IS_SWITCHING_TO_MAIN_ACCOUNT,
  keys.ENV_IS_TEST,
  keys.ENV_REGION,
];

/** Whether all settings of older builds have been moved. */
export const isStorageMigrated = () => MMKVStorage.containsKey(keys.SETTINGS_MOVED);

/** Ends the migration. Settings that haven't been moved yet stay behind. */
export const markStorageMigrated = () => void MMKVStorage.setItem(keys.SETTINGS_MOVED, '1');

/**
 * Moves the settings of older builds from the phone's keychain and the previous store, once. If the app is closed
 * meanwhile, or a store can't be read, the next start continues.
 */
export async function runStorageMigration(oldStores: SecureStore[] = [secureStore, asyncStore]): Promise<void> {
  if (isStorageMigrated()) return;
  try {
    const failures: unknown[] = [];
    for (const key of movedKeys) await moveEntry(key, oldStores, failures);
    if (failures.length) throw failures[0];
    markStorageMigrated();
  } catch (error) {
    console.warn('Migration failed, will retry next launch', error);
  }
}

/** For a reset of the app: deletes settings that an unfinished migration has left in the old stores. */
export async function deleteOldSettings(oldStores: SecureStore[] = [secureStore, asyncStore]): Promise<void> {
  await Promise.all(movedKeys.flatMap((key) => oldStores.map((store) => store.deleteItem(key).catch(() => {}))));
}

async function moveEntry(key: string, oldStores: SecureStore[], failures: unknown[]): Promise<void> {
  const isEncrypted = key === keys.PIN_CODE_STORAGE_KEY;
  if (isEncrypted && !MMKVStorage.hasSecrets) return void failures.push(new Error('no encrypted store'));
  for (const store of oldStores) {
    const value = await store.getItem(key).catch((error) => void failures.push(error));
    if (typeof value !== 'string') continue;
    // An existing entry is newer: from the store checked before, or set since a migration that failed
    const isKept = MMKVStorage.containsKey(key, isEncrypted) || MMKVStorage.setItem(key, value, isEncrypted);
    if (!isKept) return void failures.push(new Error('no room'));
    await store.deleteItem(key).catch(() => {});
    return;
  }
}
