import type { BlockRfqOrder, BlockRfqRecord, BlockRfqRequest } from '../../src/api-client/types/blockRfq.ts';
import type { Direction } from '../../src/api-client/types/instruments.ts';
import { getLegsWithRatio, getTotalAmount } from '../../src/model/block-rfq/legAmounts.ts';
import type { Account } from '../accounts/Account.ts';
import { ExchangeError } from '../ExchangeError.ts';
import type { AccountReports } from '../trading/AccountReports.ts';
import { bookBlock, checkBlockFunds } from '../trading/blockTrades.ts';
import type { TradingContext } from '../trading/TradingContext.ts';
import { fillRfq } from './fillRfq.ts';
import { MAKERS } from './makers.ts';
import { PastRfqs } from './PastRfqs.ts';
import { quotesFor } from './quotesFor.ts';
import { reportRfq } from './reportRfq.ts';
import { checkAllocations, checkLegs, checkMakers, checkOrder } from './rfqChecks.ts';
import { signedLegsOf, structureOf } from './structureOf.ts';
import { tradesOf } from './tradesOf.ts';

const LIFETIME = 5 * 60 * 1000;
/** Makers renew their quotes at this interval, long enough for a person to trade on one. */
const ROUND_MS = 5000;
const MAX_OPEN = 5;

type Rfq = {
  account: Account;
  record: BlockRfqRecord;
  /** Number of the interval in which it was last quoted; 0 before the first quotes. */
  round: number;
  /** Quotes set by a test, which the makers keep whatever the market does. */
  fixedQuotes?: Pick<BlockRfqRecord, 'bids' | 'asks'>;
};

/** Takes requests for quotes, answers them with the makers' quotes, and executes the takers' trades. */
export class BlockRfqDesk {
  /** Open RFQs, newest first. */
  private rfqs: Rfq[] = [];
  readonly past: PastRfqs;
  private readonly context: TradingContext;
  private readonly accounts: readonly Account[];
  private readonly reports: AccountReports;
  private lastId = 0;

  constructor(context: TradingContext, accounts: readonly Account[], reports: AccountReports) {
    this.context = context;
    this.accounts = accounts;
    this.reports = reports;
    this.past = new PastRfqs(context.publish, accounts);
  }

  /** The account's own RFQs and, if it is a maker, the closed ones of other users. */
  list(account: Account): BlockRfqRecord[] {
    return [...this.listOpen(account), ...this.past.list(account)];
  }

  private listOpen(account: Account): BlockRfqRecord[] {
    return this.rfqs.filter((rfq) => rfq.account === account).map(({ record }) => record);
  }

  takeId(): number {
    this.lastId += 1;
    return this.lastId;
  }

  create(account: Account, request: BlockRfqRequest, maxOpen = MAX_OPEN): BlockRfqRecord {
    const { markets, clock } = this.context;
    checkLegs(markets, request);
    checkMakers(request, account);
    const amount = getTotalAmount(request.legs) ?? 0;
    checkAllocations(request, amount, account, this.accounts);

    const legs = getLegsWithRatio(request.legs).map(({ instrument_name, direction, ratio }) => ({
      instrument_name,
      direction,
      ratio,
    }));
    const structure = structureOf(signedLegsOf(legs));
    const open = this.listOpen(account);
    if (open.some((other) => structureOf(signedLegsOf(other.legs)) === structure)) {
      throw new ExchangeError(-32602, 'Invalid params', { param: 'legs', reason: 'duplicate of existing block RFQ' });
    }
    if (open.length >= maxOpen) throw new ExchangeError(13908, 'too_many_open_block_rfqs');

    const { hedge, makers = [], disclosed, trade_allocations } = request;
    const combo = [...markets.instruments.combos.values()].find((one) => structureOf(one.legs) === structure);
    const record: BlockRfqRecord = {
      block_rfq_id: this.takeId(),
      state: 'open',
      role: 'taker',
      legs,
      amount,
      makers,
      bids: [],
      asks: [],
      creation_timestamp: clock.now(),
      expiration_timestamp: clock.now() + LIFETIME,
      ...(combo && { combo_id: combo.id }),
      ...(hedge && {
        hedge: {
          instrument_name: hedge.instrument_name,
          direction: hedge.direction,
          amount: hedge.amount,
          price: hedge.price,
        },
      }),
      ...(disclosed && { taker: account.main.rfqIdentity }),
      ...(trade_allocations && { trade_allocations }),
    };
    const rfq = { account, record, round: 0 };
    this.rfqs.unshift(rfq);
    this.report(rfq);
    return record;
  }

  /** Trades the whole RFQ at the best quote, or leaves a trigger order until a quote reaches the price. */
  accept(account: Account, order: BlockRfqOrder): BlockRfqRecord {
    const rfq = this.findOpen(order.block_rfq_id, account);
    checkOrder(this.context.markets, rfq.record, order);
    const { direction, price, time_in_force } = order;
    if (this.fillAtQuote(rfq, direction, price)) return rfq.record;
    if (time_in_force === 'fill_or_kill') {
      throw new ExchangeError(-32602, 'Invalid params', { param: 'price', reason: 'no quote at this price' });
    }
    return this.change(rfq, { trade_trigger: { direction, price, state: 'untriggered' } });
  }

  cancelTrigger(account: Account, id: number): BlockRfqRecord {
    const rfq = this.findOpen(id, account);
    const { trade_trigger: trigger } = rfq.record;
    if (trigger?.state !== 'untriggered') throw notFound();
    return this.change(rfq, { trade_trigger: { ...trigger, state: 'cancelled' } });
  }

  /** Without `account`, cancels the RFQ whoever owns it. */
  cancel(id: number, account?: Account): BlockRfqRecord {
    return this.change(this.findOpen(id, account), { state: 'cancelled', bids: [], asks: [] });
  }

  /** Executes a trade as if the taker had made it in another client, at any price. */
  fill(id: number, direction: Direction, price?: number): BlockRfqRecord {
    const rfq = this.findOpen(id);
    const best = bestQuote(rfq, direction);
    return this.trade(rfq, direction, price ?? best?.price ?? rfq.record.mark_price ?? 0, best?.makers[0]);
  }

  /** Fixes the makers' quotes; without any, they follow the market again. */
  quote(id: number, fixedQuotes: Rfq['fixedQuotes']): void {
    Object.assign(this.findOpen(id), { fixedQuotes, round: 0 });
    this.tick();
  }

  /** Expires old RFQs and quotes, and renews the makers' quotes. */
  tick(): void {
    const { clock, markets } = this.context;
    const now = clock.now();
    const isAlive = ({ expires_at }: { expires_at: number }) => expires_at > now;
    for (const rfq of this.rfqs) {
      const { record, fixedQuotes } = rfq;
      if (record.expiration_timestamp <= now) {
        this.change(rfq, { state: 'expired', bids: [], asks: [] });
        continue;
      }
      // Shifted by id, so that RFQs are not all quoted at the same moment
      const round = Math.floor((now + record.block_rfq_id * 1000) / ROUND_MS);
      if (!fixedQuotes && round === rfq.round) continue;
      const quotes = fixedQuotes ?? quotesFor(markets, record);
      const next = { ...record, ...quotes, bids: quotes.bids?.filter(isAlive), asks: quotes.asks?.filter(isAlive) };
      rfq.round = round;
      if (JSON.stringify(next) === JSON.stringify(record)) continue;
      this.change(rfq, next);
      const { trade_trigger: trigger } = next;
      if (trigger?.state === 'untriggered') this.fillTrigger(rfq, trigger);
    }
  }

  /** Rejects the trigger order if the money for it is gone by now. */
  private fillTrigger(rfq: Rfq, trigger: NonNullable<BlockRfqRecord['trade_trigger']>): void {
    try {
      this.fillAtQuote(rfq, trigger.direction, trigger.price);
    } catch (error) {
      if (!(error instanceof ExchangeError)) throw error;
      this.change(rfq, { trade_trigger: { ...trigger, state: 'rejected' } });
    }
  }

  /** Returns false if no quote is at this price or better. */
  private fillAtQuote(rfq: Rfq, direction: Direction, limit: number): boolean {
    const best = bestQuote(rfq, direction);
    if (!best || (direction === 'buy' ? best.price > limit : best.price < limit)) return false;
    this.trade(rfq, direction, best.price, best.makers[0]);
    return true;
  }

  private trade(rfq: Rfq, direction: Direction, price: number, maker = MAKERS[0]): BlockRfqRecord {
    const { record } = rfq;
    const { amount, trade_trigger: trigger } = record;
    const { markets } = this.context;
    const filled = fillRfq(markets, record, [{ price, amount, direction, maker }]);
    const shares = this.sharesOf(rfq).map(({ account, amount: share }) => ({
      account,
      trades: tradesOf(markets, filled, direction, share),
    }));
    for (const { account, trades } of shares) checkBlockFunds(markets, account, trades);
    for (const { account, trades } of shares) {
      bookBlock(markets, account, trades, { type: 'trade', block_rfq_id: record.block_rfq_id });
    }
    this.change(rfq, { ...filled, ...(trigger && { trade_trigger: { ...trigger, state: 'triggered' } }) });
    for (const { account } of shares) this.reports.sendChanges(account);
    return rfq.record;
  }

  /** The accounts that trade: the taker's, or those of the taker and their clients that it is allocated to. */
  private sharesOf({ account, record: { amount, trade_allocations } }: Rfq): { account: Account; amount: number }[] {
    const links = account.clients.flatMap((client) => client.links);
    return (trade_allocations ?? [{ user_id: account.id, amount }]).map(({ user_id, client_info, amount: share }) => {
      const link = links.find(({ client_link_id }) => client_link_id === client_info?.client_link_id);
      const id = link?.user_id ?? user_id;
      return { account: this.accounts.find((one) => one.id === id) ?? account, amount: share };
    });
  }

  private change(rfq: Rfq, changes: Partial<BlockRfqRecord>): BlockRfqRecord {
    rfq.record = { ...rfq.record, ...changes };
    this.report(rfq);
    return rfq.record;
  }

  private findOpen(id: number, account?: Account): Rfq {
    const rfq = this.rfqs.find((one) => one.record.block_rfq_id === id && (!account || one.account === account));
    if (rfq) return rfq;
    const isClosed = account && this.past.list(account).some(({ block_rfq_id }) => block_rfq_id === id);
    if (!isClosed) throw notFound();
    throw new ExchangeError(-32602, 'Invalid params', { param: 'block_rfq_id', reason: 'no longer open' });
  }

  /** Notifies the account, and moves a closed RFQ to the past ones. */
  private report(rfq: Rfq): void {
    const { account, record } = rfq;
    if (record.state === 'open') {
      reportRfq(this.context.publish, account, record);
      return;
    }
    this.rfqs = this.rfqs.filter((other) => other !== rfq);
    this.past.close(account, record);
  }
}

const notFound = () => new ExchangeError(13020, 'not_found', { param: 'block_rfq_id' });

const bestQuote = ({ record: { bids = [], asks = [] } }: Rfq, direction: Direction) =>
  (direction === 'buy' ? asks : bids)[0];
