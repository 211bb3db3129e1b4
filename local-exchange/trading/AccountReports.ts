import { type Account, noChanges } from '../accounts/Account.ts';
import { accountCurrency } from '../accounts/Portfolio.ts';
import type { OrderRecords } from './OrderRecords.ts';
import type { TradingContext } from './TradingContext.ts';

const PORTFOLIO_PAUSE = 1000;

/** Sends an account's owner what changed in it. */
export class AccountReports {
  private readonly context: TradingContext;
  private readonly records: OrderRecords;
  private readonly accounts: readonly Account[];

  constructor(context: TradingContext, records: OrderRecords, accounts: readonly Account[]) {
    this.context = context;
    this.records = records;
    this.accounts = accounts;
  }

  /** Orders, trades and positions since the last report. */
  sendChanges(account: Account): void {
    const { publish } = this.context;
    const { unreported } = account;
    if (!(unreported.orders.size || unreported.trades.length || unreported.positions.size)) return;
    account.unreported = noChanges();
    const orders = [...unreported.orders].map((order) => ({ ...order }));
    for (const order of unreported.orders) delete order.replaced;
    const positions = account.portfolio.positionsOf(unreported.positions);
    publish('user.changes.any.any.100ms', { orders, trades: unreported.trades, positions }, account);

    const lists = new Map<string, unknown[]>();
    const file = (area: string, record: { instrument_name: string }) => {
      for (const filter of this.filtersOf(record.instrument_name)) {
        const channel = `user.${area}.${filter}.100ms`;
        lists.set(channel, [...(lists.get(channel) ?? []), record]);
      }
    };
    for (const order of orders) file('orders', order);
    for (const trade of unreported.trades) file('trades', trade);
    for (const [channel, list] of lists) publish(channel, list, account);
    account.portfolioSentAt = 0;
  }

  sendPortfolio(account: Account): void {
    account.portfolioSentAt = this.context.clock.now();
    // The user may look at it from each of his accounts
    const viewers = this.accounts.filter(({ main }) => main === account.main);
    for (const summary of account.portfolio.summaries()) {
      this.context.publish('user.portfolio.any', summary, account);
      const ofCurrency = `user.portfolio.${summary.currency.toLowerCase()}`;
      for (const viewer of viewers) this.context.publish(`${ofCurrency}.${account.id}`, summary, viewer);
    }
  }

  /** The portfolio moves with the prices, but is not sent each time. */
  sendMovedPortfolio(account: Account): void {
    const isMoving = account.portfolio.hasPositions() || account.portfolioSentAt === 0;
    if (isMoving && this.context.clock.now() - account.portfolioSentAt >= PORTFOLIO_PAUSE) this.sendPortfolio(account);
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
