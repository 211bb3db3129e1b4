/*
 * Builds the parts of the exchange and wires them to each other. They share one clock, so a change
 * of its offset reaches whatever reads the time through it. The desks get the same markets and
 * account list, and most also get a function that sends notifications to subscribers. Construction
 * order matters, since later parts take earlier ones as arguments.
 */
import { Announcements } from './Announcements.ts';
import type { Account } from './accounts/Account.ts';
import { People } from './accounts/People.ts';
import { ProviderCodes } from './accounts/ProviderCodes.ts';
import { SecondFactor } from './accounts/SecondFactor.ts';
import { Sessions } from './accounts/Sessions.ts';
import { BlockRfqDesk } from './block-rfq/BlockRfqDesk.ts';
import { BrokerDesk } from './brokerage/BrokerDesk.ts';
import { Clock } from './Clock.ts';
import type { Connection } from './Connection.ts';
import { Connections } from './Connections.ts';
import { Faults } from './Faults.ts';
import { type MarketOptions, Markets } from './markets/Markets.ts';
import { Traffic } from './Traffic.ts';
import { OrderDesk } from './trading/OrderDesk.ts';
import { LegalDesk } from './verification/LegalDesk.ts';
import { VerificationDesk } from './verification/VerificationDesk.ts';
import { Wallet } from './wallet/Wallet.ts';

/** The whole state of the exchange, shared by methods, channels, services and control actions. */
export class Exchange {
  /**
   * Must stay the first field: initializers run from top to bottom, and those below read
   * `this.clock`.
   */
  readonly clock = new Clock();
  readonly markets: Markets;
  readonly announcements = new Announcements(this.clock);
  readonly sessions = new Sessions(this.clock);
  readonly secondFactor = new SecondFactor(this.clock);
  readonly people: People;
  readonly providerCodes = new ProviderCodes();
  /** Accounts that came through Apple or Google and may still need a second factor, by connection. */
  readonly oauthAccounts = new WeakMap<Connection, Account>();
  /**
   * Has to follow `sessions`, which it uses to find the account behind an access token.
   */
  readonly connections = new Connections(this.sessions);
  readonly traffic = new Traffic();
  readonly faults = new Faults();
  readonly orders: OrderDesk;
  readonly wallet: Wallet;
  readonly blockRfqs: BlockRfqDesk;
  readonly brokerTrades: BrokerDesk;
  readonly legal: LegalDesk;
  readonly verification: VerificationDesk;

  constructor(options?: MarketOptions) {
    this.markets = new Markets(this.clock, options);
    this.people = new People(this.markets, this.clock);
    // `publish` can be passed without its object because it is an arrow function bound to
    // `connections`.
    const context = { clock: this.clock, markets: this.markets, publish: this.connections.publish };
    // `People` changes this array in place and never replaces it, so the reference also shows
    // accounts added later.
    this.orders = new OrderDesk(context, this.people.accounts);
    this.wallet = new Wallet({ ...context, people: this.people, reports: this.orders.reports });
    this.legal = new LegalDesk(this.clock, this.people.accounts);
    this.verification = new VerificationDesk({ ...context, accounts: this.people.accounts, legal: this.legal });
    this.blockRfqs = new BlockRfqDesk(context, this.people.accounts, this.orders.reports);
    this.brokerTrades = new BrokerDesk(context, this.people.accounts, this.orders.reports);
    // Closes a cycle: the order desk needs the markets first, so the books get their way back to
    // its orders only here.
    this.markets.books.restingOrders = (name) => this.orders.restingOrders(name);
  }
}
