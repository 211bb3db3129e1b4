/** The strategies for building an RFQ, in the order of select lists. Their names are displayed and stored. */
export const blockRfqStrategyNames = [
  'Single Leg',
  'Option Spread',
  'Risk Reversal',
  'Butterfly',
  'Straddle',
  'Strangle',
  'Future Spread',
  'Ladder',
  'Iron Condor',
  'Calendar Spread',
  'Conversion / Reversal',
  'Strangle (ITM)',
  'Risk Reversal (ITM)',
  'Diagonal Spread',
  'Skinny Butterfly',
  'Iron Butterfly',
  'Straddle Calendar',
  'Diagonal Straddle Calendar',
  'Condor',
  'Ratio Spread',
  'Ratio Spread 1x3',
  'Ratio Spread 2x3',
  'Box',
  'Jelly Roll',
  'Cross Currency Spread',
] as const;

/** "Custom" has any number of independent legs. */
export type BlockRfqStrategyName = (typeof blockRfqStrategyNames)[number] | 'Custom';

/** The options of the strategy picker: twelve buttons, then those in the list that "Other" opens. */
export const blockRfqStrategySelectNames = [
  'Single Leg',
  'Option Spread',
  'Risk Reversal',
  'Butterfly',
  'Straddle',
  'Strangle',
  'Calendar Spread',
  'Future Spread',
  'Other',
  'Ladder',
  'Iron Condor',
  'Custom',
  'Conversion / Reversal',
  'Strangle (ITM)',
  'Ratio Spread',
  'Risk Reversal (ITM)',
  'Diagonal Spread',
  'Skinny Butterfly',
  'Iron Butterfly',
  'Straddle Calendar',
  'Diagonal Straddle Calendar',
  'Condor',
  'Ratio Spread 1x3',
  'Ratio Spread 2x3',
  'Box',
  'Jelly Roll',
  'Cross Currency Spread',
] as const satisfies readonly (BlockRfqStrategyName | 'Other')[];

/** The strategies with a call and a put variant, whose displayed names include "Call" or "Put". */
export const blockRfqStrategyNamesToPrefix: readonly string[] = [
  'Single Leg',
  'Option Spread',
  'Butterfly',
  'Calendar Spread',
  'Ladder',
  'Ratio Spread',
  'Diagonal Spread',
  'Skinny Butterfly',
  'Condor',
  'Ratio Spread 1x3',
  'Ratio Spread 2x3',
] satisfies BlockRfqStrategyName[];

const isSelectable = (name: string): name is (typeof blockRfqStrategyNames)[number] =>
  blockRfqStrategyNames.some((selectable) => selectable === name);

function isStrategyDisabled(name: BlockRfqStrategyName, currency: string | undefined): boolean {
  if (name === 'Cross Currency Spread') return true;
  if (currency === 'USDT') return name !== 'Single Leg';
  return currency === 'USDC' && name === 'Future Spread';
}

export const getStrategySelectorOptions = (
  currency?: string,
): { label: string; value: BlockRfqStrategyName; disabled: boolean }[] =>
  blockRfqStrategyNames.map((name) => ({ label: name, value: name, disabled: isStrategyDisabled(name, currency) }));

/** Maps any strategy name to one that can be selected: "Put Spread" to "Option Spread", unknown ones to "Custom". */
export function mapStrategyNameToBlockRfqStrategyName(name: string | null | undefined): BlockRfqStrategyName {
  if (!name) return 'Custom';
  if (isSelectable(name)) return name;
  if (name === 'Call Spread' || name === 'Put Spread') return 'Option Spread';
  const withoutType = name.replace(/\b(Call|Put)\s*/g, '').trim();
  if (isSelectable(withoutType)) return withoutType;
  return withoutType === 'Option' || withoutType === 'Future' ? 'Single Leg' : 'Custom';
}
