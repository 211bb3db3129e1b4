import { CurrencyType } from '../enums';
import { getForwardPrice } from '../instruments/impliedRates';
import { sanitizeNumber } from '../lines/lines';

/** What a future has gained at a price, today and at its expiry. */
export type FuturePoints = { todayPt: number; expirePt: number };

/** `size` counts US dollars. */
export const calculateInverseFuturePoint = (type: CurrencyType, entryPrice: number, price: number, size: number) =>
  type === CurrencyType.FIAT ? ((price - entryPrice) * size) / entryPrice : size / entryPrice - size / price;

/** `size` counts coins. */
export function calculateLinearFuturePoint(
  type: CurrencyType,
  entryPrice: number,
  price: number,
  size: number,
): FuturePoints {
  const profit = (price - entryPrice) * size;
  const point = sanitizeNumber(type === CurrencyType.FIAT ? profit : profit / price);
  return { expirePt: point, todayPt: point };
}

/** An inverse future with a date, with `t` years left and the index at a price. */
export function calculateFuturePointsForIndexX(
  type: CurrencyType,
  indexPrice: number,
  r: number,
  t: number,
  entryPrice: number,
  size: number,
): FuturePoints {
  const expirePt = calculateInverseFuturePoint(type, entryPrice, indexPrice, size);
  if (t <= 0) return { expirePt, todayPt: expirePt };
  const todayPt = calculateInverseFuturePoint(type, entryPrice, getForwardPrice(indexPrice, r, t), size);
  return { expirePt: sanitizeNumber(expirePt), todayPt: sanitizeNumber(todayPt) };
}
