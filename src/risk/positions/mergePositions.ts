import { floatAdd } from '../../model/numbers/decimalArithmetic';
import { PositionType } from '../enums';
import { getInstrumentType } from '../instruments/instrumentNames';
import type { AnalyticsPosition } from '../records';

type Merged = { first: AnalyticsPosition; amount: number; cost: number };

const isInverseFuture = (name: string) => getInstrumentType(name) === PositionType.Future;

/**
 * Merges the positions in each instrument into one with the same profit. Its price is the weighted average or, for
 * inverse futures, which cost `amount / price` coins, the weighted harmonic mean. It is 0 if the amounts cancel out.
 */
export function mergePositions(positions: readonly AnalyticsPosition[]): AnalyticsPosition[] {
  const merged = new Map<string, Merged>();
  for (const position of positions) {
    const { instrument } = position;
    const amount = position.updatedAmount ?? position.amount;
    const price = position.updatedAveragePrice ?? position.averagePrice;
    const cost = isInverseFuture(instrument) ? amount / price : amount * price;
    const present = merged.get(instrument) ?? { first: position, amount: 0, cost: 0 };
    merged.set(instrument, { ...present, amount: floatAdd(present.amount, amount), cost: present.cost + cost });
  }
  return [...merged.values()].map(({ first, amount, cost }) => {
    const averagePrice = isInverseFuture(first.instrument) ? amount / cost : cost / amount;
    return {
      ...first,
      amount,
      averagePrice: amount === 0 ? 0 : averagePrice,
      updatedAmount: null,
      updatedAveragePrice: null,
    };
  });
}
