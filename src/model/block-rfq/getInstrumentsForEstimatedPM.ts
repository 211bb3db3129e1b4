import type { Direction } from '../../api-client/types/instruments.ts';
import { floatAdd } from '../numbers/decimalArithmetic.ts';

type Leg = { instrument_name: string; amount: number; direction: Direction };

const sign = ({ amount, direction }: Pick<Leg, 'amount' | 'direction'>): number =>
  direction === 'buy' ? amount : -amount;

/**
 * Converts a structure for the margin estimate, with one total for each instrument: a hedge may be in the same future
 * as a leg.
 */
export function getInstrumentsForEstimatedPM(
  legs: readonly Leg[],
  hedgeLeg?: Leg,
): Record<string, Pick<Leg, 'amount' | 'direction'>> {
  const traded: Record<string, Pick<Leg, 'amount' | 'direction'>> = {};
  for (const leg of hedgeLeg ? [...legs, hedgeLeg] : legs) {
    const other = traded[leg.instrument_name];
    const sum = floatAdd(other && sign(other), sign(leg));
    traded[leg.instrument_name] = { amount: Math.abs(sum), direction: sum < 0 ? 'sell' : 'buy' };
  }
  return traded;
}
