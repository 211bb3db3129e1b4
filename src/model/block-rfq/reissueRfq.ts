import type { BlockRfqRecord } from '../../api-client/types/blockRfq.ts';
import { getComboLegsFromInstrumentName } from '../combos/comboNames.ts';
import { ZolvantTypes } from '../instruments/ZolvantTypes.ts';
import { floatMultiply } from '../numbers/decimalArithmetic.ts';
import type { BlockRfqInitialStrategy } from './builderRecords.ts';
import { getRfqCurrency } from './instrumentNames.ts';
import { strategyHasTotalAmount } from './strategyConfigs.ts';
import { mapStrategyNameToBlockRfqStrategyName } from './strategyNames.ts';
import { getBlockRfqStrategyName } from './strategyOfStructure.ts';

const OPPOSITE = { buy: 'sell', sell: 'buy' } as const;

/** Parameters for the create screen to repeat an earlier RFQ. */
export function reissueRfq({ legs, hedge, amount, combo_id, taker, makers = [] }: BlockRfqRecord): {
  initialStrategy: BlockRfqInitialStrategy;
  initialCurrency: string;
  selectedMakers: string[];
} {
  // Strategy names ignore futures beside options, but the strategies can't be built with them
  const isMixed =
    new Set(legs.map(({ instrument_name }) => ZolvantTypes.splitInstrument(instrument_name)?.kind)).size > 1;
  const strategy = isMixed
    ? 'Custom'
    : mapStrategyNameToBlockRfqStrategyName(getBlockRfqStrategyName({ comboId: combo_id, legs }));
  const hasTotalAmount = strategyHasTotalAmount(strategy);
  const order = getComboLegsFromInstrumentName(combo_id)?.map((leg) => leg.instrument_name) ?? [];
  const sorted = [...legs].sort((a, b) => order.indexOf(a.instrument_name) - order.indexOf(b.instrument_name));
  // An RFQ must buy at least one leg. Reversing all legs asks for the same quotes, as makers quote both sides.
  const isTurned = legs.every(({ direction }) => direction === 'sell');

  return {
    initialStrategy: {
      strategy,
      legs: sorted.map(({ instrument_name, direction, ratio }) => ({
        instrument: instrument_name,
        direction: isTurned ? OPPOSITE[direction] : direction,
        amount: hasTotalAmount ? ratio : floatMultiply(ratio, amount),
      })),
      hedgeLeg: hedge && {
        instrument: hedge.instrument_name,
        direction: isTurned ? OPPOSITE[hedge.direction] : hedge.direction,
        amount: hedge.amount,
        price: hedge.price,
      },
      amount,
      isDisclosed: !!taker,
    },
    initialCurrency: getRfqCurrency(legs[0]?.instrument_name) || 'BTC',
    selectedMakers: makers,
  };
}
