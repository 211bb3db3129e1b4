import type { PositionRecord } from '../../api-client/types/orders';
import { getComboLegsFromInstrumentName } from '../../model/combos/comboNames';
import { ZolvantTypes } from '../../model/instruments/ZolvantTypes';
import type { PositionFilter } from '../PositionFilter';

export type PositionSelection = {
  /**
   * If false, only the position in `instrument` is selected, or those in its legs, and the other fields are ignored.
   */
  showAllInstruments: boolean;
  instrument: string;
  showAllCurrencies?: boolean;
  /** The currency in which positions settle. */
  currency?: string;
  showFutures?: boolean;
  showOptions?: boolean;
};

/** The selection of a screen's filter, without its expiry. */
export const toSelection = ({ currency, kind }: Omit<PositionFilter, 'expiry'>): PositionSelection => ({
  showAllInstruments: true,
  instrument: '',
  showAllCurrencies: currency === 'ALL',
  currency: currency === 'ALL' ? '' : currency,
  showFutures: kind === 'ALL' || kind === 'FUTURE',
  showOptions: kind === 'ALL' || kind === 'OPTION',
});

export function selectPositions(
  positions: Readonly<Record<string, PositionRecord>>,
  selection: PositionSelection,
): PositionRecord[] {
  const { showAllInstruments, instrument, showAllCurrencies, currency, showFutures, showOptions } = selection;
  if (!showAllInstruments && instrument) {
    const names = ZolvantTypes.isComboInstrument(instrument)
      ? (getComboLegsFromInstrumentName(instrument) ?? []).map((leg) => leg.instrument_name)
      : [instrument];
    return names.flatMap((name) => positions[name] ?? []);
  }
  return Object.values(positions).filter(({ instrument_name: name }) => {
    const parts = ZolvantTypes.splitInstrument(name);
    if ((parts?.isFuture && !showFutures) || (parts?.isOption && !showOptions)) return false;
    return showAllCurrencies || parts?.currency === currency;
  });
}
