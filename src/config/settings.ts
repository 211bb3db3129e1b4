/*
 * Describes each stored setting by its storage key and its conversions, and reads them all at once
 * into a record. Data goes from stored text through `toRecord` into the record, from there through
 * `toValue` to a typed value, and back to text through `toText`. Three builders cover the common
 * kinds, each with a fallback for text that is absent or unusable. Reading is synchronous, so the
 * storage has to be open by then.
 */
import { MMKVStorage } from '../api-client/storage/MMKVStorage';
import { isRecord, isTexts, parseStored } from '../api-client/storage/parseStored';
import * as keys from '../api-client/storage/storageKeys';

/** How a setting is converted between its stored text, `useAppSettings` (record) and `useSetting` (value). */
export type Setting<Value, InRecord> = {
  key: string;
  /** Converts the stored text, or null if there is none, to what `useAppSettings` returns. */
  toRecord: (text: string | null) => InRecord;
  toValue: (inRecord: InRecord) => Value;
  toText: (value: Value) => string;
};

/**
 * The record holds text, so a flag has to go through `toValue` before it is tested: the string
 * "false" is truthy. A fallback function runs on each read that finds neither "true" nor "false",
 * not when `settings` is built, so it can look at what is stored at that time.
 */
const flag = (key: string, fallback: boolean | (() => boolean)): Setting<boolean, string> => ({
  key,
  toRecord: (text) => {
    if (text === 'true' || text === 'false') return text;
    return String(typeof fallback === 'function' ? fallback() : fallback);
  },
  toValue: (text) => text === 'true',
  toText: String,
});

/**
 * `Fallback` is inferred: null makes the value `string | null`, while 'false' leaves it a plain
 * string.
 */
const text = <Fallback extends string | null>(
  key: string,
  fallback: Fallback,
): Setting<string | Fallback, string | Fallback> => ({
  key,
  // `||` also replaces an empty stored text, which `??` would keep.
  toRecord: (stored) => stored || fallback,
  toValue: (stored) => stored,
  toText: (value) => value ?? '',
});

/**
 * The same fallback object is returned on each read, so callers must not change it in place: a
 * push to an empty `favoriteMakers` would alter the fallback for later reads.
 */
const json = <Value>(key: string, fallback: Value, isValid: (value: unknown) => boolean): Setting<Value, Value> => ({
  key,
  // `isValid` guards the shape at run time, since `Value` is only a claim to the compiler. `??`
  // keeps a valid `false`.
  toRecord: (stored) => parseStored<Value>(stored, isValid) ?? fallback,
  toValue: (value) => value,
  toText: JSON.stringify,
});

/** An older build's PIN has moved here, but the setting whether it locks the app may not have been readable yet. */
const isPinUnsettled = () =>
  !MMKVStorage.containsKey(keys.SETTINGS_MOVED) && MMKVStorage.containsKey(keys.PIN_CODE_STORAGE_KEY, true);

/**
 * The property names are separate from the storage keys, so renaming a property leaves the stored
 * data where it is.
 */
export const settings = {
  language: text(keys.LANGUAGE_STORAGE_KEY, null),
  pinEnabled: flag(keys.PIN_ENABLED_STORAGE_KEY, isPinUnsettled),
  biometricAuthEnabled: flag(keys.BIOMETRIC_AUTH_ENABLED_STORAGE_KEY, false),
  orderConfirmationEnabled: flag(keys.ORDER_CONFIRMATION_ENABLED_STORAGE_KEY, true),
  deepIntoMarketConfirmationEnabled: flag(keys.DEEP_MARKET_CONFIRMATION_ENABLED_STORAGE_KEY, true),
  orderNotificationsEnabled: flag(keys.ORDER_NOTIFICATIONS_ENABLED_STORAGE_KEY, true),
  tradeNotificationsEnabled: flag(keys.TRADE_NOTIFICATIONS_ENABLED_STORAGE_KEY, true),
  /** The time of the switch, see `isAccountSwitch`. */
  isSwitchingAccount: text(keys.IS_SWITCHING_ACCOUNT, 'false'),
  triggerConfirmationEnabled: flag(keys.TRIGGER_CONFIRMATION_ENABLED_STORAGE_KEY, true),
  futuresBuySellToggle: text(keys.FUTURES_BUY_SELL_TOGGLE, null),
  futuresOrderType: text(keys.FUTURES_ORDER_TYPE, null),
  optionsBuySellToggle: text(keys.OPTIONS_BUY_SELL_TOGGLE, null),
  optionsOrderType: text(keys.OPTIONS_ORDER_TYPE, null),
  spotBuySellToggle: text(keys.SPOT_BUY_SELL_TOGGLE, null),
  spotOrderType: text(keys.SPOT_ORDER_TYPE, null),
  tpslWarningConfirmedUserIds: {
    ...text(keys.TPSL_WARNING_CONFIRMED_USER_IDS, null),
    // `toRecord` still comes from `text`, so the record holds the raw JSON and the list is parsed
    // only here.
    toValue: (stored) => parseStored<string[]>(stored, isTexts) ?? [],
    toText: JSON.stringify,
  } satisfies Setting<string[], string | null>,
  onboardingCompletionState: json<Record<string, boolean>>(keys.ONBOARDING_COMPLETION_STATE, {}, isRecord),
  isAssetsHidden: flag(keys.IS_ASSETS_HIDDEN, false),
  favoriteMakers: json<string[]>(keys.BLOCK_RFQ_MAKERS_FAVORITES_STORAGE_KEY, [], isTexts),
  wasLegalPageShown: flag(keys.WAS_LEGAL_PAGE_SHOWN, false),
  isDiscloseIdentity: flag(keys.BLOCK_RFQ_IS_DISCLOSE_IDENTITY, false),
  selectedMakers: json<string[]>(keys.BLOCK_RFQ_SELECTED_MAKERS, [], isTexts),
  isDontShowRegionSwitch: json(keys.IS_DONT_SHOW_REGION_SWITCH, false, (value) => typeof value === 'boolean'),
};

type Settings = typeof settings;
export type SettingName = keyof Settings;
/**
 * The converted type, not the one in the record: for `pinEnabled` it is boolean here and string in
 * `AppSettings`.
 */
export type SettingValue<Name extends SettingName> = ReturnType<Settings[Name]['toValue']>;

export type AppSettings = { [Name in SettingName]: ReturnType<Settings[Name]['toRecord']> };

/** Reads all settings from the device. Flags stay "true" or "false", as they are stored. */
export function readAppSettings(): AppSettings {
  const entries = Object.entries(settings).map(([name, { key, toRecord }]) => [
    name,
    toRecord(MMKVStorage.getItem(key)),
  ]);
  // The entries lose the link between a name and its type, so the compiler doesn't check this
  // result against `AppSettings`.
  return Object.fromEntries(entries);
}
