import type { BlockRfqHedge, BlockRfqRecord } from '../../api-client/types/blockRfq.ts';
import type { Direction } from '../../api-client/types/instruments.ts';
import { ZolvantTypes } from '../instruments/ZolvantTypes.ts';
import { floatAdd, floatDivide, floatSubs } from '../numbers/decimalArithmetic.ts';
import { stringWithDecimals } from '../numbers/formatNumber.ts';
import { getAnnualizedPremium } from '../premiums/premiums.ts';

/** The mean price of its trades; NaN without any. */
export function aggregatePriceForRfq({ trades = [] }: Pick<BlockRfqRecord, 'trades'>): number {
  return floatDivide(
    trades.reduce((sum, { price }) => floatAdd(sum, price), 0),
    trades.length,
  );
}

/** Whether the user bought or sold. Undefined before a trade. */
export function getOrderDirectionForRfq({
  role,
  trades,
}: Pick<BlockRfqRecord, 'role' | 'trades'>): Direction | undefined {
  const taken = trades?.[0]?.direction;
  if (role !== 'maker' || !taken) return taken;
  return taken === 'sell' ? 'buy' : 'sell';
}

function getYield(price: number, hedge: BlockRfqHedge): string | undefined {
  const instrument = ZolvantTypes.getInstrumentData(hedge.instrument_name);
  if (!instrument) return undefined;
  if (instrument.isPerpetual) return stringWithDecimals(floatSubs(hedge.price, price), 2, true, true);
  const premium = getAnnualizedPremium(hedge.price, price, instrument.expiration_timestamp);
  return Number.isFinite(premium) ? `${stringWithDecimals(premium, 2, '', true)}%` : '-';
}

/**
 * Adds to the quotes of a spot pair what its hedge earns over them: dollars for a perpetual, percent per year for a
 * dated future, "-" where there is no such figure. Without a registered hedge the quotes stay as they are.
 */
export function getQuotesWithYieldValue<Quote extends { price: number }>({
  quotes = [],
  hedge,
}: {
  quotes?: readonly Quote[];
  hedge?: BlockRfqHedge;
}): readonly (Quote & { yield?: string })[] {
  if (!hedge || !ZolvantTypes.getInstrumentData(hedge.instrument_name)) return quotes;
  return quotes.map((quote) => ({ ...quote, yield: getYield(quote.price, hedge) }));
}
