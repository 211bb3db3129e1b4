export const LANGUAGE_STORAGE_KEY = 'zolvant.lang';
export const PIN_ENABLED_STORAGE_KEY = 'zolvant.pinEnabled';
export const PIN_CODE_STORAGE_KEY = 'zolvant.pinCode';
export const PIN_CODE_ATTEMPTS = 'zolvant.pinCodeAttempts';
/** Set if all logins were ended while the encrypted store could not be read. The next start deletes the rest. */
export const LOGINS_TO_FORGET = 'zolvant.loginsToForget';
/** Changes whenever all logins are ended. */
export const SIGN_OUT_MARK = 'zolvant.signOutMark';
export const BIOMETRIC_AUTH_ENABLED_STORAGE_KEY = 'zolvant.biometricAuthEnabled';
export const ORDER_CONFIRMATION_ENABLED_STORAGE_KEY = 'zolvant.orderConfirmationEnabled';
export const TRIGGER_CONFIRMATION_ENABLED_STORAGE_KEY = 'zolvant.triggerConfirmationEnabled';
export const DEEP_MARKET_CONFIRMATION_ENABLED_STORAGE_KEY = 'zolvant.deepIntoMarketConfirmationEnabled';
export const ORDER_NOTIFICATIONS_ENABLED_STORAGE_KEY = 'zolvant.orderNotificationsEnabled';
export const TRADE_NOTIFICATIONS_ENABLED_STORAGE_KEY = 'zolvant.tradeNotificationsEnabled';
export const IS_SWITCHING_ACCOUNT = 'zolvant.isSwitchingAccount';
export const IS_SWITCHING_FROM_MAIN_ACCOUNT = 'zolvant.isSwitchingFromMainAccount';
export const IS_SWITCHING_TO_MAIN_ACCOUNT = 'zolvant.isSwitchingToMainAccount';
export const FUTURES_BUY_SELL_TOGGLE = 'zolvant.futuresBuySellToggle';
export const FUTURES_ORDER_TYPE = 'zolvant.futuresOrderType';
export const OPTIONS_BUY_SELL_TOGGLE = 'zolvant.optionsBuySellToggle';
export const OPTIONS_ORDER_TYPE = 'zolvant.optionsOrderType';
export const SPOT_BUY_SELL_TOGGLE = 'zolvant.spotBuySellToggle';
export const SPOT_ORDER_TYPE = 'zolvant.spotOrderType';
export const TPSL_WARNING_CONFIRMED_USER_IDS = 'zolvant.tpslWarningConfirmedUserIds';
export const ONBOARDING_COMPLETION_STATE = 'zolvant.onboardingCompletionState';
export const IS_ASSETS_HIDDEN = 'zolvant.isAssetsHidden';
export const SPOT_CHART_SETTINGS_KEY = 'zolvant.spotChartSettings';
export const FUTURES_CHART_SETTINGS_KEY = 'zolvant.futuresChartSettings';
export const OPTIONS_CHART_SETTINGS_KEY = 'zolvant.optionsChartSettings';
export const FUTURES_SPREADS_CHART_SETTINGS_KEY = 'zolvant.futuresSpreadsChartSettings';
export const SPOT_CHART_INTERVAL_KEY = 'zolvant.spotChartInterval';
export const FUTURES_CHART_INTERVAL_KEY = 'zolvant.futuresChartInterval';
export const OPTIONS_CHART_INTERVAL_KEY = 'zolvant.optionsChartInterval';
export const FUTURES_SPREADS_CHART_INTERVAL_KEY = 'zolvant.futuresSpreadsChartInterval';
export const ENV_IS_TEST = 'zolvant.isTestnet';
export const ENV_REGION = 'zolvant.region';
export const OPTION_CHAIN_SETTINGS_KEY = 'zolvant.optionChainSettings';
export const BLOCK_RFQ_MAKERS_FAVORITES_STORAGE_KEY = 'zolvant.blockRfqMakersFavorites';
export const WAS_LEGAL_PAGE_SHOWN = 'zolvant.wasLegalPageShown';
export const BLOCK_RFQ_IS_DISCLOSE_IDENTITY = 'zolvant.blockRfqIsDiscloseIdentity';
export const BLOCK_RFQ_SELECTED_MAKERS = 'zolvant.blockRfqSelectedMakers';
export const IS_DONT_SHOW_REGION_SWITCH = 'zolvant.dontShowRegionSwitch';
export const RATE_APP_NOTIFICATION_DATE = 'RATE_APP_NOTIFICATION_DATE';
export const RATE_APP_NOTIFICATIONS_AMOUNT = 'RATE_APP_NOTIFICATIONS_AMOUNT';

/** Set once all settings of older builds have been moved. */
export const SETTINGS_MOVED = 'MMKV_MIGRATION_DONE';

/** Followed by an account id. In the encrypted store. */
export const API_KEY_PREFIX = 'API_KEY_';
