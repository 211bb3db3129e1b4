import { CurrencyType } from '../enums';
import { isLinearOptionInstrument } from '../instruments/instrumentNames';
import { calculateInverseFuturePoint } from './futurePoints';

/** The profit of an inverse future at its present price. */
export const calculateFuturePnl = (type: CurrencyType, size: number, entryPrice: number, price: number): number =>
  calculateInverseFuturePoint(type, entryPrice, price, size);

/** The profit of an option at its present price, as the option is quoted; in dollars on request. */
export function calculateOptionPnl(
  name: string,
  type: CurrencyType,
  size: number,
  entryPrice: number,
  underlyingPrice: number,
  price: number,
): number {
  const profit = (price - entryPrice) * size;
  return type === CurrencyType.FIAT && !isLinearOptionInstrument(name) ? profit * underlyingPrice : profit;
}
