/*
 * Draws a level as price and amount over a depth bar, and sends a pressed figure to the order form
 * through the trade event emitter. For options the price is also converted: the volatility is
 * shown beside it, and a press sends the figure that fits the unit of the form. Empty rows have no
 * bar, show dashes and can't be pressed.
 */
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { HStack } from '../../design-system/layout/HStack';
import { Pressable } from '../../design-system/press/Pressable';
import { Typography } from '../../design-system/text/Typography';
import { theme } from '../../design-system/theme/theme';
import { t } from '../../i18n/translate';
import type { ExtendedInstrumentRecord } from '../../model/instruments/ZolvantTypes';
import { formatNumber } from '../../model/numbers/formatNumber';
import { getOrderPrices, type OrderPrices } from '../../model/options/getOrderPrices';
import { playImpactHaptic } from '../../platform/haptics/haptics';
import { type PriceUnit, TradeEventEmitterActions, useEventEmitter } from '../../trading/trade-events/TradeEvents';
import { DepthBar } from './DepthBar';

/**
 * The values double as keys of the own prices in OrderBook and of the colours below.
 */
export const OrderBookRowType = { ASKS: 'asks', BIDS: 'bids' } as const;
export type OrderBookRowType = (typeof OrderBookRowType)[keyof typeof OrderBookRowType];

type OrderBookRowProps = PriceProps &
  AmountProps & {
    rowType: OrderBookRowType;
    /** Percent of the row */
    barWidth: number;
  };

/** One level of the book. A press on price or amount copies it to the order form. */
export const OrderBookRow = memo(function OrderBookRow({
  rowType,
  barWidth,
  amount,
  sizeDecimals,
  ...props
}: OrderBookRowProps) {
  const color = COLORS[rowType];
  return (
    <HStack>
      {props.price !== undefined && <DepthBar width={barWidth} color={color} />}
      <Price {...props} color={color} side={t(rowType === 'asks' ? 'CallPutHeader.ask' : 'CallPutHeader.bid')} />
      <Amount price={props.price} amount={amount} sizeDecimals={sizeDecimals} />
    </HStack>
  );
});

/**
 * OrderBook multiplies this by its number of rows to reserve space, so price and amount both take
 * their height from here.
 */
export const ROW_HEIGHT = 20;

const COLORS = { asks: theme.color.error[200], bids: theme.color.success[200] };

const EMPTY = '-';

/** The lowest volatility that the exchange accepts. */
const MIN_VOLATILITY = 0.1;

/**
 * A volatility of 0, or none at all, becomes 0.1, both in the text and in what a press sends.
 */
const volatilityOf = ({ priceImplv }: OrderPrices) => priceImplv || MIN_VOLATILITY;

type PriceProps = {
  /** Absent on an empty row, as is the amount */
  price: number | undefined;
  priceDecimals: number;
  hasOpenOrder: boolean;
  /** The unit of prices in the order form; undefined until the form has reported it */
  orderType: PriceUnit | undefined;
  /** Only set for options, like the figures of the ticker below */
  option: ExtendedInstrumentRecord | null;
  interestRate: number | undefined;
  underlyingPrice: number | undefined;
  indexPrice: number | undefined;
};

// Two components, since price and amount rarely change together, and pressables are the slowest part of a row

const Price = memo(function Price({
  side,
  price,
  priceDecimals,
  color,
  hasOpenOrder,
  orderType,
  option: instrumentObj,
  interestRate,
  underlyingPrice,
  indexPrice,
}: PriceProps & { side: string; color: string }) {
  const emitter = useEventEmitter();
  // Without a price, or with a price of 0, nothing is converted. The result can also be empty, as
  // for an option whose ticker hasn't arrived.
  const prices = price ? getOrderPrices({ price, instrumentObj, interestRate, underlyingPrice, indexPrice }) : null;
  // One figure for each unit of the form. With a price of 0.15 and an index price of 99,000,
  // `limit` gives 0.15 and `usd` 14,850. Without a conversion only `limit` has a figure.
  const wanted = { limit: price, implv: prices ? volatilityOf(prices) : undefined, usd: prices?.priceUsd };

  // Sends nothing until the unit is known and its figure can be computed, so the form doesn't get
  // a price in another unit. The price is the one under the finger when the touch began, even if
  // the row changes before it ends.
  const press = () => {
    const figure = orderType && wanted[orderType];
    if (figure === undefined) return;
    void playImpactHaptic();
    emitter.emit(TradeEventEmitterActions.ORDER_BOOK_PRICE_PRESS, figure);
  };
  // Compared with undefined, because 0 can be the real price of a combo.
  const text = price === undefined ? EMPTY : formatNumber(price, priceDecimals);
  const volatility = prices && `(${formatNumber(volatilityOf(prices), 1)})`;
  return (
    <Pressable
      role="button"
      aria-label={[side, text, volatility].filter(Boolean).join(' ')}
      usesTouchStartHandler
      disabled={price === undefined}
      onPress={press}
      style={styles.price}
    >
      <Typography variant="body4" color={color} numberOfLines={1}>
        {text}
      </Typography>
      {volatility && (
        <Typography variant="helperText" color={color} numberOfLines={1}>
          {volatility}
        </Typography>
      )}
      {hasOpenOrder && <View testID="own-order" style={[styles.dot, { backgroundColor: color }]} />}
    </Pressable>
  );
});

type AmountProps = {
  price: number | undefined;
  /** In contracts for instruments that are traded in contracts */
  amount: number | undefined;
  sizeDecimals: number;
};

const Amount = memo(function Amount({ price, amount, sizeDecimals }: AmountProps) {
  const emitter = useEventEmitter();
  // Sends the amount as it is shown, so in contracts where the row has them, together with the
  // price of the level.
  const press = () => {
    if (price === undefined || amount === undefined) return;
    void playImpactHaptic();
    emitter.emit(TradeEventEmitterActions.ORDER_BOOK_AMOUNT_PRESS, { amount, price });
  };
  return (
    <Pressable
      role="button"
      usesTouchStartHandler
      disabled={amount === undefined}
      onPress={press}
      style={styles.amount}
    >
      <Typography variant="body4" numberOfLines={1} style={styles.amountText}>
        {amount === undefined ? EMPTY : formatNumber(amount, sizeDecimals)}
      </Typography>
    </Pressable>
  );
});

/**
 * A minimum width of 0 lets a long amount shrink and be cut instead of pushing the price aside.
 */
const styles = StyleSheet.create({
  price: { flexDirection: 'row', alignItems: 'center', height: ROW_HEIGHT, gap: 2 },
  amount: { flex: 1, justifyContent: 'center', height: ROW_HEIGHT, minWidth: 0, marginLeft: 4 },
  amountText: { textAlign: 'right' },
  dot: { width: 6, height: 6, marginLeft: 2, borderRadius: 3 },
});
