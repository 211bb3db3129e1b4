/*
 * Draws one closed RFQ as a pressable card, in two forms chosen by `isRecentTrade`. A public trade
 * shows its price beside the strategy and the time of the trade; the user's own RFQ shows
 * ownership labels, badges and, when traded, a bid, mark and ask row, with the creation time
 * below. The card works out the aggregate price once and shares it with the heading, the price row
 * and the premium. Helpers from `tradedRfq` decide what counts as traded, so the labels, badges
 * and figures agree with each other.
 */
import type { ComponentProps, ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import type { BlockRfqRecord } from '../../api-client/types/blockRfq';
import { HorizontalDivider } from '../../design-system/layout/HorizontalDivider';
import { HStack } from '../../design-system/layout/HStack';
import { Badge } from '../../design-system/status/Badge';
import { Typography } from '../../design-system/text/Typography';
import { theme } from '../../design-system/theme/theme';
import { t } from '../../i18n/translate';
import { getInstrumentBasedFormattedValue, getPricedLeg } from '../../model/block-rfq/getInstrumentBasedFormattedValue';
import isBasisTrade from '../../model/block-rfq/isBasisTrade';
import { isRfqPrice } from '../../model/block-rfq/isRfqPrice';
import { getStrategyName } from '../../model/block-rfq/strategyOfStructure';
import {
  aggregatePriceForRfq,
  getMakerShare,
  getOrderDirectionForRfq,
  hasOnePrice,
  isTradedRfq,
} from '../../model/block-rfq/tradedRfq';
import { ZolvantTypes } from '../../model/instruments/ZolvantTypes';
import { floatMultiply } from '../../model/numbers/decimalArithmetic';
import { useAppSelector } from '../../store/hooks';
import { blockRfqIsMaker } from '../../store/selectors/blockRfqSelectors';
import { BlockRFQCardLegs } from '../../trading/block-legs/BlockRFQCardLegs';
import { Card } from '../../trading/cards/Card';
import { BlockRFQCardStrategyInfo } from '../cards/BlockRFQCardStrategyInfo';
import { StructurePrice } from '../cards/StructurePrice';
import { SideBadge } from '../summaries/SideBadge';
import { BlockRFQNotionalValue } from './BlockRFQNotionalValue';
import { formatRfqTime } from './formatRfqTime';
import { LabelledFigure } from './LabelledFigure';

/**
 * The card keeps no state of its own: the list that renders it decides what a press opens.
 */
type Props = {
  blockRfq: BlockRfqRecord;
  onPress: () => void;
  /** The RFQ comes from the public list of block trades */
  isRecentTrade?: boolean;
};

const { success, error, lightGray, primary, darkGray } = theme.color;

/** An RFQ that is no longer open. */
export function BlockRFQHistoryCard({ blockRfq, onPress, isRecentTrade = false }: Props) {
  // `timestamp` falls back to 0 so that the formatter gets a number; it is read just for public
  // trades, as the user's own RFQs show `creation_timestamp`.
  const { block_rfq_id, legs, hedge, amount, index_prices, timestamp = 0, creation_timestamp } = blockRfq;
  // The first leg stands for the whole structure here, and its parts are spread into the strategy
  // info. The optional access lets an RFQ without legs get this far instead of throwing.
  const parts = ZolvantTypes.splitInstrument(legs[0]?.instrument_name);
  const isTraded = isTradedRfq(blockRfq);
  // Computed even for RFQs that did not trade, so each use has its own guard: `isRfqPrice` for the
  // heading and the premium, `isTraded` for the price row. The premium also needs a priced leg
  // that is an option, and is the price times the amount: 0.02 for an amount of 25 gives 0.5.
  const price = aggregatePriceForRfq(blockRfq);
  return (
    <Card onPress={onPress} testID={`past-rfq-${block_rfq_id}`}>
      {!isRecentTrade && <OwnLabels blockRfq={blockRfq} />}
      <HStack space={1} justifyContent="space-between">
        <BlockRFQCardStrategyInfo
          strategyName={getStrategyName(legs.map((leg) => ({ ...leg, amount: leg.ratio }))) ?? ''}
          amount={amount}
          {...parts}
        />
        {isRecentTrade ? (
          <Typography variant="body1Bold">
            {isRfqPrice(legs, price)
              ? getInstrumentBasedFormattedValue({
                  legs,
                  value: price,
                  isExact: hasOnePrice(blockRfq),
                  showTrailingCurrency: true,
                })
              : '-'}
          </Typography>
        ) : (
          <Badges blockRfq={blockRfq} />
        )}
      </HStack>
      <BlockRFQCardLegs legs={legs} hedge={hedge} />
      {isTraded && !isRecentTrade && <Prices blockRfq={blockRfq} tradedPrice={price} />}
      <HStack space={1} justifyContent="space-between" alignItems="flex-start">
        <LabelledFigure label={t('BlockRFQHistoryCard.timeAndDate')}>
          {formatRfqTime(isRecentTrade ? timestamp : creation_timestamp)}
        </LabelledFigure>
        {isTraded && index_prices && (
          <BlockRFQNotionalValue legs={legs} hedge={hedge} amount={amount} indexPrices={index_prices} />
        )}
        {isTraded && getPricedLeg(legs)?.isOption && isRfqPrice(legs, price) && (
          <LabelledFigure label={t('BlockRFQHistoryCard.totalPremium')} alignItems="flex-end" testID="total-premium">
            <StructurePrice legs={legs} price={floatMultiply(price, amount)} typographyVariant="body4SemiBold" />
          </LabelledFigure>
        )}
      </HStack>
    </Card>
  );
}

/**
 * The two labels are independent. A taker who is not a maker gets just "my trade" once the RFQ has
 * traded, since all of their own RFQs would otherwise carry "my RFQ". A maker account that took
 * this RFQ gets "my RFQ", plus "my trade" if it traded.
 */
function OwnLabels({ blockRfq }: { blockRfq: BlockRfqRecord }) {
  const isMaker = useAppSelector(blockRfqIsMaker);
  const isTaker = blockRfq.role === 'taker';
  // Being the taker is enough for a traded RFQ, but a maker needs a share in it: a quote that was
  // not filled leaves `getMakerShare` falsy and the card without this label.
  const isMyTrade = isTradedRfq(blockRfq) && (isTaker || !!getMakerShare(blockRfq));
  // Leaves before the stack is drawn, so that its negative margin doesn't shift a card that has no
  // labels.
  if (!isMyTrade && !(isMaker && isTaker)) return null;
  return (
    <HStack space={0.5} style={styles.labels}>
      {isMaker && isTaker && <OwnLabel text={t('BlockRFQHistoryCard.myRfq')} />}
      {isMyTrade && <OwnLabel text={t('BlockRFQHistoryCard.myTrade')} />}
    </HStack>
  );
}

const OwnLabel = ({ text }: { text: string }) => (
  <View style={styles.label}>
    <Typography variant="body5">{text}</Typography>
  </View>
);

/**
 * The basis trade and disclosed badges describe the RFQ and can appear beside an outcome. The
 * outcome comes from `isTradedRfq` for fills and from `state` for the rest; another state that
 * isn't traded gets no outcome badge.
 */
function Badges({ blockRfq }: { blockRfq: BlockRfqRecord }) {
  const { legs, hedge, amount, taker, state } = blockRfq;
  return (
    <HStack space={0.5} style={styles.badges}>
      {isBasisTrade(legs, hedge, amount) && (
        <Badge variant="transparent" label={t('BlockRFQCard.basisTrade')} style={styles.basisTrade} />
      )}
      {!!taker && <Badge label={t('BlockRFQTakerCollapsible.disclosed')} />}
      {isTradedRfq(blockRfq) && (
        <>
          <SideBadge direction={getOrderDirectionForRfq(blockRfq)} />
          <Badge variant="transparent" label={t('BlockRFQHistoryCard.filled')} />
        </>
      )}
      {state === 'cancelled' && <Badge variant="transparent" label={t('BlockRFQHistoryCard.cancelled')} />}
      {state === 'expired' && <Badge variant="transparent" label={t('BlockRFQHistoryCard.expired')} />}
      {state === 'failed' && (
        <Badge variant="transparent" label={t('BlockRFQHistoryCard.failed')} style={styles.failed} />
      )}
    </HStack>
  );
}

/** The traded price on the side that was hit. Takers also see the best quote of the other side. */
function Prices({ blockRfq, tradedPrice }: { blockRfq: BlockRfqRecord; tradedPrice: number }) {
  const { legs, role, bids, asks, mark_price } = blockRfq;
  const isTaker = role === 'taker';
  // The direction is the user's own, so the side that was hit depends on the role. A taker who
  // sells hits the bid (true === true) and one who buys hits the ask (false === true). For a maker
  // it is reversed: buying means that their bid was hit, selling that their ask was.
  const hasHitBid = (getOrderDirectionForRfq(blockRfq) === 'sell') === isTaker;
  const isExact = hasOnePrice(blockRfq);
  // The hit side shows the traded price, not the quote. A taker who sold at 100 while the first
  // ask is 105 sees 100 and 105; the maker sees 100 and no price on the ask side. The first entry
  // is taken as the best quote without sorting, so this relies on the order of `bids` and `asks`.
  const priceOf = (isHit: boolean, quotes: typeof bids) =>
    isHit ? tradedPrice : isTaker ? quotes?.[0]?.price : undefined;
  return (
    <>
      <HorizontalDivider />
      <HStack alignItems="stretch">
        <Price legs={legs} price={priceOf(hasHitBid, bids)} isExact={isExact} color={success[200]} testID="past-bid" />
        <Price legs={legs} price={mark_price} style={styles.middle}>
          <Typography variant="helperText" color={lightGray[200]}>
            {t('BlockRFQCard.markPrice')}
          </Typography>
        </Price>
        <Price legs={legs} price={priceOf(!hasHitBid, asks)} isExact={isExact} color={error[200]} testID="past-ask" />
      </HStack>
      <HorizontalDivider />
    </>
  );
}

/**
 * Follows the props of `StructurePrice`, so a new prop there can be passed through `Price` without
 * a change here.
 */
type PriceProps = ComponentProps<typeof StructurePrice> & { style?: object; children?: ReactNode; testID?: string };

/**
 * Takes out what belongs to the column and hands the rest to `StructurePrice`. The text variant
 * and icon size come after the spread, so a caller can't override them and the three columns keep
 * the same look.
 */
const Price = ({ style, children, testID, ...text }: PriceProps) => (
  <View style={[styles.column, style]} testID={testID}>
    <StructurePrice {...text} typographyVariant="body2Bold" iconSize={14} />
    {children}
  </View>
);

/**
 * `labels` is pulled upwards and `label` rounds just its lower corners, so the labels look like
 * tabs hanging from the card's top edge. `badges` refuses to shrink but stops at 55% of the row,
 * so many badges wrap instead of squeezing out the strategy name.
 */
const styles = StyleSheet.create({
  labels: { marginTop: -12 },
  label: {
    paddingHorizontal: 8,
    paddingVertical: 1,
    borderBottomLeftRadius: 8,
    borderBottomRightRadius: 8,
    backgroundColor: darkGray[10],
  },
  badges: { flexShrink: 0, maxWidth: '55%', flexWrap: 'wrap', justifyContent: 'flex-end' },
  basisTrade: { borderColor: primary[200] },
  failed: { borderColor: error[200] },
  column: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 2 },
  middle: { borderLeftWidth: 1, borderRightWidth: 1, borderColor: darkGray[10] },
});
