/*
 * Pairs each greek of a structure with its label and formatted value. Delta, net delta and gamma
 * have fixed decimals, while the others get theirs from the size of the value.
 */
import type { ComboTicker } from '../model/combos/comboTicker';
import { formatNumber } from '../model/numbers/formatNumber';
import { getGreekDecimals } from '../model/options/getGreekDecimals';

type GreekName = keyof ComboTicker['greeks'];
type GreekText = { label: string; value: string };

function getText(label: string, value: number | null | undefined, decimals?: number): GreekText {
  // The loose comparison catches both null and undefined but not 0, which is a known value and is
  // shown as a number.
  return { label, value: value == null ? '-' : formatNumber(value, decimals ?? getGreekDecimals(value)) };
}

/** How the greeks of a structure are displayed: "-" while they aren't known. */
export const getGreekTexts = (greeks: Partial<Record<GreekName, number | null>>): Record<GreekName, GreekText> => ({
  delta: getText('Delta Δ', greeks.delta, 2),
  netDelta: getText('Net Delta', greeks.netDelta, 2),
  gamma: getText('Gamma ɣ', greeks.gamma, 6),
  vega: getText('Vega ν', greeks.vega),
  theta: getText('Theta θ', greeks.theta),
  rho: getText('Rho ρ', greeks.rho),
});
