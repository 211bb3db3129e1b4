import { useMemo } from 'react';
import type { BlockRfqRecord } from '../../api-client/types/blockRfq';
import { useTickers } from '../../live/useTickers';
import { getSignedLegs } from '../../model/block-rfq/calculateBlock';
import { calculateComboTicker, transformTickerResponse } from '../../model/combos/comboTicker';
import { getCurrencySettings } from '../../model/currencies/currencySettings';
import { ZolvantTypes } from '../../model/instruments/ZolvantTypes';

const UPDATE_INTERVAL = { updateInterval: 1000 };

const getUnpricedLegs = ({ legs }: Pick<BlockRfqRecord, 'legs'>) => legs.filter(({ price }) => !price);

/** The legs that have not been traded yet. */
export const getRfqInstrumentNames = (rfq: Pick<BlockRfqRecord, 'legs'>): string[] =>
  getUnpricedLegs(rfq).map(({ instrument_name }) => instrument_name);

/** How an RFQ's prices are written, and the live mark price of one unit of its ratios; undefined while it isn't known. */
export function useBlockRfqData(rfq: BlockRfqRecord) {
  const tickers = useTickers(getRfqInstrumentNames(rfq), UPDATE_INTERVAL);
  const mark = useMemo(() => {
    const legs = getSignedLegs({ legs: getUnpricedLegs(rfq) });
    if (legs.length === 0) return 0;
    const transformed = Object.entries(tickers).map(([name, ticker]) => [name, transformTickerResponse(ticker)]);
    return calculateComboTicker(undefined, Object.fromEntries(transformed), legs, '').priceSpread.mark;
  }, [rfq, tickers]);
  const parts = ZolvantTypes.splitInstrument(rfq.legs[0]?.instrument_name);
  return {
    isFuture: !!parts?.isFuture,
    baseCurrencyDecimals: getCurrencySettings(parts?.base_currency ?? '').decimals,
    quoteCurrencyDecimals: getCurrencySettings(parts?.quote_currency ?? '').decimals,
    mark,
  };
}
