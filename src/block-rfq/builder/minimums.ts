import type { TickerRecord } from '../../api-client/types/instruments';
import { getBlockRfqInstrumentData } from '../../model/block-rfq/instrumentTree';
import { getCurrencySettings } from '../../model/currencies/currencySettings';
import { floatAdd, floatDivide, floatMultiply } from '../../model/numbers/decimalArithmetic';
import { roundWithStepBase } from '../../model/numbers/roundWithStepBase';
import { type BuilderMarket, type BuilderState, isInRatioMode } from './BuilderState';

/** The least that the exchange takes as a block trade. One of an RFQ's requirements has to be met. */
export type BlockRfqAmountRequirement = {
  /** For a structure with a total amount, the least total. */
  minBlockTradeAmount: number;
  /** What the legs add up to; absent for a structure with a total amount. */
  currentTotalAmount?: number;
  /** The legs that it is about, if not all. */
  currencyPair?: string;
  /** Empty where the unit goes without saying. */
  quoteCurrency?: string;
};

type Group = { key: string; least: number; sum: number };

/** Structures of futures are measured by what they are worth; in stable coins that takes live prices. */
export const isMeasuredByWorth = ({ legs, selectedStrategy }: BuilderState): boolean =>
  legs[0]?.productType === 'futures' && selectedStrategy !== 'Cross Currency Spread';

/** Undefined until the prices that it needs are there. */
export function getAmountRequirements(
  state: BuilderState,
  { instruments }: BuilderMarket,
  totalAmountStep: number,
  tickers: Readonly<Record<string, Pick<TickerRecord, 'mark_price' | 'min_price'>>>,
): BlockRfqAmountRequirement[] | undefined {
  const { legs, currency } = state;
  const hasTotal = isInRatioMode(state);
  const leastTotal = ({ least, sum }: Group) =>
    roundWithStepBase(floatDivide(least, sum || 1), totalAmountStep, 'ceiling');
  const sized = legs.map((leg) => ({
    leg,
    instrument: getBlockRfqInstrumentData({ instruments, ...leg }),
    amount: Math.abs(leg.amount ?? 0),
  }));

  if (isMeasuredByWorth(state)) {
    const { isStableCoin } = getCurrencySettings(currency);
    const minimums = sized.flatMap(({ instrument }) => instrument?.block_trade_min_trade_amount || []);
    const all: Group = { key: currency, least: minimums.length > 0 ? Math.min(...minimums) : 0, sum: 0 };
    for (const { leg, instrument, amount } of sized) {
      const ticker = tickers[instrument?.instrument_name ?? ''];
      if (isStableCoin && !ticker) return undefined;
      const price = isStableCoin ? leg.price || ticker?.mark_price || ticker?.min_price : 1;
      all.sum = floatAdd(all.sum, floatMultiply(amount, price));
    }
    if (hasTotal) return [{ minBlockTradeAmount: leastTotal(all) }];
    return [
      {
        minBlockTradeAmount: all.least,
        currentTotalAmount: all.sum,
        quoteCurrency: isStableCoin ? currency : 'USD',
      },
    ];
  }

  const groups = new Map<string, Group>();
  for (const { leg, instrument, amount } of sized) {
    const key = leg.baseCurrency ? `${leg.baseCurrency}-${leg.currency}` : leg.currency;
    const sum = floatAdd(groups.get(key)?.sum, amount);
    groups.set(key, { key, least: instrument?.block_trade_min_trade_amount ?? 0, sum });
  }
  return [...groups.values()].map((group) => ({
    quoteCurrency: '',
    ...(groups.size > 1 && { currencyPair: group.key }),
    ...(hasTotal
      ? { minBlockTradeAmount: leastTotal(group) }
      : { minBlockTradeAmount: group.least, currentTotalAmount: group.sum }),
  }));
}
