import type { Direction } from '../../api-client/types/instruments.ts';
import { ZolvantTypes } from '../instruments/ZolvantTypes.ts';
import { floatDivide } from '../numbers/decimalArithmetic.ts';
import { findGCD } from './findGCD.ts';
import { getBlockRfqStrategyConfig, strategyHasTotalAmount } from './strategyConfigs.ts';

// Drafts store the legs as ratios, with one total amount.

type WithAmount = { amount?: number };

export type DraftLeg = WithAmount & { instrument_name: string; direction: Direction; price?: number };

/** A missing amount counts as 0. Undefined without legs, 0 if no leg has an amount. */
export const getGCD = (legs: readonly WithAmount[]): number | undefined =>
  findGCD(legs.map(({ amount }) => amount ?? 0));

/** The entered total amount, or the greatest common divisor if the legs have their own amounts. */
export const getTotalAmount = (
  strategy: string,
  legs: readonly WithAmount[],
  totalAmount: number | undefined,
): number | undefined => (strategyHasTotalAmount(strategy) ? totalAmount : getGCD(legs));

/** Replaces the amounts by the strategy's signed coefficients, or by ratios if the legs have their own amounts. */
export function formatLegs({ strategy, legs }: { strategy: string; legs: readonly DraftLeg[] }): DraftLeg[] {
  const [first] = legs;
  if (!first?.instrument_name) return [];
  if (strategyHasTotalAmount(strategy)) {
    const isCall = ZolvantTypes.splitInstrument(first.instrument_name)?.option_type === 'call';
    const config = getBlockRfqStrategyConfig(strategy, isCall ? 'Call' : 'Put');
    return legs.map((leg, index) => ({ ...leg, amount: config?.instrumentsConfig.amountCoef[index] }));
  }
  const unit = getGCD(legs);
  return legs.map((leg) => ({ ...leg, amount: leg.amount ? floatDivide(leg.amount, unit) : undefined }));
}
