import type { TickerRecord } from '../../api-client/types/instruments';
import { getBlockRfqInstrumentData } from '../../model/block-rfq/instrumentTree';
import { getProductTypeLabel } from '../../model/block-rfq/strategyLabels';
import { getCurrencySettings } from '../../model/currencies/currencySettings';
import { floatAdd, floatDivide, floatMultiply } from '../../model/numbers/decimalArithmetic';
import { roundWithStepBase } from '../../model/numbers/roundWithStepBase';
import { type BuilderMarket, type BuilderState, isInRatioMode } from './BuilderState';

/** A minimum size of block trades at the exchange. An RFQ has to meet one of its requirements. */
export type BlockRfqAmountRequirement = {
  /** The minimum total amount, for structures that have one. */
  minBlockTradeAmount: number;
  /** The sum over the legs; absent for a structure with a total amount. */
  currentTotalAmount?: number;
  /** Which legs it applies to; absent if it applies to all. */
  currencyPair?: string;
  /** The unit of the minimum; empty where it is obvious. */
  quoteCurrency?: string;
};

type Group = { key: string; unit: string; min: number; sum: number };

/** Futures are measured by their value, everything else by its amount. */
const isMeasuredByValue = (
  { productType }: BuilderState['legs'][number],
  { selectedStrategy }: Pick<BuilderState, 'selectedStrategy'>,
): boolean => productType === 'futures' && selectedStrategy !== 'Cross Currency Spread';

/** The value of futures that settle in stablecoins depends on live prices. */
export const needsPrices = (state: BuilderState): boolean =>
  getCurrencySettings(state.currency).isStableCoin && state.legs.some((leg) => isMeasuredByValue(leg, state));

/** Undefined until the prices for it have arrived. */
export function getAmountRequirements(
  state: BuilderState,
  { instruments }: BuilderMarket,
  totalAmountStep: number,
  tickers: Readonly<Record<string, Pick<TickerRecord, 'mark_price' | 'min_price'>>>,
): BlockRfqAmountRequirement[] | undefined {
  const { legs, currency } = state;
  const { isStableCoin } = getCurrencySettings(currency);
  // The exchange adds up options, futures and spot pairs separately
  const isMixed = new Set(legs.map(({ productType }) => productType)).size > 1;
  const groups = new Map<string, Group>();
  for (const leg of legs) {
    const instrument = getBlockRfqInstrumentData({ instruments, ...leg });
    const min = instrument?.block_trade_min_trade_amount ?? 0;
    const amount = Math.abs(leg.amount ?? 0);
    if (isMeasuredByValue(leg, state)) {
      const ticker = tickers[instrument?.instrument_name ?? ''];
      if (isStableCoin && !ticker) return undefined;
      const price = isStableCoin ? leg.price || ticker?.mark_price || ticker?.min_price : 1;
      const key = getProductTypeLabel(currency, 'futures');
      const others = groups.get(key);
      groups.set(key, {
        key,
        unit: isStableCoin ? currency : 'USD',
        min: others?.min ? Math.min(others.min, min || others.min) : min,
        sum: floatAdd(others?.sum, floatMultiply(amount, price)),
      });
    } else {
      const pair = leg.baseCurrency ? `${leg.baseCurrency}-${leg.currency}` : leg.currency;
      const key = isMixed ? getProductTypeLabel(leg.currency, leg.productType, leg.baseCurrency) : pair;
      groups.set(key, { key, unit: '', min, sum: floatAdd(groups.get(key)?.sum, amount) });
    }
  }

  return [...groups.values()].map(({ key, unit, min, sum }) => ({
    ...(groups.size > 1 && { currencyPair: key }),
    ...(isInRatioMode(state)
      ? {
          quoteCurrency: '',
          minBlockTradeAmount: roundWithStepBase(floatDivide(min, sum || 1), totalAmountStep, 'ceiling'),
        }
      : { quoteCurrency: unit, minBlockTradeAmount: min, currentTotalAmount: sum }),
  }));
}
