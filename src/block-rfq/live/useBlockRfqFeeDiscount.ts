/*
 * Treats the RFQ as a list of one block to get its live delta, then passes that with the hedge's
 * terms and index price to `calculateFeeDiscount`.
 */
import { useMemo } from 'react';
import type { BlockRfqRecord } from '../../api-client/types/blockRfq';
import { calculateFeeDiscount } from '../../model/block-rfq/calculateFeeDiscount';
import { ZolvantTypes } from '../../model/instruments/ZolvantTypes';
import { useBlockGreeksAndTickers } from './useBlockGreeksAndTickers';

/** How much of the fee of an RFQ's hedge is waived, such as "50%". */
export function useBlockRfqFeeDiscount(blockRfq: BlockRfqRecord): string | undefined {
  // Memoized because a new array would make the figures be calculated again on every render.
  const blocks = useMemo(() => [blockRfq], [blockRfq]);
  const { blocks: withFigures, transformedTickers } = useBlockGreeksAndTickers(blocks);
  const greeks = withFigures[0]?.greeks;
  const { legs, hedge } = blockRfq;
  // Stands below the hooks, which must run in the same order on every render.
  if (!hedge) return undefined;
  return calculateFeeDiscount({
    instrumentNames: legs.map(({ instrument_name }) => instrument_name),
    hedgeAmount: hedge.amount,
    hedgeDirection: hedge.direction,
    hedgeLegInstrumentName: hedge.instrument_name,
    hedgeIndexPrice: transformedTickers[hedge.instrument_name]?.indexPrice,
    delta: ZolvantTypes.isLinearInstrument(hedge.instrument_name) ? greeks?.delta : greeks?.netDelta,
  });
}
