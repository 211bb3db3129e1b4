/*
 * Shows the structure of a past RFQ in a collapsible section, used by both the executed and the
 * closed drawer. The header carries strategy, currency and the basis trade mark; the body has the
 * legs with the aggregate price and, for the user's own RFQs, the makers. `hasOnePrice` goes along
 * with the price to tell the table whether to show all its decimals.
 */
import type { BlockRfqRecord } from '../../../api-client/types/blockRfq';
import { HorizontalDivider } from '../../../design-system/layout/HorizontalDivider';
import { VStack } from '../../../design-system/layout/VStack';
import isBasisTrade from '../../../model/block-rfq/isBasisTrade';
import { getStrategyName } from '../../../model/block-rfq/strategyOfStructure';
import { aggregatePriceForRfq, hasOnePrice } from '../../../model/block-rfq/tradedRfq';
import { ZolvantTypes } from '../../../model/instruments/ZolvantTypes';
import { BlockRFQConfirmationMakersSectionHeader } from '../../sending/BlockRFQConfirmationDrawer';
import { BlockRFQLegsTable } from '../../summaries/BlockRFQLegsTable';
import { BlockRFQMakersList } from '../../summaries/BlockRFQMakersList';
import { BlockRFQStrategySectionHeader } from '../../summaries/BlockRFQStrategySectionHeader';
import { Collapsible } from '../../summaries/Collapsible';

/**
 * `isRecentTrade` hides the makers. Without it they are shown whenever `makers` is present, even
 * as an empty list, since an empty array is truthy.
 */
type Props = { blockRfq: BlockRfqRecord; isRecentTrade?: boolean };

/** The structure, and the makers that were asked to quote it. */
export function BlockRFQHistoryStrategyCollapsible({ blockRfq, isRecentTrade }: Props) {
  const { legs, hedge, amount, makers } = blockRfq;
  // The currency is read from the first leg and left blank if there is none to split. For the
  // strategy name, each leg's amount is replaced by its ratio, so a 1:2 structure is looked up
  // with 1 and 2 however large the RFQ was.
  const parts = ZolvantTypes.splitInstrument(legs[0]?.instrument_name);
  return (
    <Collapsible
      chevronAlignSelf="flex-end"
      testID="past-rfq-strategy"
      headerComponent={
        <BlockRFQStrategySectionHeader
          strategy={getStrategyName(legs.map((leg) => ({ ...leg, amount: leg.ratio }))) ?? ''}
          currency={parts?.base_currency ?? ''}
          isBasisTrade={isBasisTrade(legs, hedge, amount)}
        />
      }
    >
      <BlockRFQLegsTable
        legs={legs}
        amount={amount}
        hedge={hedge}
        aggregatePrice={aggregatePriceForRfq(blockRfq)}
        hasAllDecimals={hasOnePrice(blockRfq)}
        withPriceColor={false}
      />
      {!isRecentTrade && makers && (
        <VStack space={1}>
          <HorizontalDivider />
          <BlockRFQConfirmationMakersSectionHeader makers={makers} />
          <BlockRFQMakersList makers={makers} />
        </VStack>
      )}
    </Collapsible>
  );
}
