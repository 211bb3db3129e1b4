import { useMemo } from 'react';
import type { BlockRfqLeg } from '../../api-client/types/blockRfq';
import { ZolvantTypes } from '../../model/instruments/ZolvantTypes';
import { roundWithStepBase } from '../../model/numbers/roundWithStepBase';
import { useBlockGreeksAndTickers } from './useBlockGreeksAndTickers';

/** The live mark price of one unit of an RFQ, rounded to the smallest tick size of its legs. */
export function useRoundedMarkPrice(legs: readonly BlockRfqLeg[], amount: number): number | undefined {
  const blocks = useMemo(() => [{ legs, amount }], [legs, amount]);
  const mark = useBlockGreeksAndTickers(blocks).blocks[0]?.mark;
  const ticks = legs.flatMap(
    ({ instrument_name }) => ZolvantTypes.getInstrumentData(instrument_name)?.block_trade_tick_size || [],
  );
  return mark === undefined || ticks.length === 0 ? mark : roundWithStepBase(mark, Math.min(...ticks));
}
