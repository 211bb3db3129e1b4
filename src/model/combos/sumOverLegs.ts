import type { BigNumber } from 'bignumber.js';
import { Decimal } from '../numbers/Decimal.ts';
import type { ComboLeg } from './comboNames.ts';

/** A leg's figure for an amount of 1. */
type FigureOf = (leg: ComboLeg) => BigNumber | number | undefined;

/**
 * Returns a function that adds up a figure of the legs, each times its amount, which is negative if sold. A sum is
 * undefined unless all legs have the figure, so that a partial sum is never taken for the total.
 */
export function sumOverLegs(legs: readonly ComboLeg[]): (figureOf: FigureOf) => number | undefined {
  // Stays in decimals throughout a sum, as conversions to numbers and back would take most of the time
  const sized = legs.map((leg) => ({ leg, amount: new Decimal(leg.amount) }));
  return (figureOf) => {
    let total = new Decimal(0);
    for (const { leg, amount } of sized) {
      const figure = figureOf(leg);
      if (figure == null) return undefined;
      total = total.plus(amount.times(figure));
    }
    return total.toNumber();
  };
}
