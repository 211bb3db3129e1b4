import type { BlockRfqRecord } from '../../src/api-client/types/blockRfq.ts';
import type { BrokerTradeLeg } from '../../src/api-client/types/brokers.ts';
import type { Direction } from '../../src/api-client/types/instruments.ts';
import { floatDivide, floatMultiply } from '../../src/model/numbers/decimalArithmetic.ts';
import { roundWithStepBase } from '../../src/model/numbers/roundWithStepBase.ts';
import type { Markets } from '../markets/Markets.ts';
import { opposite } from '../trading/OrderRecords.ts';

/**
 * What an account trades in a filled RFQ, with its share of the amount. A sell trades every leg, and the hedge, in the
 * opposite direction.
 */
export function tradesOf(
  markets: Markets,
  { legs, hedge, amount }: BlockRfqRecord,
  direction: Direction,
  share: number,
): BrokerTradeLeg[] {
  const trades = legs.map((leg) => ({ ...leg, price: leg.price ?? 0, amount: floatMultiply(leg.ratio, share) }));
  if (hedge) {
    const { min_trade_amount } = markets.instruments.find(hedge.instrument_name);
    const part = floatDivide(floatMultiply(hedge.amount, share), amount);
    trades.push({ ratio: 1, ...hedge, amount: roundWithStepBase(part, min_trade_amount) });
  }
  return trades.map(({ instrument_name, amount, price, ...trade }) => ({
    instrument_name,
    amount,
    price,
    direction: direction === 'buy' ? trade.direction : opposite(trade.direction),
  }));
}
