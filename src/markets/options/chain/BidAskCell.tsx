/*
 * Draws the bid and ask side of one option, each as a price above its volatility, with the mark
 * between them on request. The exported component only chooses a path: inverse options shown in
 * dollars go through a wrapper that follows the index price, the others straight to the inner cell
 * without one. The inner cell reads the user's position and open orders from the store by
 * instrument name, splits the orders by side and formats both prices through one helper. Order
 * markers compare the raw prices, so the choice of currency does not affect them.
 */
import { memo, useMemo } from 'react';
import { StyleSheet, View } from 'react-native';
import type { InstrumentRecord } from '../../../api-client/types/instruments';
import type { OrderRecord } from '../../../api-client/types/orders';
import { Numbergraphy } from '../../../design-system/numbers/Numbergraphy';
import { Icon } from '../../../design-system/press/Icon';
import { ScreenReaderText } from '../../../design-system/text/ScreenReaderText';
import { Typography } from '../../../design-system/text/Typography';
import { theme } from '../../../design-system/theme/theme';
import { t } from '../../../i18n/translate';
import { useIndexPrice } from '../../../live/useIndexPrice';
import { ZolvantTypes } from '../../../model/instruments/ZolvantTypes';
import { getDecimalsAndSteps } from '../../../model/numbers/DecimalsAndSteps';
import { useAppSelector } from '../../../store/hooks';
import { openOrdersForInstrumentSelector } from '../../../store/selectors/orderSelectors';
import { positionForInstrumentSelector } from '../../../store/selectors/userSelectors';
import { FLEX_MARK_COLUMN_VALUE } from '../chainLayout';
import { formatSidePrice } from './formatSidePrice';
import { PositionIndicator } from './PositionIndicator';
import { prepareOpenOrders } from './prepareOpenOrders';
import { rowStyles } from './rowStyles';

interface BidAskCellProps {
  data: InstrumentRecord;
  /** Shows the prices of inverse options in dollars */
  isUsingSecondaryCurrency: boolean;
  /** 0 or undefined for an empty side */
  bestBidPrice: number | undefined;
  bestAskPrice: number | undefined;
  /** Volatilities are in percent */
  bidIv: number | undefined;
  askIv: number | undefined;
  /**
   * Gives the cell the in-the-money style of the rows. The cell paints its own dark background, so
   * it has to be told even if the row around it already has that style.
   */
  isGreenBackground: boolean;
  /** Shows the mark between bid and ask, and no position */
  withMark?: boolean;
  /**
   * Read only together with withMark, like the volatility below it. It is shown with at least two
   * decimals: an instrument with 4 price decimals keeps 4, one with 0 gets 2.
   */
  markPrice?: number;
  markPriceIv?: number;
}

/**
 * Kept outside the components so that the hook receives the same object on every render.
 */
const INDEX_INTERVAL = { updateInterval: 1000 };

/** Prices and volatilities of one option, with the user's orders and position. */
export const BidAskCell = memo(function BidAskCell({ isUsingSecondaryCurrency, ...props }: BidAskCellProps) {
  // The dollar switch has no effect on linear options. The choice is made between two components
  // because a hook must not be called conditionally: this way, only cells that need the index
  // price subscribe to it.
  const isInDollars = isUsingSecondaryCurrency && !ZolvantTypes.isLinearOptionInstrument(props.data.instrument_name);
  return isInDollars ? <CellInDollars {...props} /> : <Cell {...props} />;
});

/**
 * An absent index price and a price of 0 mean different things here: absent means that no dollars
 * are wanted, 0 that they are wanted but cannot be worked out yet.
 */
type CellProps = Omit<BidAskCellProps, 'isUsingSecondaryCurrency'> & {
  /** If given, prices are shown in dollars; 0 while unknown */
  indexPrice?: number;
};

/**
 * A new index price re-renders this wrapper and the cell in it, but not the memoized component
 * above them.
 */
const CellInDollars = (props: CellProps) => (
  <Cell {...props} indexPrice={useIndexPrice({ currency: props.data.base_currency }, INDEX_INTERVAL)} />
);

function Cell({
  data,
  indexPrice,
  bestBidPrice,
  bestAskPrice,
  bidIv,
  askIv,
  isGreenBackground,
  withMark = false,
  markPrice,
  markPriceIv,
}: CellProps) {
  const { instrument_name: name } = data;
  const isLinear = ZolvantTypes.isLinearOptionInstrument(name);
  const position = useAppSelector((state) => positionForInstrumentSelector(state, name));
  const openOrders = useAppSelector((state) => openOrdersForInstrumentSelector(state, name));
  // Splitting depends on the identity of the order list, so ticks that change only prices reuse
  // the earlier result.
  const { asks, bids } = useMemo(() => prepareOpenOrders(openOrders), [openOrders]);

  const { priceDecimals } = getDecimalsAndSteps(name);
  // Both sides share the decimals of the instrument and the index price, which is undefined unless
  // the cell is in dollars.
  const show = (price: number | undefined) => formatSidePrice({ price, indexPrice, decimals: priceDecimals, isLinear });

  return (
    <View style={[styles.cell, isGreenBackground && rowStyles.inTheMoney]}>
      <View style={styles.row}>
        <View style={[styles.bid, !withMark && styles.closeBid]}>
          <View style={styles.line}>
            <ScreenReaderText>{t('BidAskCell.bid')}</ScreenReaderText>
            {bids.length > 0 && <OrderMarker orders={bids} bestPrice={bestBidPrice} isBid />}
            <Typography variant="body4" color={theme.color.success[200]} numberOfLines={1}>
              {show(bestBidPrice)}
            </Typography>
          </View>
          <Numbergraphy variant="body4" value={bidIv} decimals={1} unit="%" />
        </View>
        {withMark && (
          <View style={styles.mark}>
            <Numbergraphy
              variant="body4"
              value={markPrice}
              decimals={Math.max(priceDecimals, 2)}
              showDashForNullValues
            />
            <Numbergraphy variant="body4" value={markPriceIv} decimals={2} suffix="%" />
          </View>
        )}
        <View style={[styles.ask, !withMark && styles.closeAsk]}>
          <View style={styles.line}>
            <ScreenReaderText>{t('BidAskCell.ask')}</ScreenReaderText>
            <Typography variant="body4" color={theme.color.error[200]} numberOfLines={1}>
              {show(bestAskPrice)}
            </Typography>
            {asks.length > 0 && <OrderMarker orders={asks} bestPrice={bestAskPrice} />}
          </View>
          <Numbergraphy variant="body4" value={askIv} decimals={1} unit="%" />
        </View>
      </View>
      {position && !withMark && <PositionIndicator instrumentName={name} position={position} />}
    </View>
  );
}

/**
 * The caller renders a marker only for a non-empty list, and passes orders of a single side.
 */
interface OrderMarkerProps {
  orders: readonly OrderRecord[];
  bestPrice: number | undefined;
  isBid?: boolean;
}

/** Marks a price on whose side the user has orders; filled if one of them is at the best price. */
function OrderMarker({ orders, bestPrice, isBid }: OrderMarkerProps) {
  // An empty side has a best price of 0 or undefined and can't count as matched, so its marker
  // stays hollow. Otherwise one order with exactly the best price is enough: orders at 0.045 and
  // 0.05 with a best price of 0.05 give the filled icon.
  const isBest = Boolean(bestPrice) && orders.some(({ price }) => price === bestPrice);
  return (
    <Icon
      name={isBest ? 'filledOrderTriangle' : 'emptyOrderTriangle'}
      size={9}
      color={isBid ? theme.color.success[200] : theme.color.error[200]}
      style={[styles.marker, isBid && styles.bidMarker]}
      testID={`${isBest ? 'best' : 'open'}-${isBid ? 'bid' : 'ask'}`}
    />
  );
}

/**
 * Bids align right and asks left, so the two prices meet in the middle. Without the mark column,
 * the paddings of 4 on the inner sides keep them 8 apart. The same triangle serves both sides and
 * is turned by 180 degrees for bids.
 */
const styles = StyleSheet.create({
  cell: { flex: 1, justifyContent: 'center', backgroundColor: theme.color.darkGray[200] },
  row: { flexDirection: 'row' },
  line: { flexDirection: 'row', gap: 2 },
  bid: { flex: 1, alignItems: 'flex-end' },
  closeBid: { paddingRight: 4 },
  mark: { flex: FLEX_MARK_COLUMN_VALUE, alignItems: 'center' },
  ask: { flex: 1, alignItems: 'flex-start' },
  closeAsk: { paddingLeft: 4 },
  marker: { marginTop: 3 },
  bidMarker: { transform: [{ rotate: '180deg' }] },
});
