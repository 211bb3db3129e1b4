import type { Direction, TickerRecord } from '../../api-client/types/instruments';
import type { OrderSpec } from '../../api-client/types/orders';
import { ZolvantTypes } from '../../model/instruments/ZolvantTypes';
import { getTickSizeStep } from '../../model/numbers/DecimalsAndSteps';
import { floatDivide, floatMultiply, floatSubs } from '../../model/numbers/decimalArithmetic';

/** How far a buy lies above the best bid or a sell below the best ask, as a fraction; 0 while that side is empty. */
export function calculateOrderBidAskDifference(
  direction: Direction,
  price: number,
  bestBid: number,
  bestAsk: number,
): number {
  if (direction === 'buy') return bestBid ? floatDivide(floatSubs(price, bestBid), bestBid) : 0;
  return bestAsk ? floatDivide(floatSubs(bestAsk, price), bestAsk) : 0;
}

/** How far the price lies from the mark price, as a fraction of its size; 0 for a mark price of 0. */
export const calculateOrderMarkPriceDifference = (price: number, markPrice: number): number =>
  markPrice ? Math.abs(floatDivide(floatSubs(price, markPrice), markPrice)) : 0;

type Order = {
  tickerData: TickerRecord | null | undefined;
  orderSpec: OrderSpec;
  /** In the instrument's own unit, for an order priced in dollars or as implied volatility */
  priceCrypto?: number;
};

/** Whether a limit order is priced so far beyond the market that it looks like a mistake. */
export function checkIsOrderDeepIntoTheMarket({ tickerData, orderSpec, priceCrypto }: Order): boolean {
  const { direction, instrument_name: name, type } = orderSpec;
  const instrument = ZolvantTypes.getInstrumentData(name);
  if (type !== 'limit' || !direction || !tickerData || !instrument) return false;

  const price = priceCrypto ?? orderSpec.price ?? 0;
  const { mark_price: mark, best_bid_price: bid, best_ask_price: ask } = tickerData;
  if (instrument.isOption || instrument.isCombo) {
    const tick = getTickSizeStep(name, price);
    const threshold = instrument.isOptionCombo ? 0.0015 : floatMultiply(tick, instrument.isFutureCombo ? 5 : 3);
    const isFarFromMark = mark === 0 || calculateOrderMarkPriceDifference(price, mark) > 0.02;
    const worse = direction === 'buy' ? floatSubs(price, mark) : floatSubs(mark, price);
    return isFarFromMark && tick !== 0 && worse > threshold;
  }
  return calculateOrderBidAskDifference(direction, price, bid, ask) > (instrument.isSpot ? 0.02 : 0.01);
}
