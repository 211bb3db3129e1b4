import { sumTwoArrays } from '../lines/lines';

/** Profits at each point of a domain. */
export type PnlLines = {
  /** At the evaluation time. */
  todayLine: readonly number[];
  expireLine: readonly number[];
};

/** `volatilitySmile` has the volatilities of an option's line, as fractions. */
export type InstrumentPnlLines = PnlLines & { volatilitySmile?: readonly number[] };

/** A position with the values of `getPositionUsableValues`. */
export type ReducedPosition = {
  amount: number;
  averagePrice: number;
  checked: boolean;
  instrument: string;
  uuid: string;
};

/** Adds up lines. Without any, the result is 0 over the whole domain. */
export function sumPnlLines(domain: readonly number[], lines: readonly PnlLines[]): PnlLines {
  const zeros: readonly number[] = domain.map(() => 0);
  return {
    todayLine: lines.reduce((total, { todayLine }) => sumTwoArrays(total, todayLine), zeros),
    expireLine: lines.reduce((total, { expireLine }) => sumTwoArrays(total, expireLine), zeros),
  };
}
