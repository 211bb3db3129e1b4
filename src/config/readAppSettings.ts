import { MMKVStorage } from '../api-client/storage/MMKVStorage.ts';
import { type SettingName, settings } from './settings';

export type AppSettings = { [Name in SettingName]: ReturnType<(typeof settings)[Name]['toRecord']> };

/** Reads all settings from the device. Flags stay "true" or "false", as they are stored. */
export function readAppSettings(): AppSettings {
  const entries = Object.entries(settings).map(([name, { key, toRecord }]) => [
    name,
    toRecord(MMKVStorage.getItem(key)),
  ]);
  return Object.fromEntries(entries);
}
