import type { Exchange } from '../Exchange.ts';
import type { ExchangeLoop } from '../ExchangeLoop.ts';

/** Prices and time. */
export function marketActions({ markets, clock }: Exchange, loop: ExchangeLoop) {
  return {
    /** Sets the price of an index ("btc_usd") or an instrument. It keeps moving from there. */
    setPrice({ name, price }: { name: string; price: number }): void {
      markets.prices.set(name, price);
      loop.tick();
    },
    /** Stops all prices, books and trades, or resumes them. */
    freeze({ isFrozen = true }: { isFrozen?: boolean } = {}): void {
      markets.time.freeze(isFrozen);
    },
    /** The current record, ticker and book of an instrument. */
    readInstrument({ name }: { name: string }) {
      const instrument = markets.instruments.find(name);
      return { instrument, ticker: markets.tickers.of(name), book: markets.books.shown(name) };
    },
    moveClock({ ms }: { ms: number }): void {
      clock.offset += ms;
      loop.tick();
    },
    /** Sends this many ticker notifications a second, spread over the subscribed tickers; 0 ends it. */
    driveTickers({ perSecond }: { perSecond: number }): void {
      loop.driveTickers(perSecond);
    },
  };
}
