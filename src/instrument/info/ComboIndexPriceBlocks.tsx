/*
 * Splits a combo's name into its legs and shows a block for each, with the mark price from the
 * leg's own ticker. A press hands the leg's expiry back to the caller.
 */
import { t } from '../../i18n/translate';
import { useTicker } from '../../live/useTicker';
import { getComboLegsFromInstrumentName } from '../../model/combos/comboNames';
import { ZolvantTypes } from '../../model/instruments/ZolvantTypes';
import { InstrumentInfoBlock } from './InstrumentInfoBlock';

interface ComboIndexPriceBlocksProps {
  instrumentName: string;
  decimals: number;
  /** Gets the leg's expiry: "27JUN25" or "PERPETUAL" */
  onBlockPress: (expiration: string) => void;
}

/** The mark price of each leg of a futures spread. */
export const ComboIndexPriceBlocks = ({ instrumentName, ...props }: ComboIndexPriceBlocksProps) =>
  getComboLegsFromInstrumentName(instrumentName)?.map((leg) => (
    <LegMark key={leg.instrument_name} legName={leg.instrument_name} {...props} />
  ));

type LegMarkProps = Omit<ComboIndexPriceBlocksProps, 'instrumentName'> & { legName: string };

/**
 * A component of its own because useTicker is a hook: called inside the map above, the number of
 * hook calls would change with the number of legs.
 */
function LegMark({ legName, decimals, onBlockPress }: LegMarkProps) {
  // The label shortens "PERPETUAL" to "PERP", but onBlockPress gets the full word. A leg without
  // instrument data has an empty expiry in both places.
  const expiration = ZolvantTypes.getInstrumentData(legName)?.expiration ?? '';
  return (
    <InstrumentInfoBlock
      label={`${expiration === 'PERPETUAL' ? 'PERP' : expiration} ${t('ComboIndexPriceblocks.mark')}`}
      value={useTicker(legName)?.mark_price}
      decimals={decimals}
      unit="USD"
      onPress={() => onBlockPress(expiration)}
    />
  );
}
