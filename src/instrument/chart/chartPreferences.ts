/*
 * Keeps the chart's settings and interval in MMKV storage, under a pair of keys for each of four
 * groups: future spreads, options, spot and the rest. Reading and saving both find their keys
 * through keysOf, so they agree on the place.
 */
import { MMKVStorage } from '../../api-client/storage/MMKVStorage';
import { isRecord, parseStored } from '../../api-client/storage/parseStored';
import {
  FUTURES_CHART_INTERVAL_KEY,
  FUTURES_CHART_SETTINGS_KEY,
  FUTURES_SPREADS_CHART_INTERVAL_KEY,
  FUTURES_SPREADS_CHART_SETTINGS_KEY,
  OPTIONS_CHART_INTERVAL_KEY,
  OPTIONS_CHART_SETTINGS_KEY,
  SPOT_CHART_INTERVAL_KEY,
  SPOT_CHART_SETTINGS_KEY,
} from '../../api-client/storage/storageKeys';
import type { InstrumentNameParts } from '../../model/instruments/ZolvantTypes';

type Kind = Pick<InstrumentNameParts, 'isSpot' | 'isOption' | 'isFutureCombo'>;

function keysOf({ isSpot, isOption, isFutureCombo }: Kind) {
  // The first match wins, so a future combo gets the spread keys whatever its other flags say.
  if (isFutureCombo) {
    return { settings: FUTURES_SPREADS_CHART_SETTINGS_KEY, interval: FUTURES_SPREADS_CHART_INTERVAL_KEY };
  }
  if (isOption) return { settings: OPTIONS_CHART_SETTINGS_KEY, interval: OPTIONS_CHART_INTERVAL_KEY };
  if (isSpot) return { settings: SPOT_CHART_SETTINGS_KEY, interval: SPOT_CHART_INTERVAL_KEY };
  // Whatever has no flag set ends here, so perpetuals such as BTC-PERPETUAL share the keys of the
  // futures.
  return { settings: FUTURES_CHART_SETTINGS_KEY, interval: FUTURES_CHART_INTERVAL_KEY };
}

/** The user's chart settings, in the form that the page expects. All instruments of a kind share them. */
export function readChartPreferences(kind: Kind): { chartSettings?: unknown; chartInterval?: string } {
  const keys = keysOf(kind);
  return {
    chartSettings: parseStored(MMKVStorage.getItem(keys.settings), isRecord),
    chartInterval: MMKVStorage.getItem(keys.interval) ?? undefined,
  };
}

/** `settings` is a message of the page, which is JSON. */
export const saveChartSettings = (kind: Kind, settings: string) => MMKVStorage.setItem(keysOf(kind).settings, settings);

/**
 * Saving the interval leaves the settings text as it was, even if that text contains an interval
 * too.
 */
export const saveChartInterval = (kind: Kind, interval: string) => MMKVStorage.setItem(keysOf(kind).interval, interval);
