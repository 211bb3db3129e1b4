/*
 * Holds the defaults of the option chain's settings and reads stored ones. A stored field is taken
 * over if accepts has a check for it and its value passes, so parsing yields a complete object
 * even from broken text.
 */
import type { OptionChainSettings } from './types';

export const DEFAULT_CHAIN_SETTINGS: OptionChainSettings = {
  enableDistance: true,
  enableATM: false,
  amountATM: 4,
  enableExpectedPriceMove: true,
  enableUSDPrice: false,
  sortingOrder: 'asc',
};

const isFlag = (value: unknown) => typeof value === 'boolean';

/**
 * Keyed by all settings, so a new one without a check fails to compile.
 */
const accepts: Record<keyof OptionChainSettings, (value: unknown) => boolean> = {
  enableDistance: isFlag,
  enableATM: isFlag,
  amountATM: (value) => Number.isSafeInteger(value) && Number(value) >= 1,
  enableExpectedPriceMove: isFlag,
  enableUSDPrice: isFlag,
  sortingOrder: (value) => value === 'asc' || value === 'desc',
};

/** Parses stored settings. Missing or invalid values get their defaults. */
export function parseChainSettings(text: string): OptionChainSettings {
  // A copy, since Object.assign below writes into it and the defaults are shared.
  const settings = { ...DEFAULT_CHAIN_SETTINGS };
  try {
    // The text "null" is valid JSON, but Object.entries would throw on it.
    const stored = Object.entries(JSON.parse(text) ?? {});
    return Object.assign(settings, Object.fromEntries(stored.filter(([field, value]) => isAccepted(field, value))));
  } catch {
    return settings;
  }
}

const isAccepted = (field: string, value: unknown) =>
  Object.hasOwn(accepts, field) && accepts[field as keyof OptionChainSettings](value);
