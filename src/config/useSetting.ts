/*
 * Gives a component one setting as a typed value, together with a function that saves it. It has
 * no state of its own: the value comes from the shared record, and saving goes back through
 * `saveSetting`.
 */
import { useCallback, useMemo } from 'react';
import { useAppSettings } from './AppSettingsContext';
import { type Setting, type SettingName, type SettingValue, settings } from './settings';

/** A typed setting and its setter, like `useState`: `useSetting('pinEnabled')`. */
export function useSetting<Name extends SettingName>(
  name: Name,
): [value: SettingValue<Name>, save: (value: SettingValue<Name>) => void] {
  const { [name]: inRecord, saveSetting } = useAppSettings();
  // TypeScript can't tie the entry to the generic `Name`, hence the cast.
  const setting = settings[name] as unknown as Setting<SettingValue<Name>, typeof inRecord>;
  // A value parsed from text, such as a list, stays the same object while the text is unchanged.
  const value = useMemo(() => setting.toValue(inRecord), [setting, inRecord]);
  const save = useCallback(
    (next: SettingValue<Name>) => saveSetting(setting.key, setting.toText(next)),
    [saveSetting, setting],
  );
  return [value, save];
}
