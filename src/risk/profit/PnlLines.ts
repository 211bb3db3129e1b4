import { sumTwoArrays } from '../lines/lines';

/** Profits at each point of a domain. */
export type PnlLines = {
  /** At the evaluation time. */
  todayLine: readonly number[];
  expireLine: readonly number[];
};

/** The volatilities behind an option's line, as fractions; none for a future. */
export type InstrumentPnlLines = PnlLines & { volatilitySmile?: readonly number[] };

/** A position as its lines are worked out: with its usable values. */
export type ReducedPosition = {
  amount: number;
  averagePrice: number;
  checked: boolean;
  instrument: string;
  uuid: string;
};

/** Zeros over the whole domain for no lines. */
export function sumPnlLines(domain: readonly number[], lines: readonly PnlLines[]): PnlLines {
  const zeros: readonly number[] = domain.map(() => 0);
  return {
    todayLine: lines.reduce((total, { todayLine }) => sumTwoArrays(total, todayLine), zeros),
    expireLine: lines.reduce((total, { expireLine }) => sumTwoArrays(total, expireLine), zeros),
  };
}
