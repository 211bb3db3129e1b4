import type { BlockRfqRecord } from '../../src/api-client/types/blockRfq.ts';
import type { ComboRecord } from '../../src/api-client/types/instruments.ts';
import type { Markets } from '../markets/Markets.ts';

export type Structure = Pick<BlockRfqRecord, 'legs' | 'hedge' | 'amount' | 'combo_id'>;

/** What RFQs of the past were about: BTC and ETH in turn, of each kind one that goes on trading for long. */
export function pastStructures({ instruments, prices }: Markets): Structure[] {
  const longest = <Item>(items: Item[], nameOf: (item: Item) => string): Item => {
    const endOf = (item: Item) => instruments.find(nameOf(item)).expiration_timestamp;
    const [first, ...others] = items;
    if (!first) throw new Error('The market lists too little for a past of RFQs');
    return others.reduce((best, item) => (endOf(item) > endOf(best) ? item : best), first);
  };
  const combo = (start: string, amount: number): Structure => {
    const found = [...instruments.combos.values()].filter(({ id }) => id.startsWith(start));
    const { id, legs }: ComboRecord = longest(found, (one) => one.id);
    return {
      combo_id: id,
      amount,
      legs: legs.map(({ instrument_name, amount: ratio }) => ({
        instrument_name,
        direction: ratio > 0 ? 'buy' : 'sell',
        ratio: Math.abs(ratio),
      })),
    };
  };
  const call = (base: string) => {
    const calls = instruments
      .all()
      .filter(({ option_type, quote_currency }) => option_type === 'call' && quote_currency === base);
    return longest(calls, (one) => one.instrument_name).instrument_name;
  };
  const sold = (instrument_name: string, amount: number) =>
    ({ instrument_name, amount, direction: 'sell', price: prices.mark(instrument_name) }) as const;

  return [
    combo('BTC-CS-', 25),
    combo('ETH-STRD-', 250),
    {
      amount: 50,
      legs: [{ instrument_name: call('BTC'), direction: 'buy', ratio: 1 }],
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
      legs: [
        { instrument_name: call('ETH'), direction: 'buy', ratio: 2 },
        { instrument_name: 'ETH-PERPETUAL', direction: 'sell', ratio: 1000 },
      ],
    },
  ];
}
