import type { PositionRecord } from '../../api-client/types/orders.ts';
import { getComboLegsFromInstrumentName } from '../../model/combos/comboNames.ts';
import { ZolvantTypes } from '../../model/instruments/ZolvantTypes.ts';

export type PositionSelection = {
  /** False: only the position in `instrument`, or those in its legs. Nothing else counts then. */
  showAllInstruments: boolean;
  instrument: string;
  showAllCurrencies?: boolean;
  /** The currency in which positions settle. */
  currency?: string;
  showFutures?: boolean;
  showOptions?: boolean;
};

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
