import type { BlockRfqHedge, BlockRfqRecord, BlockRfqTrade } from '../../api-client/types/blockRfq.ts';
import type { Direction } from '../../api-client/types/instruments.ts';
import { ZolvantTypes } from '../instruments/ZolvantTypes.ts';
import { floatAdd, floatDivide, floatMultiply, floatSubs } from '../numbers/decimalArithmetic.ts';
import { formatSigned } from '../numbers/formatNumber.ts';
import { getAnnualizedPremium } from '../premiums/premiums.ts';

/** Makers may find "traded" where takers find "filled". */
export const isTradedRfq = ({ state }: Pick<BlockRfqRecord, 'state'>): boolean =>
  state === 'filled' || state === 'traded';

/** The mean price of its trades, weighted by their amounts; NaN without any. */
export function aggregatePriceForRfq({ trades = [] }: Pick<BlockRfqRecord, 'trades'>): number {
  return floatDivide(
    trades.reduce((sum, { price, amount }) => floatAdd(sum, floatMultiply(price, amount)), 0),
    trades.reduce((sum, { amount }) => floatAdd(sum, amount), 0),
  );
}

/** Whether `aggregatePriceForRfq` is a price that was quoted. A mean of several has any number of decimals. */
export const hasOnePrice = ({ trades = [] }: Pick<BlockRfqRecord, 'trades'>): boolean =>
  new Set(trades.map(({ price }) => price)).size === 1;

/** What the user traded as a maker. Takers have the whole RFQ, also when its trades name their makers. */
export const getMakerShare = ({ role, trades }: Pick<BlockRfqRecord, 'role' | 'trades'>): BlockRfqTrade | undefined =>
  role === 'maker' ? trades?.find(({ maker }) => maker) : undefined;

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
  if (instrument.isPerpetual) return formatSigned(floatSubs(hedge.price, price), 2, true, true);
  const premium = getAnnualizedPremium(hedge.price, price, instrument.expiration_timestamp);
  return Number.isFinite(premium) ? `${formatSigned(premium, 2, '', true)}%` : '-';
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
