import { PositionType } from '../enums';
import { getOptionInstrumentStrike, getPositionType } from '../instruments/instrumentNames';
import type { AnalyticsMarketData, MarketDataByName } from '../records';

/** The volatility of one strike, as a fraction. */
export type BookEntry = { strike: number; moneyness: number; markIV: number };

export const calculateMoneyness = (price: number, strike: number, years: number): number =>
  Math.log(price / strike) / Math.sqrt(years);

/** Identifies a volatility smile: options with the same currency, expiry and type share one. */
function getSmileName(name: string): string {
  const [currency, expiry, , type] = name.split('-');
  return [currency, expiry, type].join('-');
}

/** All options that share a smile with a selected instrument, followed by the selected futures. */
export function getExpiryInstruments(selected: readonly string[], all: readonly string[]): string[] {
  const options = all.filter((name) => getPositionType(name) === PositionType.Option);
  return [
    ...selected.flatMap((name) => options.filter((option) => getSmileName(option) === getSmileName(name))),
    ...selected.filter((name) => name.split('-').length === 2),
  ];
}

export const getTickersForBook = (marketData: MarketDataByName, instrument: string): AnalyticsMarketData[] =>
  getExpiryInstruments([instrument], Object.keys(marketData)).flatMap((name) => marketData[name] ?? []);

/** The current volatility smile that an option belongs to, by ascending strike and thus descending moneyness. */
export function getOrderBookMoneynessMap(marketData: MarketDataByName, instrument: string, years: number): BookEntry[] {
  const indexPrice = marketData[instrument]?.indexPrice ?? Number.NaN;
  return getTickersForBook(marketData, instrument)
    .map((record) => {
      const strike = getOptionInstrumentStrike(record.instrument);
      return { strike, moneyness: calculateMoneyness(indexPrice, strike, years), markIV: record.volatility / 100 };
    })
    .sort((a, b) => a.strike - b.strike);
}
