import { createContext, type PropsWithChildren, useContext, useEffect, useMemo, useState } from 'react';
import { MMKVStorage } from '../api-client/storage/MMKVStorage';
import { onChangeInOtherTab } from '../platform/storage/onChangeInOtherTab';
import { type AppSettings, readAppSettings } from './settings';

type SettingOperations = {
  /** `value` is the stored text: "true" or "false" for a flag, JSON for lists and records. */
  saveSetting: (key: string, value: string) => void;

  // The app doesn't use the operations below.
  saveSettingAsync: (key: string, value: string) => Promise<void>;
  deleteSetting: (key: string) => Promise<void>;
};

export const AppSettingsContext = createContext<(AppSettings & SettingOperations) | null>(null);

export function AppSettingsProvider({ children }: PropsWithChildren) {
  const [settings, setSettings] = useState(readAppSettings);

  useEffect(() => onChangeInOtherTab(() => setSettings(readAppSettings())), []);

  const operations = useMemo<SettingOperations>(() => {
    const saveSetting = (key: string, value: string) => {
      MMKVStorage.setItem(key, value);
      setSettings(readAppSettings());
    };
    return {
      saveSetting,
      saveSettingAsync: async (key, value) => saveSetting(key, value),
      deleteSetting: async (key) => {
        MMKVStorage.deleteItem(key);
        setSettings(readAppSettings());
      },
    };
  }, []);

  const value = useMemo(() => ({ ...settings, ...operations }), [settings, operations]);
  return <AppSettingsContext.Provider value={value}>{children}</AppSettingsContext.Provider>;
}

export function useAppSettings(): AppSettings & SettingOperations {
  const value = useContext(AppSettingsContext);
  if (!value) throw new Error('useAppSettings must be used within a AppSettingsProvider');
  return value;
}
