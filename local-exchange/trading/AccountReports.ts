import { type Account, noChanges } from '../accounts/Account.ts';
import { accountCurrency } from '../accounts/Portfolio.ts';
import type { OrderRecords } from './OrderRecords.ts';
import type { TradingContext } from './TradingContext.ts';

const PORTFOLIO_PAUSE = 1000;

/** Sends notifications about orders, trades, positions and the portfolio of an account. */
export class AccountReports {
  private readonly context: TradingContext;
  private readonly records: OrderRecords;
  private readonly accounts: readonly Account[];

  constructor(context: TradingContext, records: OrderRecords, accounts: readonly Account[]) {
    this.context = context;
    this.records = records;
    this.accounts = accounts;
  }

  /** Sends the changes of orders, trades and positions since the last call. */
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
    const addToLists = (area: string, record: { instrument_name: string }) => {
      for (const filter of this.filtersOf(record.instrument_name)) {
        const channel = `user.${area}.${filter}.100ms`;
        lists.set(channel, [...(lists.get(channel) ?? []), record]);
      }
    };
    for (const order of orders) addToLists('orders', order);
    for (const trade of unreported.trades) addToLists('trades', trade);
    for (const [channel, list] of lists) publish(channel, list, account);
    account.portfolioSentAt = 0;
  }

  sendPortfolio(account: Account): void {
    account.portfolioSentAt = this.context.clock.now();
    // Each of the user's accounts can subscribe to the portfolios of the others
    const viewers = this.accounts.filter(({ main }) => main === account.main);
    for (const summary of account.portfolio.summaries()) {
      this.context.publish('user.portfolio.any', summary, account);
      const ofCurrency = `user.portfolio.${summary.currency.toLowerCase()}`;
      for (const viewer of viewers) this.context.publish(`${ofCurrency}.${account.id}`, summary, viewer);
    }
  }

  /** Sends the portfolio at most once a second, if prices can have changed it or a notification is due. */
  sendMovedPortfolio(account: Account): void {
    const isMoving = account.portfolio.hasPositions() || account.portfolioSentAt === 0;
    if (isMoving && this.context.clock.now() - account.portfolioSentAt >= PORTFOLIO_PAUSE) this.sendPortfolio(account);
  }

  /** The filters that match an instrument in channel names: its own name, or kind and currency. */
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
