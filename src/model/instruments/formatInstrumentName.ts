import { ZolvantTypes } from './ZolvantTypes.ts';

/** BTC-PERPETUAL as BTC-PERP; other names unchanged. */
export const shrinkInstrumentName = (name: string): string => name.replace('-PERPETUAL', '-PERP');

/** The displayed name: BTC_USDC as BTC/USDC, strikes with a decimal point. `shrink` shortens perpetuals. */
export function formatInstrumentName(name: string, { shrink = false }: { shrink?: boolean } = {}): string {
  const parts = ZolvantTypes.splitInstrument(name);
  if (parts?.isSpot) return name.replace('_', '/');

  const pieces = name.split('-');
  if (parts?.isLinearOption && pieces[2]) {
    pieces[2] = pieces[2].replace('d', '.');
    return pieces.join('-');
  }
  if (parts?.isLinear && parts.isOptionCombo && pieces[3]) {
    pieces[3] = pieces[3].replaceAll('d', '.');
    return pieces.join('-');
  }
  return shrink ? shrinkInstrumentName(name) : name;
}
