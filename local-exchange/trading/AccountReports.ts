import { type Account, noNews } from '../accounts/Account.ts';
import { accountCurrency } from '../accounts/Portfolio.ts';
import type { OrderRecords } from './OrderRecords.ts';
import type { TradingFloor } from './TradingFloor.ts';

const PORTFOLIO_PAUSE = 1000;

/** Sends an account's owner what changed in it. */
export class AccountReports {
  private readonly floor: TradingFloor;
  private readonly records: OrderRecords;
  private readonly accounts: readonly Account[];

  constructor(floor: TradingFloor, records: OrderRecords, accounts: readonly Account[]) {
    this.floor = floor;
    this.records = records;
    this.accounts = accounts;
  }

  /** Orders, trades and positions since the last report. */
  sendNews(account: Account): void {
    const { publish } = this.floor;
    const { news } = account;
    if (!(news.orders.size || news.trades.length || news.positions.size)) return;
    account.news = noNews();
    const orders = [...news.orders].map((order) => ({ ...order }));
    for (const order of news.orders) delete order.replaced;
    const positions = account.portfolio.positionsOf(news.positions);
    publish('user.changes.any.any.100ms', { orders, trades: news.trades, positions }, account);

    const lists = new Map<string, unknown[]>();
    const file = (area: string, record: { instrument_name: string }) => {
      for (const filter of this.filtersOf(record.instrument_name)) {
        const channel = `user.${area}.${filter}.100ms`;
        lists.set(channel, [...(lists.get(channel) ?? []), record]);
      }
    };
    for (const order of orders) file('orders', order);
    for (const trade of news.trades) file('trades', trade);
    for (const [channel, list] of lists) publish(channel, list, account);
    account.portfolioSentAt = 0;
  }

  sendPortfolio(account: Account): void {
    account.portfolioSentAt = this.floor.clock.now();
    // The user may look at it from each of his accounts
    const viewers = this.accounts.filter(({ main }) => main === account.main);
    for (const summary of account.portfolio.summaries()) {
      this.floor.publish('user.portfolio.any', summary, account);
      const ofCurrency = `user.portfolio.${summary.currency.toLowerCase()}`;
      for (const viewer of viewers) this.floor.publish(`${ofCurrency}.${account.id}`, summary, viewer);
    }
  }

  /** The portfolio moves with the prices, but is not sent each time. */
  sendMovedPortfolio(account: Account): void {
    const isMoving = account.portfolio.hasPositions() || account.portfolioSentAt === 0;
    if (isMoving && this.floor.clock.now() - account.portfolioSentAt >= PORTFOLIO_PAUSE) this.sendPortfolio(account);
  }

  /** The middles of the channel names under which somebody may listen to an instrument. */
  private filtersOf(instrumentName: string): string[] {
    const instrument = this.records.instrumentOf(instrumentName);
    if (!instrument) return [];
    const { kind } = instrument;
    const filters = [instrumentName];
    for (const kindName of ['any', kind, ...(kind.endsWith('combo') ? ['combo'] : [])]) {
      for (const currency of ['any', accountCurrency(instrument)]) filters.push(`${kindName}.${currency}`);
    }
    return filters;
  }
}
