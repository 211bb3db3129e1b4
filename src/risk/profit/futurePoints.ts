import { CurrencyType } from '../enums';
import { getForwardPrice } from '../instruments/impliedRates';
import { sanitizeNumber } from '../lines/lines';

/** Profit of a future at one price, today and at expiry. */
export type FuturePoints = { todayPt: number; expirePt: number };

/** `size` is in US dollars. */
export const calculateInverseFuturePoint = (type: CurrencyType, entryPrice: number, price: number, size: number) =>
  type === CurrencyType.FIAT ? ((price - entryPrice) * size) / entryPrice : size / entryPrice - size / price;

/** `size` is in coins. */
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

/** Profit of a dated inverse future with `t` years left. */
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
