import type { Exchange } from '../Exchange.ts';
import type { ExchangeLoop } from '../ExchangeLoop.ts';

/** Prices and time. */
export function marketActions({ markets, clock }: Exchange, loop: ExchangeLoop) {
  return {
    /** Moves an index ("btc_usd") or an instrument to a price, from which it walks on. */
    setPrice({ name, price }: { name: string; price: number }): void {
      markets.prices.set(name, price);
      loop.tick();
    },
    /** Stops all prices, books and trades, or lets them go on. */
    freeze({ isFrozen = true }: { isFrozen?: boolean } = {}): void {
      markets.time.freeze(isFrozen);
    },
    /** An instrument's record, ticker and book as the exchange has them now. */
    readInstrument({ name }: { name: string }) {
      const instrument = markets.instruments.find(name);
      return { instrument, ticker: markets.tickers.of(name), book: markets.books.shown(name) };
    },
    moveClock({ ms }: { ms: number }): void {
      clock.offset += ms;
      loop.tick();
    },
    /** Sends so many ticker notifications a second, spread over the tickers that are listened to; 0 ends it. */
    driveTickers({ perSecond }: { perSecond: number }): void {
      loop.driveTickers(perSecond);
    },
  };
}
