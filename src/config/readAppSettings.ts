import { MMKVStorage } from '../api-client/storage/MMKVStorage.ts';
import * as keys from '../api-client/storage/storageKeys.ts';

export type AppSettings = ReturnType<typeof readAppSettings>;

/** All settings of the device. Flags are the texts "true" and "false", as they are stored. */
export function readAppSettings() {
  return {
    language: text(keys.LANGUAGE_STORAGE_KEY),
    pinEnabled: text(keys.PIN_ENABLED_STORAGE_KEY) ?? 'false',
    biometricAuthEnabled: text(keys.BIOMETRIC_AUTH_ENABLED_STORAGE_KEY) ?? 'false',
    orderConfirmationEnabled: text(keys.ORDER_CONFIRMATION_ENABLED_STORAGE_KEY) ?? 'true',
    deepIntoMarketConfirmationEnabled: text(keys.DEEP_MARKET_CONFIRMATION_ENABLED_STORAGE_KEY) ?? 'true',
    orderNotificationsEnabled: text(keys.ORDER_NOTIFICATIONS_ENABLED_STORAGE_KEY) ?? 'true',
    tradeNotificationsEnabled: text(keys.TRADE_NOTIFICATIONS_ENABLED_STORAGE_KEY) ?? 'true',
    isSwitchingAccount: text(keys.IS_SWITCHING_ACCOUNT) ?? 'false',
    triggerConfirmationEnabled: text(keys.TRIGGER_CONFIRMATION_ENABLED_STORAGE_KEY) ?? 'true',
    futuresBuySellToggle: text(keys.FUTURES_BUY_SELL_TOGGLE),
    futuresOrderType: text(keys.FUTURES_ORDER_TYPE),
    optionsBuySellToggle: text(keys.OPTIONS_BUY_SELL_TOGGLE),
    optionsOrderType: text(keys.OPTIONS_ORDER_TYPE),
    spotBuySellToggle: text(keys.SPOT_BUY_SELL_TOGGLE),
    spotOrderType: text(keys.SPOT_ORDER_TYPE),
    /** JSON list of user ids, left as text. */
    tpslWarningConfirmedUserIds: text(keys.TPSL_WARNING_CONFIRMED_USER_IDS),
    onboardingCompletionState: parsed<Record<string, boolean>>(keys.ONBOARDING_COMPLETION_STATE, {}),
    isAssetsHidden: text(keys.IS_ASSETS_HIDDEN) ?? 'false',
    favoriteMakers: parsed<string[]>(keys.BLOCK_RFQ_MAKERS_FAVORITES_STORAGE_KEY, []),
    wasLegalPageShown: text(keys.WAS_LEGAL_PAGE_SHOWN) ?? 'false',
    isDiscloseIdentity: text(keys.BLOCK_RFQ_IS_DISCLOSE_IDENTITY) ?? 'false',
    selectedMakers: parsed<string[]>(keys.BLOCK_RFQ_SELECTED_MAKERS, []),
    isDontShowRegionSwitch: parsed<boolean>(keys.IS_DONT_SHOW_REGION_SWITCH, false),
  };
}

function text(key: string): string | null {
  return MMKVStorage.getItem(key) || null;
}

function parsed<T>(key: string, fallback: T): T {
  try {
    return (JSON.parse(text(key) ?? 'null') as T | null) ?? fallback;
  } catch {
    return fallback;
  }
}
