import type { BlockRfqHedge } from '../../api-client/types/blockRfq';
import { ZolvantTypes } from '../../model/instruments/ZolvantTypes';
import { BlockRFQCardLegs, type CardLeg } from '../../trading/block-legs/BlockRFQCardLegs';
import { useCalculateHedgeValues } from '../live/useCalculateHedgeValues';

type Props = { legs: readonly CardLeg[]; hedge: BlockRfqHedge; totalAmount: number };

/** The legs of a draft, with its automatic hedge computed from live prices. */
export function BlockRFQDraftCardLegsAutoUpdate({ legs, hedge, totalAmount }: Props) {
  // Without an expired leg, the hedge would be that of another structure
  const isComplete = legs.every(
    ({ ratio, instrument_name }) => ratio && ZolvantTypes.isActiveInstrument(instrument_name),
  );
  const {
    amount,
    price,
    direction = hedge.direction,
  } = useCalculateHedgeValues({
    legs: isComplete ? legs : NO_LEGS,
    hedgeLegInstrumentName: hedge.instrument_name,
    totalAmount,
  });
  return <BlockRFQCardLegs legs={legs} hedge={{ ...hedge, amount, price, direction }} />;
}

const NO_LEGS: CardLeg[] = [];
