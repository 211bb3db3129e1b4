import type { Direction } from '../../api-client/types/instruments';
import type { OrderType, PositionRecord } from '../../api-client/types/orders';
import type { ComboLeg } from '../../model/combos/comboNames';
import { ZolvantTypes } from '../../model/instruments/ZolvantTypes';
import { floatAdd, floatDivide, floatMultiply, floatSubs } from '../../model/numbers/decimalArithmetic';

type MarketOrder = {
  markPrice: number | undefined;
  direction: Direction | undefined;
  instrumentName: string;
  bestBidPrice: number | null | undefined;
  bestAskPrice: number | null | undefined;
  orderType: OrderType;
};

/** Whether a market order would execute near enough to the mark price: within 2 % or, if that is more, three ticks. */
export function isValidMarketLimitOrder(order: MarketOrder): boolean {
  const { markPrice, direction, instrumentName, bestBidPrice, bestAskPrice, orderType } = order;
  if (orderType !== 'market_limit' && orderType !== 'market') return false;
  const price = direction === 'buy' ? bestAskPrice : bestBidPrice;
  if (!price || markPrice === undefined) return false;

  const instrument = ZolvantTypes.getInstrumentData(instrumentName);
  const steps = instrument?.tick_size_steps?.map(({ tick_size }) => tick_size) ?? [];
  const tick = steps.length ? Math.max(...steps) : instrument?.tick_size;
  const band = Math.max(floatMultiply(3, tick), floatMultiply(markPrice, 0.02));
  return direction === 'buy' ? price <= floatAdd(markPrice, band) : price >= floatSubs(markPrice, band);
}

/** The average price of a market order; null if the book can't fill it. The levels start with the best price. */
export function getAverageMarketOrderPrice(
  levels: Iterable<readonly [price: number, amount: number]>,
  amount: number,
  isReversedFuture: boolean,
): number | null {
  let open = amount;
  let notional = 0;
  let filled = 0;
  for (const [price, available] of levels) {
    if (!(open > 0)) break;
    const taken = Math.min(open, available);
    notional = floatAdd(notional, floatMultiply(price, taken));
    filled = floatAdd(filled, isReversedFuture ? floatDivide(taken, price) : taken);
    open = floatSubs(open, taken);
  }
  if (open !== 0 || !filled) return null;
  return floatDivide(isReversedFuture ? amount : notional, filled);
}

/** How many combos the positions in the legs add up to, negative for short ones; undefined unless all legs match. */
export function getComboPosition(
  legs: readonly ComboLeg[],
  positions: Readonly<Record<string, Pick<PositionRecord, 'size'>>>,
): number | undefined {
  const combos = legs.map(({ instrument_name, amount }) => floatDivide(positions[instrument_name]?.size, amount));
  if (!combos.length) return undefined;
  if (combos.every((count) => count > 0)) return Math.min(...combos);
  return combos.every((count) => count < 0) ? Math.max(...combos) : undefined;
}
