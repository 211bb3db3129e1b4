import { useCallback, useRef, useState } from 'react';
import { MMKVStorage } from '../../api-client/storage/MMKVStorage';
import { OPTION_CHAIN_SETTINGS_KEY } from '../../api-client/storage/storageKeys';
import { useIsomorphicEffect } from '../../live/useIsomorphicEffect';
import { DEFAULT_CHAIN_SETTINGS, parseChainSettings } from './chainSettings';
import type { OptionChainSettings, SetOptionChainFilter } from './types';

const read = (): OptionChainSettings | undefined => {
  const stored = MMKVStorage.getItem(OPTION_CHAIN_SETTINGS_KEY);
  return stored ? parseChainSettings(stored) : undefined;
};

const store = (settings: OptionChainSettings) =>
  MMKVStorage.setItem(OPTION_CHAIN_SETTINGS_KEY, JSON.stringify(settings));

/** The settings of the option chain, stored on the device. */
export function useOptionChainSettings() {
  const [settings, setSettings] = useState(() => read() ?? DEFAULT_CHAIN_SETTINGS);
  // Switches report a press with a delay, by when another one may have been pressed
  const latest = useRef(settings);

  const show = useCallback((next: OptionChainSettings) => {
    latest.current = next;
    setSettings(next);
  }, []);

  useIsomorphicEffect(() => {
    const stored = read();
    if (!stored) store(latest.current);
    // An equal but new object would re-render the whole chain
    else if (JSON.stringify(stored) !== JSON.stringify(latest.current)) show(stored);
  }, [show]);

  const setFilters = useCallback<SetOptionChainFilter>(
    (field, value) => {
      show({ ...latest.current, [field]: value });
      store(latest.current);
    },
    [show],
  );

  const changeSortingOrder = useCallback(() => {
    show({ ...latest.current, sortingOrder: latest.current.sortingOrder === 'asc' ? 'desc' : 'asc' });
    store(latest.current);
  }, [show]);

  return { settings, setFilters, changeSortingOrder };
}
