/*
 * Draws one open RFQ as a card that can be swiped to cancel it. The card is split by how often its
 * parts change: `Structure` is memoized and shows strategy, legs and expiration, while `Prices`
 * follows the live tickers and the quotes. `BestQuote` fills the bid and ask columns inside
 * `Prices`.
 */
import { memo, useMemo } from 'react';
import { StyleSheet, View } from 'react-native';
import type { BlockRfqBookEntry } from '../../api-client/types/blockRfq';
import { HorizontalDivider } from '../../design-system/layout/HorizontalDivider';
import { HStack } from '../../design-system/layout/HStack';
import { VStack } from '../../design-system/layout/VStack';
import { Icon } from '../../design-system/press/Icon';
import { Badge } from '../../design-system/status/Badge';
import { TimeCounter } from '../../design-system/status/TimeCounter';
import { Typography } from '../../design-system/text/Typography';
import { theme } from '../../design-system/theme/theme';
import { t } from '../../i18n/translate';
import isBasisTrade from '../../model/block-rfq/isBasisTrade';
import { isRfqPrice } from '../../model/block-rfq/isRfqPrice';
import { getStrategyName } from '../../model/block-rfq/strategyOfStructure';
import { ZolvantTypes } from '../../model/instruments/ZolvantTypes';
import type { BlockRfqWithQuotes } from '../../store/selectors/blockRfqSelectors';
import { BlockRFQCardLegs } from '../../trading/block-legs/BlockRFQCardLegs';
import { CardAction } from '../../trading/cards/CardAction';
import { SwipeCard } from '../../trading/cards/SwipeCard';
import { BlockRFQCardGreeks } from '../cards/BlockRFQCardGreeks';
import { BlockRFQCardStrategyInfo } from '../cards/BlockRFQCardStrategyInfo';
import { BlockRfqPriceColumns } from '../cards/BlockRfqPriceColumns';
import { StructurePrice } from '../cards/StructurePrice';
import { useBlockRfqData } from '../live/useBlockRfqData';

type Props = {
  blockRfq: BlockRfqWithQuotes;
  /**
   * A press on the card as a whole reports 'bid'; the price columns get the same callback and can
   * report either side.
   */
  onPress: (side: 'bid' | 'ask') => void;
  onCancel: (blockRfqId: number) => void;
};

/** An open RFQ with its best quotes. */
export const BlockRFQCard = ({ blockRfq, onPress, onCancel }: Props) => (
  <SwipeCard
    testID={`rfq-card-${blockRfq.block_rfq_id}`}
    onPress={() => onPress('bid')}
    containerStyle={styles.card}
    actions={
      <CardAction
        variant="error"
        icon="trash"
        texts={[t('BlockRFQCard.cancel'), t('BlockRFQCard.rfq')]}
        onPress={() => onCancel(blockRfq.block_rfq_id)}
        testID="cancel-rfq"
      />
    }
  >
    <Structure
      legs={blockRfq.legs}
      hedge={blockRfq.hedge}
      amount={blockRfq.amount}
      expiration_timestamp={blockRfq.expiration_timestamp}
    />
    <Prices blockRfq={blockRfq} onPress={onPress} />
  </SwipeCard>
);

/**
 * The ratios stand in for the amounts, so the name depends on the proportions of the legs and not
 * on the RFQ's size: ratios 1 and 2 go in as amounts 1 and 2 even if the RFQ's amount is 50. A
 * structure without a name gives an empty string.
 */
const nameStrategy = (legs: BlockRfqWithQuotes['legs']) =>
  getStrategyName(legs.map((leg) => ({ ...leg, amount: leg.ratio }))) ?? '';

/**
 * Passed as separate props and not as the whole RFQ, because `memo` compares each prop by
 * identity. An RFQ object that is replaced for a new quote causes no render here as long as its
 * `legs` and `hedge` are the same objects.
 */
type StructureProps = Pick<BlockRfqWithQuotes, 'legs' | 'hedge' | 'amount' | 'expiration_timestamp'>;

/** The part of the card that doesn't change with quotes. */
const Structure = memo(function Structure({ legs, hedge, amount, expiration_timestamp }: StructureProps) {
  // The first leg speaks for the whole structure here.
  const parts = ZolvantTypes.splitInstrument(legs[0]?.instrument_name);
  return (
    <VStack space={1} style={styles.structure}>
      <HStack space={1} justifyContent="space-between">
        <BlockRFQCardStrategyInfo strategyName={nameStrategy(legs)} amount={amount} {...parts} />
        <HStack space={1}>
          {isBasisTrade(legs, hedge, amount) && (
            <Badge variant="transparent" label={t('BlockRFQCard.basisTrade')} style={styles.basisTrade} />
          )}
          <TimeCounter expirationTimestamp={expiration_timestamp} variant="h6" />
        </HStack>
      </HStack>
      <BlockRFQCardLegs legs={legs} hedge={hedge} />
      <HorizontalDivider />
    </VStack>
  );
});

/** A component of its own, so that ticks re-render nothing else. */
function Prices({ blockRfq, onPress }: Pick<Props, 'blockRfq' | 'onPress'>) {
  const { legs, bids, asks } = blockRfq;
  // The greeks go to the row at the bottom; the mark, decimals and future flag go to the price
  // columns.
  const { greeks, ...prices } = useBlockRfqData(blockRfq);
  // Decided by the strategy's name, in any letter case: "Futures Spread" would match `future` and
  // hide the greeks. An unnamed structure matches nothing and keeps them. Depends on the legs
  // alone, so ticks don't repeat it.
  const hasGreeks = useMemo(() => !/future|spot|cross currency/i.test(nameStrategy(legs)), [legs]);
  // The first entry of each list is taken as the best, which relies on `bids` and `asks` arriving
  // sorted with the best price first.
  return (
    <>
      <View style={styles.prices}>
        <BlockRfqPriceColumns
          {...prices}
          legs={legs}
          onPress={onPress}
          bid={<BestQuote blockRfq={blockRfq} quote={bids?.[0]} direction="buy" />}
          ask={<BestQuote blockRfq={blockRfq} quote={asks?.[0]} direction="sell" />}
        />
      </View>
      <BlockRFQCardGreeks
        greeks={hasGreeks ? greeks : undefined}
        isLinearOption={legs.some(({ instrument_name }) => ZolvantTypes.isLinearOptionInstrument(instrument_name))}
      />
    </>
  );
}

type BestQuoteProps = { blockRfq: BlockRfqWithQuotes; quote?: BlockRfqBookEntry; direction: 'buy' | 'sell' };

/** The makers' best price to buy (bid) or sell (ask). A triangle marks the side of the taker's trigger order. */
function BestQuote({ blockRfq: { legs, trade_trigger: trigger }, quote, direction }: BestQuoteProps) {
  // The direction is the maker's: 'buy' is the bid, in the success color, and 'sell' is the ask,
  // in the error color.
  const isBid = direction === 'buy';
  const color = theme.color[isBid ? 'success' : 'error'][200];
  // Covers both a side without quotes and a price that `isRfqPrice` rejects for these legs. It
  // also narrows `quote`, so the code below can read its price directly.
  if (!isRfqPrice(legs, quote?.price)) {
    return (
      <Typography variant="body2Bold" color={color}>
        -
      </Typography>
    );
  }
  // The triangle accompanies a valid quote while the order is still 'untriggered'. It is turned
  // upside down on the bid side.
  return (
    <HStack space={0.5}>
      {trigger?.direction === direction && trigger.state === 'untriggered' && (
        <Icon name="filledOrderTriangle" size={12} color={color} style={isBid && styles.upsideDown} />
      )}
      <StructurePrice
        legs={legs}
        price={quote.price}
        isExact
        typographyVariant="body2Bold"
        color={color}
        iconSize={14}
      />
    </HStack>
  );
}

const styles = StyleSheet.create({
  // The greeks reach to the card's edges
  card: { padding: 0 },
  structure: { padding: 12, paddingBottom: 4 },
  prices: { paddingHorizontal: 12, paddingBottom: 8 },
  basisTrade: { borderColor: theme.color.primary[200] },
  upsideDown: { transform: [{ rotate: '180deg' }] },
});
