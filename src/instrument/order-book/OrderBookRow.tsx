import { memo, useMemo } from 'react';
import { StyleSheet, View } from 'react-native';
import { HStack } from '../../design-system/layout/HStack';
import { Pressable } from '../../design-system/press/Pressable';
import { Typography } from '../../design-system/text/Typography';
import { theme } from '../../design-system/theme/theme';
import type { ExtendedInstrumentRecord } from '../../model/instruments/ZolvantTypes.ts';
import { formatNumber } from '../../model/numbers/formatNumber.ts';
import { getOrderPrices, type OrderPrices } from '../../model/options/getOrderPrices.ts';
import { playImpactHaptic } from '../../platform/haptics/haptics';
import { type PriceUnit, TradeEventEmitterActions, useEventEmitter } from '../../trading/trade-events/TradeEvents';
import { DepthBar } from './DepthBar';

export const OrderBookRowType = { ASKS: 'asks', BIDS: 'bids' } as const;
export type OrderBookRowType = (typeof OrderBookRowType)[keyof typeof OrderBookRowType];

interface OrderBookRowProps {
  rowType: OrderBookRowType;
  /** Absent on an empty row, as is the amount */
  price: number | undefined;
  /** In contracts where the instrument is counted so */
  amount: number | undefined;
  /** Percent of the row */
  barWidth: number;
  priceDecimals: number;
  sizeDecimals: number;
  hasOpenOrder: boolean;
  /** What the order form wants prices in; undefined while it hasn't said so */
  orderType: PriceUnit | undefined;
  /** Only for options, as are the figures of its ticker */
  option: ExtendedInstrumentRecord | null;
  interestRate: number | undefined;
  underlyingPrice: number | undefined;
  indexPrice: number | undefined;
}

export const ROW_HEIGHT = 20;

const COLORS = { asks: theme.color.error[200], bids: theme.color.success[200] };

const EMPTY = '-';

/** The exchange takes no volatility below it. */
const LEAST_VOLATILITY = 0.1;

const volatilityOf = ({ priceImplv }: OrderPrices) => priceImplv || LEAST_VOLATILITY;

/** One price of the book. A press on price or amount hands it to the order form. */
export const OrderBookRow = memo(function OrderBookRow({
  rowType,
  price,
  amount,
  barWidth,
  priceDecimals,
  sizeDecimals,
  hasOpenOrder,
  orderType,
  option: instrumentObj,
  interestRate,
  underlyingPrice,
  indexPrice,
}: OrderBookRowProps) {
  const emitter = useEventEmitter();
  const color = COLORS[rowType];

  const prices = useMemo(
    () => (price ? getOrderPrices({ price, instrumentObj, interestRate, underlyingPrice, indexPrice }) : null),
    [price, instrumentObj, interestRate, underlyingPrice, indexPrice],
  );

  const wanted = { limit: price, implv: prices ? volatilityOf(prices) : undefined, usd: prices?.priceUsd };
  const pressPrice = () => {
    const figure = orderType && wanted[orderType];
    if (figure === undefined) return;
    void playImpactHaptic();
    emitter.emit(TradeEventEmitterActions.ORDER_BOOK_PRICE_PRESS, figure);
  };
  const pressAmount = () => {
    if (price === undefined || amount === undefined) return;
    void playImpactHaptic();
    emitter.emit(TradeEventEmitterActions.ORDER_BOOK_AMOUNT_PRESS, { amount, price });
  };
  const isEmpty = price === undefined;

  return (
    <HStack>
      {!isEmpty && <DepthBar width={barWidth} color={color} />}
      <Pressable role="button" keepsAim disabled={isEmpty} onPress={pressPrice} style={styles.price}>
        <Typography variant="body4" color={color} numberOfLines={1}>
          {isEmpty ? EMPTY : formatNumber(price, priceDecimals)}
        </Typography>
        {prices && (
          <Typography variant="helperText" color={color} numberOfLines={1}>
            {`(${formatNumber(volatilityOf(prices), 1)})`}
          </Typography>
        )}
        {hasOpenOrder && <View testID="own-order" style={[styles.dot, { backgroundColor: color }]} />}
      </Pressable>
      <Pressable role="button" keepsAim disabled={isEmpty} onPress={pressAmount} style={styles.amount}>
        <Typography variant="body4" numberOfLines={1} style={styles.amountText}>
          {amount === undefined ? EMPTY : formatNumber(amount, sizeDecimals)}
        </Typography>
      </Pressable>
    </HStack>
  );
});

const styles = StyleSheet.create({
  price: { flexDirection: 'row', alignItems: 'center', height: ROW_HEIGHT, gap: 2 },
  amount: { flex: 1, justifyContent: 'center', height: ROW_HEIGHT, minWidth: 0, marginLeft: 4 },
  amountText: { textAlign: 'right' },
  dot: { width: 6, height: 6, borderRadius: 3 },
});
