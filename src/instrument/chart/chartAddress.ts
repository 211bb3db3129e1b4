import type { InstrumentNameParts } from '../../model/instruments/ZolvantTypes';

/** The address of an instrument's page at the chart service. */
export function chartAddress(page: string, parts: InstrumentNameParts, isTestnet: boolean): string {
  const query: Record<string, string> = {
    symbol: parts.instrument_name,
    currency: parts.currency,
    env: isTestnet ? 'test' : 'live',
    history: 'true',
  };
  if (parts.isOption) query.optionMode = 'true';
  // Names can also come from notifications, and contain any characters
  const pairs = Object.entries(query).map(([name, value]) => `${name}=${encodeURIComponent(value)}`);
  return `${page}?${pairs.join('&')}`;
}
