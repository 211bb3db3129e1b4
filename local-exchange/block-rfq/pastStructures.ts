/*
 * Builds sample RFQ structures from the market's combos and two hand-written legs. The inner combo
 * helper picks one combo by the start of its id and turns its signed leg amounts into a direction
 * and a positive ratio, so that -2 becomes a sell with ratio 2. Some entries add a hedge that is
 * sold at the rounded mark price.
 */
import type { BlockRfqLeg, BlockRfqRecord } from '../../src/api-client/types/blockRfq.ts';
import type { ComboRecord } from '../../src/api-client/types/instruments.ts';
import type { Markets } from '../markets/Markets.ts';

export type Structure = Pick<BlockRfqRecord, 'legs' | 'hedge' | 'amount' | 'combo_id'>;

/** Structures for past RFQs, in BTC and ETH. Of each kind, the combo with the latest expiry. */
export function pastStructures({ instruments, prices }: Markets): Structure[] {
  const endOf = ({ id }: ComboRecord) => instruments.find(id).expiration_timestamp;
  const combo = (start: string, amount: number) => {
    const found = [...instruments.combos.values()].filter(({ id }) => id.startsWith(start));
    // Throws a TypeError if no combo id begins with the given text, as the reduce has no initial
    // value. Of combos that expire together, the first stays.
    const { id, legs } = found.reduce((longest, one) => (endOf(one) > endOf(longest) ? one : longest));
    return {
      combo_id: id,
      amount,
      legs: legs.map(
        ({ instrument_name, amount: ratio }): BlockRfqLeg => ({
          instrument_name,
          direction: ratio > 0 ? 'buy' : 'sell',
          ratio: Math.abs(ratio),
        }),
      ),
    };
  };
  // Kept in a variable because the last structure reuses its legs with ratios 2 and 3.
  const straddle = combo('ETH-STRD-', 250);
  const sold = (instrument_name: string, amount: number) =>
    ({ instrument_name, amount, direction: 'sell', price: Math.round(prices.mark(instrument_name)) }) as const;

  return [
    combo('BTC-CS-', 25),
    straddle,
    {
      amount: 50,
      legs: combo('BTC-CS-', 1).legs.slice(0, 1),
      hedge: sold('BTC-PERPETUAL', 1_000_000),
    },
    combo('ETH-FS-', 200_000),
    {
      amount: 2,
      legs: [{ instrument_name: 'BTC_USDC', direction: 'buy', ratio: 1 }],
      hedge: sold('BTC-PERPETUAL', 200_000),
    },
    combo('ETH-CBUT-', 300),
    combo('BTC_USDC-PS-', 3),
    {
      amount: 100,
      legs: straddle.legs.map((leg, index) => ({ ...leg, ratio: index ? 3 : 2 })),
    },
  ];
}
