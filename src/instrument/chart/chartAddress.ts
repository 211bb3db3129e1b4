import type { InstrumentNameParts } from '../../model/instruments/ZolvantTypes.ts';

/** Where the chart service shows an instrument. */
export function chartAddress(page: string, parts: InstrumentNameParts, isTestnet: boolean): string {
  const query: Record<string, string> = {
    symbol: parts.instrument_name,
    currency: parts.currency,
    env: isTestnet ? 'test' : 'live',
    history: 'true',
  };
  if (parts.isOption) query.optionMode = 'true';
  // Names also come from notifications, with whatever characters
  const pairs = Object.entries(query).map(([name, value]) => `${name}=${encodeURIComponent(value)}`);
  return `${page}?${pairs.join('&')}`;
}
