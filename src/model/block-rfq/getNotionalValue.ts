/*
 * Adds up the dollar value of an RFQ's legs and its hedge. Leg ratios are first multiplied by the
 * RFQ amount, so that legs and hedge have the same shape, and `getDollars` then converts them by
 * kind of instrument.
 */
import type { BlockRfqHedge, BlockRfqLeg, BlockRfqRecord } from '../../api-client/types/blockRfq.ts';
import { getCurrencySettings } from '../currencies/currencySettings.ts';
import { ZolvantTypes } from '../instruments/ZolvantTypes.ts';
import { floatAdd, floatMultiply } from '../numbers/decimalArithmetic.ts';

/** Notional value in dollars, at the RFQ's own index prices. Legs without one are left out. */
export function getNotionalValue({
  legs,
  hedge,
  amount,
  index_prices = {},
}: Pick<BlockRfqRecord, 'hedge' | 'amount' | 'index_prices'> & { legs: readonly BlockRfqLeg[] }): number {
  const parts = legs.map(({ instrument_name, ratio }) => ({ instrument_name, amount: floatMultiply(ratio, amount) }));
  return [...parts, ...(hedge ? [hedge] : [])].reduce((sum, part) => floatAdd(sum, getDollars(part, index_prices)), 0);
}

function getDollars(
  { instrument_name, amount }: Pick<BlockRfqHedge, 'instrument_name' | 'amount'>,
  prices: Record<string, number>,
): number {
  const parts = ZolvantTypes.splitInstrument(instrument_name);
  if (!parts) return 0;
  // Amounts of inverse futures are in dollars already.
  if (parts.isReversedFuture) return amount;
  const { currency, quote_currency: quote } = parts;
  if (!parts.isSpot && !parts.isLinear) return floatMultiply(prices[`${currency}_usd`.toLowerCase()], amount);
  // The index is named by the part before the first hyphen: 20 of BTC_USDC-27DEC24-60000-C at a
  // btc_usdc of 49,000 are 980,000.
  const inQuote = floatMultiply(prices[instrument_name.split('-', 1)[0]?.toLowerCase() ?? ''], amount);
  const isInDollars = quote === 'USD' || getCurrencySettings(quote).isStableCoin;
  // A coin as quote currency needs a second conversion: 20 ETH_BTC at 0.04 are 0.8 BTC, or 40,000
  // dollars at 50,000.
  return isInDollars ? inQuote : floatMultiply(inQuote, prices[`${quote}_usd`.toLowerCase()]);
}
