/*
 * Reduces legs to a comparable text: sold legs get a negative amount, and sorting removes the
 * order, so buying 1 A and selling 2 B always gives "-2 B, 1 A".
 */
import type { BlockRfqLeg } from '../../src/api-client/types/blockRfq.ts';

type SignedLeg = { instrument_name: string; amount: number };

export const signedLegsOf = (legs: readonly BlockRfqLeg[]): SignedLeg[] =>
  legs.map(({ instrument_name, direction, ratio }) => ({
    instrument_name,
    amount: direction === 'buy' ? ratio : -ratio,
  }));

/** A key for a set of legs, whatever their order. */
export const structureOf = (legs: readonly SignedLeg[]): string =>
  legs
    .map(({ instrument_name, amount }) => `${amount} ${instrument_name}`)
    .sort()
    .join(', ');
