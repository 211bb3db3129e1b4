import { useMemo } from 'react';
import { useTicker } from '../../live/useTicker';
import { type Block, getSignedLegs } from '../../model/block-rfq/calculateBlock';
import { type BlockRfqHedgeValues, calculateHedgeValues } from '../../model/block-rfq/hedgeValues';
import { floatMultiply } from '../../model/numbers/decimalArithmetic';
import { useBlockGreeksAndTickers } from './useBlockGreeksAndTickers';

const UPDATE_INTERVAL = { updateInterval: 1000 };

/** The hedge that covers the structure's delta at this moment. */
export function useCalculateHedgeValues({
  legs,
  hedgeLegInstrumentName,
  totalAmount,
}: {
  /** Their ratios or amounts are multiples of the total amount, if there is one. Signs don't count. */
  legs: Block['legs'];
  hedgeLegInstrumentName: string;
  totalAmount?: number;
}): BlockRfqHedgeValues {
  const hedgeTicker = useTicker(hedgeLegInstrumentName, UPDATE_INTERVAL);
  const blocks = useMemo(() => {
    const scaled = legs.map(({ instrument_name, direction, ratio, amount }) => ({
      instrument_name,
      direction,
      amount: floatMultiply(Math.abs(ratio ?? amount ?? 0), totalAmount || 1),
    }));
    return [{ legs: scaled }];
  }, [legs, totalAmount]);
  const { transformedTickers } = useBlockGreeksAndTickers(blocks);
  return useMemo(
    () =>
      calculateHedgeValues(
        blocks.flatMap((block) => getSignedLegs(block)),
        hedgeLegInstrumentName,
        transformedTickers,
        hedgeTicker,
      ),
    [blocks, hedgeLegInstrumentName, transformedTickers, hedgeTicker],
  );
}
