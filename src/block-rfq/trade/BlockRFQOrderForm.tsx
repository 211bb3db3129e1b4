/*
 * Holds the state of the order form and passes it to the parts that show it. The best quotes and
 * the mark feed `useTradePrice`, whose price goes to the header and the buttons, while its `field`
 * props drive the input. Pressing a side bundles the RFQ, direction, price and time in force into
 * one trade for the parent, which confirms and sends it.
 */
import { useState } from 'react';
import type { BlockRfqBookEntry, BlockRfqOrder } from '../../api-client/types/blockRfq';
import { HorizontalDivider } from '../../design-system/layout/HorizontalDivider';
import { VStack } from '../../design-system/layout/VStack';
import { getPricedLeg } from '../../model/block-rfq/getInstrumentBasedFormattedValue';
import { isRfqPrice } from '../../model/block-rfq/isRfqPrice';
import { getQuotesWithYieldValue } from '../../model/block-rfq/tradedRfq';
import type { BlockRfqWithQuotes } from '../../store/selectors/blockRfqSelectors';
import { useRoundedMarkPrice } from '../live/useRoundedMarkPrice';
import { BlockRFQOpenOrder } from './BlockRFQOpenOrder';
import { BlockRFQOrderFormBuySell } from './BlockRFQOrderFormBuySell';
import { BlockRFQOrderFormGreeks } from './BlockRFQOrderFormGreeks';
import { BlockRFQOrderFormHeader } from './BlockRFQOrderFormHeader';
import { BlockRFQOrderFormInputs } from './BlockRFQOrderFormInputs';
import type { PressedTrade } from './PressedTrade';
import { useTradePrice } from './useTradePrice';

type Props = {
  blockRfq: BlockRfqWithQuotes;
  /**
   * Decided by the parent; here it only changes whether the header shows yields.
   */
  isBasisTrade: boolean;
  /** A trade of this RFQ is being confirmed or sent */
  isBlocked: boolean;
  onPress: (trade: PressedTrade) => void;
};

/**
 * Collects each maker once, in order of first appearance: quotes by [A, B] and [B, C] give [A, B,
 * C]. A side without quotes gives an empty list.
 */
const makersOf = (quotes: readonly BlockRfqBookEntry[] = []) => [...new Set(quotes.flatMap(({ makers }) => makers))];

/** Where the taker chooses price and side to trade the whole RFQ. */
export function BlockRFQOrderForm({ blockRfq, isBasisTrade, isBlocked, onPress }: Props) {
  const { block_rfq_id, legs, hedge, amount, bids, asks, taker, trade_trigger } = blockRfq;
  // Local to the form, so a remount returns to 'fill_or_kill'. The header, the inputs and the
  // buttons must all get this same value.
  const [timeInForce, setTimeInForce] = useState<BlockRfqOrder['time_in_force']>('fill_or_kill');
  const mark = useRoundedMarkPrice(legs, amount);
  // Takes the first entry as the best bid, so it relies on the order of the list. An empty list
  // leaves `bid` undefined.
  const [bid] = getQuotesWithYieldValue({ quotes: bids, hedge });
  const [ask] = getQuotesWithYieldValue({ quotes: asks, hedge });
  // A price that `isRfqPrice` rejects for these legs counts as no quote, so it can neither be
  // copied nor enable a button.
  const priceOf = (quote: BlockRfqBookEntry | undefined) => (isRfqPrice(legs, quote?.price) ? quote?.price : undefined);
  // Spread into the price hook, the header and the buttons, so all three judge by the same two
  // prices.
  const best = { bestBid: priceOf(bid), bestAsk: priceOf(ask) };
  const { price, setPrice, field } = useTradePrice({ legs, ...best, mark });

  return (
    <VStack space={2} testID="rfq-order-form">
      <BlockRFQOrderFormHeader
        {...{ price, timeInForce, ...best, legs, mark, isBasisTrade, setPrice }}
        bestBidExpiry={bid?.expires_at}
        bestBidYield={bid?.yield}
        bestAskExpiry={ask?.expires_at}
        bestAskYield={ask?.yield}
        bidsMakers={makersOf(bids)}
        asksMakers={makersOf(asks)}
        shouldShowMakers={!!taker}
      />
      <HorizontalDivider />
      <BlockRFQOrderFormInputs
        timeInForce={timeInForce}
        onSetTimeInForce={setTimeInForce}
        field={field}
        currency={getPricedLeg(legs)?.quote_currency ?? ''}
      />
      <BlockRFQOrderFormBuySell
        {...{ timeInForce, price, ...best, legs, hedge, isBlocked }}
        onPress={(direction) => {
          // Compares with undefined instead of testing for truth, because a structure can be
          // priced at 0.
          if (price !== undefined) onPress({ blockRfq, direction, price, time_in_force: timeInForce });
        }}
      />
      <BlockRFQOrderFormGreeks legs={legs} amount={amount} />
      {trade_trigger?.state === 'untriggered' && <BlockRFQOpenOrder blockRfqId={block_rfq_id} />}
    </VStack>
  );
}
