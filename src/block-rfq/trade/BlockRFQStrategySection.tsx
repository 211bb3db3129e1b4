/*
 * Shows the strategy, the legs with their hedge, and the makers of an RFQ. The exported component
 * only follows the live fee discount and passes it as a prop to a memoized inner section, which
 * does the actual layout.
 */
import { memo } from 'react';
import type { BlockRfqRecord } from '../../api-client/types/blockRfq';
import { HorizontalDivider } from '../../design-system/layout/HorizontalDivider';
import { VStack } from '../../design-system/layout/VStack';
import isBasisTrade from '../../model/block-rfq/isBasisTrade';
import { getStrategyName } from '../../model/block-rfq/strategyOfStructure';
import { useBlockRfqFeeDiscount } from '../live/useBlockRfqFeeDiscount';
import { BlockRFQConfirmationMakersSectionHeader } from '../sending/BlockRFQConfirmationDrawer';
import { BlockRFQLegsTable } from '../summaries/BlockRFQLegsTable';
import { BlockRFQMakersList } from '../summaries/BlockRFQMakersList';
import { BlockRFQStrategySectionHeader } from '../summaries/BlockRFQStrategySectionHeader';

/**
 * The stored RFQ is enough here; live quotes are not needed.
 */
type Props = { blockRfq: BlockRfqRecord; currency: string };

/** The structure of the RFQ, and the makers that were asked for quotes. */
export function BlockRFQStrategySection(props: Props) {
  // Recomputed with every tick, but rarely different: a memoized section skips those renders
  return <Section {...props} feeDiscount={useBlockRfqFeeDiscount(props.blockRfq)} />;
}

/**
 * `memo` compares props shallowly. The discount is a string, so an equal text from a new tick
 * causes no render, whereas a new `blockRfq` object does even if its contents are the same. Keep
 * live hooks out of this component, or it will render with every tick again.
 */
const Section = memo(function StrategySection({ blockRfq, currency, feeDiscount }: Props & { feeDiscount?: string }) {
  // An RFQ without makers gets an empty list, which the header and the list below both accept.
  const { legs, hedge, amount, makers = [] } = blockRfq;
  return (
    <VStack space={1}>
      <BlockRFQStrategySectionHeader
        strategy={getStrategyName(legs.map((leg) => ({ ...leg, amount: leg.ratio }))) ?? ''}
        currency={currency}
        isBasisTrade={isBasisTrade(legs, hedge, amount)}
        feeDiscount={feeDiscount}
      />
      <BlockRFQLegsTable legs={legs} hedge={hedge} amount={amount} withPriceColor={false} />
      <HorizontalDivider />
      <BlockRFQConfirmationMakersSectionHeader makers={makers} />
      <BlockRFQMakersList makers={makers} />
    </VStack>
  );
});
