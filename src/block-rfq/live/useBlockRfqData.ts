/*
 * Gets live tickers for the legs that have no price yet and has `calculateBlock` value them as one
 * structure. The mark is then scaled back to the ratios as given, and the decimals and future flag
 * are taken from the first leg's name.
 */
import { useMemo } from 'react';
import type { BlockRfqRecord } from '../../api-client/types/blockRfq';
import { useTickers } from '../../live/useTickers';
import { type BlockFigures, calculateBlock } from '../../model/block-rfq/calculateBlock';
import { findGCD } from '../../model/block-rfq/findGCD';
import { transformTickerResponse } from '../../model/combos/comboTicker';
import { getCurrencySettings } from '../../model/currencies/currencySettings';
import { ZolvantTypes } from '../../model/instruments/ZolvantTypes';
import { floatMultiply } from '../../model/numbers/decimalArithmetic';

const UPDATE_INTERVAL = { updateInterval: 1000 };

type Rfq = Pick<BlockRfqRecord, 'legs' | 'amount'>;

/**
 * A price of 0 counts as no price, just like a missing one.
 */
const getUnpricedLegs = (legs: Rfq['legs']) => legs.filter(({ price }) => !price);

/** The legs that have not been traded yet. */
export const getRfqInstrumentNames = ({ legs }: Pick<Rfq, 'legs'>): string[] =>
  getUnpricedLegs(legs).map(({ instrument_name }) => instrument_name);

/**
 * The live figures of an RFQ, and how to format its prices. The mark price is for the legs' ratios as given, without
 * reducing them.
 */
export function useBlockRfqData({ legs, amount }: Rfq) {
  const tickers = useTickers(getRfqInstrumentNames({ legs }), UPDATE_INTERVAL);
  const figures = useMemo((): BlockFigures => {
    const unpriced = getUnpricedLegs(legs);
    // With nothing left to value the mark is a known 0, not undefined, and there are no greeks.
    if (unpriced.length === 0) return { mark: 0 };
    const transformed = Object.entries(tickers).map(([name, ticker]) => [name, transformTickerResponse(ticker)]);
    const { mark, ...others } = calculateBlock({ legs: unpriced, amount }, Object.fromEntries(transformed));
    // Undoes the reduction of the ratios: two bought legs with ratios 2 and 4 share the divisor 2,
    // so a mark of 0.01 becomes 0.02.
    const unit = findGCD(unpriced.map(({ direction, ratio }) => (direction === 'buy' ? ratio : -ratio)));
    return { ...others, mark: mark === undefined ? undefined : floatMultiply(mark, unit) };
  }, [legs, amount, tickers]);
  const parts = ZolvantTypes.splitInstrument(legs[0]?.instrument_name);
  return {
    isFuture: !!parts?.isFuture,
    baseCurrencyDecimals: getCurrencySettings(parts?.base_currency ?? '').decimals,
    quoteCurrencyDecimals: getCurrencySettings(parts?.quote_currency ?? '').decimals,
    ...figures,
  };
}
