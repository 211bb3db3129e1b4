import { coinOf } from './currencies.ts';
import type { MarketTime } from './MarketTime.ts';
import type { PriceOverrides } from './PriceOverrides.ts';
import { round } from './round.ts';
import { seedOf, walk } from './walk.ts';

/** Index prices of currency pairs ("btc_usd"), and the volatility of currencies. */
export class Indexes {
  private readonly time: MarketTime;
  private readonly overrides: PriceOverrides;

  constructor(time: MarketTime, overrides: PriceOverrides) {
    this.time = time;
    this.overrides = overrides;
  }

  /** 0 for an unknown index. */
  price(indexName: string, time = this.time.now()): number {
    const price = this.exact(indexName, time);
    return round(price, price > 1000 ? 2 : price > 1 ? 4 : 8);
  }

  exact(indexName: string, time: number): number {
    const [base = '', quote = ''] = indexName.toUpperCase().split('_');
    return base.endsWith('ZIVX')
      ? this.volatility(base.slice(0, -4), time) * 100 * this.overrides.factorAt(base, time)
      : this.dollars(base, time) / (this.dollars(quote, time) || Number.POSITIVE_INFINITY);
  }

  /** 0 for an unknown currency. */
  dollars(currency: string, time = this.time.now()): number {
    const coin = coinOf(currency);
    if (!coin) return 0;
    const moved = coin.volatility && coin.volatility * walk(seedOf(currency), time - this.time.start);
    return coin.price * Math.exp(moved) * this.overrides.factorAt(currency, time);
  }

  /** Annualized volatility of a currency, as a fraction. The volatility index is in percent. */
  volatility(currency: string, time = this.time.now()): number {
    const usual = coinOf(currency)?.volatility ?? 0.5;
    return usual * Math.exp(0.6 * walk(seedOf(`${currency} volatility`), time - this.time.start));
  }
}
