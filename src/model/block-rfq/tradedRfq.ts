import type { BlockRfqHedge, BlockRfqRecord, BlockRfqTrade } from '../../api-client/types/blockRfq.ts';
import type { Direction } from '../../api-client/types/instruments.ts';
import { ZolvantTypes } from '../instruments/ZolvantTypes.ts';
import { floatAdd, floatDivide, floatMultiply, floatSubs } from '../numbers/decimalArithmetic.ts';
import { formatSigned } from '../numbers/formatNumber.ts';
import { getAnnualizedPremium } from '../premiums/premiums.ts';

/** Whether an RFQ was traded. The state is "filled" for takers and can be "traded" for makers. */
export const isTradedRfq = ({ state }: Pick<BlockRfqRecord, 'state'>): boolean =>
  state === 'filled' || state === 'traded';

/** The average price of the trades, weighted by amount; NaN without trades. */
export function aggregatePriceForRfq({ trades = [] }: Pick<BlockRfqRecord, 'trades'>): number {
  return floatDivide(
    trades.reduce((sum, { price, amount }) => floatAdd(sum, floatMultiply(price, amount)), 0),
    trades.reduce((sum, { amount }) => floatAdd(sum, amount), 0),
  );
}

/** Whether all trades have the same price. Otherwise `aggregatePriceForRfq` can have any number of decimals. */
export const hasOnePrice = ({ trades = [] }: Pick<BlockRfqRecord, 'trades'>): boolean =>
  new Set(trades.map(({ price }) => price)).size === 1;

/** The user's own trade if they are a maker. Undefined for takers, who trade the whole RFQ. */
export const getMakerShare = ({ role, trades }: Pick<BlockRfqRecord, 'role' | 'trades'>): BlockRfqTrade | undefined =>
  role === 'maker' ? trades?.find(({ maker }) => maker) : undefined;

/** Whether the user bought or sold; undefined without trades. */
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
 * Adds the yield of a basis trade to each spot quote: in dollars for a perpetual as hedge, in percent per year for a
 * dated future, "-" if it can't be calculated. Returns the quotes unchanged if the hedge is unknown.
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
