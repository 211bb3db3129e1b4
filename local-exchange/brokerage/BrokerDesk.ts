import type { BlockTradeDecision } from '../../src/api-client/methods/blockTrades.ts';
import type { BrokerTradeRecord } from '../../src/api-client/types/brokers.ts';
import type { Account } from '../accounts/Account.ts';
import { ExchangeError } from '../ExchangeError.ts';
import type { AccountReports } from '../trading/AccountReports.ts';
import { bookBlock, checkBlockFunds } from '../trading/blockTrades.ts';
import { opposite } from '../trading/OrderRecords.ts';
import type { TradingContext } from '../trading/TradingContext.ts';
import {
  currenciesOf,
  type Decision,
  type ProposedTrade,
  ROLES,
  type Role,
  recordOf,
  type Side,
} from './ProposedTrade.ts';

const VALIDITY = 5 * 60 * 1000;

type NewTrade = Omit<ProposedTrade, 'timestamp' | 'nonce' | 'id'>;
type Which = Pick<ProposedTrade, 'timestamp' | 'nonce'>;
type Page = { count?: number; start_id?: string | number; currency?: string };

/** Block trades that brokers propose to two clients. They are executed once both have approved. */
export class BrokerDesk {
  /** Newest first. */
  private trades: ProposedTrade[] = [];
  private lastId = 0;
  private lastNonce = 0;
  private readonly context: TradingContext;
  private readonly accounts: readonly Account[];
  private readonly reports: AccountReports;

  constructor(context: TradingContext, accounts: readonly Account[], reports: AccountReports) {
    this.context = context;
    this.accounts = accounts;
    this.reports = reports;
  }

  /** Proposes a trade. A side whose broker needs no confirmations approves at once. */
  propose(trade: Omit<NewTrade, 'requestState'>, ageMs = 0): ProposedTrade {
    const proposed = this.add({ ...trade, requestState: 'pending' }, ageMs);
    for (const side of [proposed.maker, proposed.taker]) {
      const link = side.account?.main.brokers.get(trade.broker_code ?? '');
      if (link && !link.confirmations_required) side.state = 'approved';
    }
    this.report(proposed);
    return proposed;
  }

  /** Adds a trade without notifying anybody. */
  add(trade: NewTrade, ageMs: number): ProposedTrade {
    this.lastNonce += 1;
    const added: ProposedTrade = {
      ...trade,
      timestamp: this.context.clock.now() - ageMs,
      nonce: `n${this.lastNonce}`,
      ...(trade.requestState === 'executed' && { id: this.takeId() }),
    };
    this.trades.push(added);
    this.trades.sort((a, b) => b.timestamp - a.timestamp);
    return added;
  }

  /** Trades that await a decision for any of the user's accounts. */
  listPending({ main }: Account): BrokerTradeRecord[] {
    return this.trades
      .filter(({ requestState }) => requestState === 'pending')
      .flatMap((trade) => ROLES.flatMap((role) => (trade[role].account?.main === main ? recordOf(trade, role) : [])));
  }

  /** Proposed trades of the user in any state. A trade between two of their own accounts is listed once. */
  listRequests({ main }: Account, currency?: string): BrokerTradeRecord[] {
    return this.find(currency, ({ account }) => account?.main === main).filter(({ broker_code }) => broker_code);
  }

  /** Executed trades of the account, with or without a broker. The page includes the trade with `start_id`. */
  listExecuted(account: Account, { count = 20, start_id, currency }: Page): BrokerTradeRecord[] {
    const executed = this.find(currency, (side) => side.account === account).filter(({ id }) => id !== undefined);
    const start = start_id === undefined ? 0 : executed.findIndex(({ id }) => id === start_id);
    return executed.slice(start, start + count);
  }

  /** Decides for the user: on trades of the current account, or of their other ones if confirmations are shared. */
  answer(account: Account, { role, ...which }: BlockTradeDecision, decision: Decision): BrokerTradeRecord {
    const trade = this.get(which);
    const owner = trade[role].account;
    if (owner?.main !== account.main) throw notFound();
    const isShared = account.main.brokers.get(trade.broker_code ?? '')?.confirmations_shared;
    if (owner !== account && !isShared) throw new ExchangeError(13021, 'forbidden');
    this.decide({ role, ...which }, decision);
    return recordOf(trade, role);
  }

  /** Records one side's decision, without checking who made it. */
  decide({ role, ...which }: BlockTradeDecision, decision: Decision): void {
    const trade = this.get(which);
    if (trade.requestState !== 'pending' || trade[role].state !== 'initial') {
      throw new ExchangeError(-32602, 'Invalid params', { param: 'nonce', reason: 'no longer pending' });
    }
    if (decision === 'approved') this.checkFunds(trade, role);
    trade[role].state = decision;
    this.report(trade);
  }

  /** Withdraws the trade, as its broker does. */
  cancel(which: Which): void {
    this.close(this.get(which), 'cancelled');
  }

  /** Executes trades that both sides have approved, and closes rejected and expired ones. */
  tick(): void {
    const now = this.context.clock.now();
    for (const trade of this.trades.filter(({ requestState }) => requestState === 'pending')) {
      const states = ROLES.map((role) => trade[role].state);
      if (states.includes('rejected')) this.close(trade, 'rejected');
      else if (!states.includes('initial')) this.execute(trade);
      else if (trade.timestamp + VALIDITY <= now) this.close(trade, 'expired');
    }
  }

  private find(currency: string | undefined, isOwn: (side: Side) => boolean): BrokerTradeRecord[] {
    return this.trades
      .filter((trade) => !currency || currenciesOf(trade).includes(currency))
      .flatMap((trade) => {
        const role = ROLES.find((one) => isOwn(trade[one]));
        return role ? recordOf(trade, role) : [];
      });
  }

  private get({ timestamp, nonce }: Which): ProposedTrade {
    const found = this.trades.find((trade) => trade.timestamp === timestamp && trade.nonce === nonce);
    if (!found) throw notFound();
    return found;
  }

  /** Rejects the trade for a side that has spent its money since the approval. */
  private execute(trade: ProposedTrade): void {
    for (const role of ROLES) {
      try {
        this.checkFunds(trade, role);
      } catch (error) {
        if (!(error instanceof ExchangeError)) throw error;
        trade[role].state = 'rejected';
        this.close(trade, 'rejected');
        return;
      }
    }
    trade.id = this.takeId();
    const booking = { type: 'trade', block_trade_id: trade.id };
    for (const role of ROLES) {
      const { account } = trade[role];
      if (!account) continue;
      bookBlock(this.context.markets, account, tradesOf(trade, role), booking);
      this.reports.sendChanges(account);
    }
    this.close(trade, 'executed');
  }

  private checkFunds(trade: ProposedTrade, role: Role): void {
    const { account } = trade[role];
    if (account) checkBlockFunds(this.context.markets, account, tradesOf(trade, role));
  }

  private close(trade: ProposedTrade, requestState: ProposedTrade['requestState']): void {
    trade.requestState = requestState;
    this.report(trade);
  }

  /** Notifies all accounts of both users. */
  private report(trade: ProposedTrade): void {
    const currencies = currenciesOf(trade).flatMap((currency) => [`.${currency}`, `.${currency.toLowerCase()}`]);
    for (const role of ROLES) {
      const { account } = trade[role];
      for (const viewer of this.accounts.filter(({ main }) => main === account?.main)) {
        for (const end of ['', '.any', ...currencies]) {
          this.context.publish(`block_trade_confirmations${end}`, recordOf(trade, role), viewer);
        }
      }
    }
  }

  private takeId(): string {
    this.lastId += 1;
    return `BLOCK-${this.lastId}`;
  }
}

/** The legs have the maker's direction; the taker trades the opposite one. */
const tradesOf = ({ trades }: ProposedTrade, role: Role) =>
  role === 'maker' ? trades : trades.map((trade) => ({ ...trade, direction: opposite(trade.direction) }));

const notFound = () => new ExchangeError(13020, 'not_found', { param: 'nonce' });
