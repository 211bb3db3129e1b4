import type { BrokerTradeRecord } from '../../src/api-client/types/brokers.ts';
import { floatMultiply } from '../../src/model/numbers/decimalArithmetic.ts';
import { pastStructures } from '../block-rfq/pastStructures.ts';
import type { Markets } from '../markets/Markets.ts';

/** Structures for brokers' trades, at current mark prices: combos, single options and spot, some with a hedge. */
export function tradedStructures(markets: Markets): Pick<BrokerTradeRecord, 'trades' | 'combo_id'>[] {
  return pastStructures(markets).map(({ legs, amount, hedge, combo_id }) => {
    const trades = legs.map(({ instrument_name, direction, ratio }) => {
      const price = markets.prices.mark(instrument_name);
      return { instrument_name, direction, amount: floatMultiply(ratio, amount), price };
    });
    return { trades: [...trades, ...(hedge ? [hedge] : [])], ...(combo_id && { combo_id }) };
  });
}
