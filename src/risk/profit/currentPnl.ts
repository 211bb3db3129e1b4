import { CurrencyType } from '../enums';
import { isLinearOptionInstrument } from '../instruments/instrumentNames';
import { calculateInverseFuturePoint } from './futurePoints';

/** Current profit of an inverse future. */
export const calculateFuturePnl = (type: CurrencyType, size: number, entryPrice: number, price: number): number =>
  calculateInverseFuturePoint(type, entryPrice, price, size);

/** Current profit of an option, in the unit that it is quoted in or in dollars. */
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
