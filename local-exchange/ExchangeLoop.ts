import type { PublicFeed } from './channels/PublicFeed.ts';
import type { Exchange } from './Exchange.ts';
import { CLOSED } from './markets/Tickers.ts';

const TICK_MS = 500;
const DRIVEN_MS = 50;

/** Advances the exchange: expires instruments, matches orders against the new prices, and sends notifications. */
export class ExchangeLoop {
  private readonly exchange: Exchange;
  private readonly feed: PublicFeed;
  private readonly timer = setInterval(() => this.tickSafely(), TICK_MS);
  private driver: ReturnType<typeof setInterval> | undefined;

  constructor(exchange: Exchange, feed: PublicFeed) {
    this.exchange = exchange;
    this.feed = feed;
  }

  /** Runs twice a second, and right after a test has moved a price or the clock. */
  tick(): void {
    const { markets, connections, clock, orders, wallet, blockRfqs, brokerTrades, verification } = this.exchange;
    for (const change of markets.instruments.renew()) {
      connections.publish('instrument.state.any.any', { ...change, timestamp: clock.now() });
      if (change.state === 'closed')
        connections.broadcast(`incremental_ticker.${change.instrument_name}`, CLOSED, 'partial');
    }
    orders.pricesMoved();
    wallet.tick();
    blockRfqs.tick();
    brokerTrades.tick();
    verification.tick();
    this.feed.sendChanges(this.driver === undefined);
  }

  /** An order or answer that the exchange can't handle must not end it for everybody. */
  private tickSafely(): void {
    try {
      this.tick();
    } catch (error) {
      console.error('The exchange could not move on:', error);
    }
  }

  /** Sends this many ticker notifications a second instead of the usual ones; 0 goes back to those. */
  driveTickers(perSecond: number): void {
    clearInterval(this.driver);
    let due = 0;
    const step = () => {
      due += (perSecond * DRIVEN_MS) / 1000;
      this.feed.sendTickers(Math.floor(due));
      due %= 1;
    };
    this.driver = perSecond > 0 ? setInterval(step, DRIVEN_MS) : undefined;
  }

  stop(): void {
    clearInterval(this.timer);
    clearInterval(this.driver);
  }
}
