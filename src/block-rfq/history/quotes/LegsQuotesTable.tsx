/*
 * Lists the legs and, if there is one, the hedge, each with its own price, and closes with the
 * amount and price of the trade. The user's direction is worked out once and passed to every row,
 * where it decides the colours.
 */
import type { BlockRfqRecord } from '../../../api-client/types/blockRfq';
import { VStack } from '../../../design-system/layout/VStack';
import {
  aggregatePriceForRfq,
  getMakerShare,
  getOrderDirectionForRfq,
  hasOnePrice,
} from '../../../model/block-rfq/tradedRfq';
import { AmountAndPrice } from './AmountAndPrice';
import { LegRow } from './LegRow';

/** The price of each leg, and the user's share of the trade. */
export function LegsQuotesTable({ blockRfq }: { blockRfq: BlockRfqRecord }) {
  const { legs, hedge, amount } = blockRfq;
  // Without a known direction, the legs are coloured as if the structure was bought.
  const direction = getOrderDirectionForRfq(blockRfq) ?? 'buy';
  // A maker's share wins over the whole trade, for example 5 at 0.03 instead of 25 at an average
  // of 0.022. The object is spread into AmountAndPrice, so its keys must match those props.
  const share = getMakerShare(blockRfq) ?? {
    amount,
    price: aggregatePriceForRfq(blockRfq),
    isExact: hasOnePrice(blockRfq),
  };
  return (
    <VStack space={1}>
      {legs.map((leg) => (
        <LegRow
          key={leg.instrument_name}
          instrumentName={leg.instrument_name}
          legDirection={leg.direction}
          direction={direction}
          ratio={leg.ratio}
          price={leg.price}
        />
      ))}
      {hedge && (
        <LegRow
          isHedge
          instrumentName={hedge.instrument_name}
          legDirection={hedge.direction}
          direction={direction}
          amount={hedge.amount}
          price={hedge.price}
        />
      )}
      <AmountAndPrice legs={legs} {...share} testID="quoted-sum" />
    </VStack>
  );
}
