/*
 * The desk checks orders, stores them in the account and sends them to matching or to their
 * triggers. Its helpers share one OrderRecords, so that ids, links and closings stay consistent.
 * Calls from users come in through place, edit, cancel, cancelAll and closePosition, which end by
 * reporting the collected changes; pricesMoved does the same work for waiting orders of all
 * accounts. Checks throw before the account's orders are touched, so a refused request leaves them
 * as they were. The code changes order objects in place, which is why callers get copies.
 */
import type { ClosePositionParams } from '../../src/api-client/methods/trading.ts';
import type { InstrumentRecord } from '../../src/api-client/types/instruments.ts';
import type { OrderEdit, OrderRecord, OrderSpecification, UserTradeRecord } from '../../src/api-client/types/orders.ts';
import type { Account } from '../accounts/Account.ts';
import { ExchangeError } from '../ExchangeError.ts';
import { AccountReports } from './AccountReports.ts';
import { Fills } from './Fills.ts';
import { Matching, type Offers } from './Matching.ts';
import { findInstrument, hasLimitPrice, isTriggerPrice, limitPriceOf, sizeOf } from './newOrder.ts';
import { isQueued, OrderRecords, restOf } from './OrderRecords.ts';
import { checkFunds, checkPrice, checkReduceOnly } from './orderChecks.ts';
import type { TradingContext } from './TradingContext.ts';
import { Triggers } from './Triggers.ts';

const DAY = 24 * 3600 * 1000;
const DAY_ENDS_AT = 8 * 3600 * 1000;

type Placed = { order: OrderRecord; trades: UserTradeRecord[] };

/** Places, edits and cancels orders, and matches them as prices move. */
export class OrderDesk {
  readonly records: OrderRecords;
  readonly fills: Fills;
  readonly reports: AccountReports;
  private readonly context: TradingContext;
  private readonly accounts: readonly Account[];
  private readonly matching: Matching;
  private readonly triggers: Triggers;
  /**
   * Start of the trades that the next matching looks at. It begins at the desk's creation, so
   * older trades on the tape fill nothing.
   */
  private matchedAt: number;

  constructor(context: TradingContext, accounts: readonly Account[]) {
    this.context = context;
    this.accounts = accounts;
    this.records = new OrderRecords(context);
    this.fills = new Fills(context, this.records);
    this.matching = new Matching(context, this.records, this.fills);
    this.triggers = new Triggers(context, this.records);
    this.reports = new AccountReports(context, this.records, accounts);
    this.matchedAt = context.clock.now();
  }

  place(account: Account, spec: OrderSpecification): Placed {
    const { markets } = this.context;
    const instrument = findInstrument(markets, spec.instrument_name);
    if (account.isPositionLocked && !spec.reduce_only) throw new ExchangeError(11031, 'other_error account_locked');
    const order = this.records.create(instrument, spec);
    checkPrice(markets, order);
    checkReduceOnly(account, order);
    checkFunds(markets, account, order);
    // Before submitting, because the order can be filled at once and that fill looks up its
    // secondary orders in the account.
    this.queueSecondaries(account, instrument, order, spec);
    // Trades are only appended, so those from this position on belong to this call.
    const firstTrade = account.trades.length;
    this.submit(account, order);
    // Fills and closings have set their own time. This has to precede the report, so that the
    // notification and the result show the same one.
    order.last_update_timestamp = order.creation_timestamp;
    this.reports.sendChanges(account);
    return { order: { ...order }, trades: account.trades.slice(firstTrade) };
  }

  edit(account: Account, edit: OrderEdit): Placed {
    const order = this.records.findOpen(account, edit.order_id);
    if ((order.oto_order_ids || order.is_secondary_oto) && order.trigger_fill_condition === 'incremental') {
      const reason = "linked orders with incremental trigger fill condition can't be edited";
      throw new ExchangeError(11050, 'bad_request', reason);
    }
    const { markets, clock } = this.context;
    // The edit is tried on a copy, and the live order changes only after all checks have passed.
    const changed = this.changedOrder(order, edit);
    // The new amount has to exceed what is already filled: with 30 filled, an edit to 30 is
    // refused.
    if (restOf(changed) <= 0) throw new ExchangeError(10021, 'invalid_amount');
    checkPrice(markets, changed);
    checkFunds(markets, account, changed, order);
    // The same object stays in the account. The new time keeps earlier trades from matching the
    // new price, and sendChanges removes the replaced mark once it is published.
    Object.assign(order, changed, { replaced: true, last_update_timestamp: clock.now() });
    account.unreported.orders.add(order);
    const firstTrade = account.trades.length;
    // The new price may reach the other side of the book. An untriggered order goes on waiting.
    if (order.order_state === 'open') this.matching.take(account, order);
    this.reports.sendChanges(account);
    return { order: { ...order }, trades: account.trades.slice(firstTrade) };
  }

  cancel(account: Account, orderId: string): OrderRecord {
    const order = this.records.findOpen(account, orderId);
    this.records.close(account, order, 'cancelled');
    this.reports.sendChanges(account);
    return { ...order };
  }

  cancelAll(account: Account, isMeant: (order: OrderRecord) => boolean = () => true): number {
    // A copy, since closing removes orders from the map. The result counts all orders selected
    // here, so a primary order with two queued secondary ones counts as 3 without a filter.
    const orders = [...account.orders.values()].filter(isMeant);
    // Cancelling a primary order has already cancelled its secondary ones
    for (const order of orders) {
      if (account.orders.has(order.order_id)) this.records.close(account, order, 'cancelled');
    }
    this.reports.sendChanges(account);
    return orders.length;
  }

  closePosition(account: Account, params: ClosePositionParams): Placed {
    const size = account.portfolio.sizeOf(params.instrument_name);
    // A take profit or stop loss that came with the opening order doesn't count
    const isClosing = [...account.orders.values()].some(
      ({ instrument_name, reduce_only, order_state, primary_order_id }) =>
        instrument_name === params.instrument_name && reduce_only && order_state === 'open' && !primary_order_id,
    );
    if (isClosing) throw new ExchangeError(11030, 'other_reject closing_order_already_exists');
    if (size.isZero()) throw new ExchangeError(11030, 'other_reject no_position');
    // The direction, amount and reduce_only come after the params and can't be overridden by them,
    // while the type can. A size of -5 becomes a buy of 5.
    return this.place(account, {
      type: 'market',
      ...params,
      direction: size.gt(0) ? 'sell' : 'buy',
      amount: size.abs().toNumber(),
      reduce_only: true,
    });
  }

  /** Submits a checked order: to the market, or to wait for its trigger. */
  submit(account: Account, order: OrderRecord): void {
    // Has to come first, as matching fills and cancels only orders that it finds in the account.
    account.orders.set(order.order_id, order);
    account.unreported.orders.add(order);
    if (order.order_state === 'untriggered') this.watch(account, order);
    else this.matching.take(account, order);
  }

  /** Resting orders of all accounts in an instrument, with their visible amounts. */
  restingOrders(instrumentName: string) {
    return this.accounts.flatMap((account) =>
      [...account.orders.values()].flatMap((order) => {
        const { instrument_name, order_state, price, direction } = order;
        if (instrument_name !== instrumentName || order_state !== 'open' || price === 'market_price') return [];
        // A missing or zero display amount shows the whole rest. With a display amount of 10, a
        // rest of 50 shows 10 and a rest of 4 shows 4.
        const amount = Math.min(restOf(order), order.display_amount || restOf(order));
        return [{ direction, price, amount }];
      }),
    );
  }

  pricesMoved(): void {
    const { clock, markets } = this.context;
    const now = clock.now();
    // Book and trades are read once per instrument and pass, and only for instruments with an open
    // order.
    const offers = new Map<string, Offers>();
    const offersIn = (name: string): Offers => {
      const known = offers.get(name) ?? {
        ...markets.books.ofMarket(name),
        trades: markets.tape.since(name, this.matchedAt),
      };
      offers.set(name, known);
      return known;
    };
    for (const account of this.accounts) {
      this.fills.settleExpired(account);
      // A copy, because the loop closes orders and adds triggered ones. Closing one order can
      // close linked ones, hence the check below that each is still there.
      for (const order of [...account.orders.values()]) {
        const isOver =
          !markets.instruments.has(order.instrument_name) ||
          (order.time_in_force === 'good_til_day' && now >= endOfDay(order.creation_timestamp));
        if (!account.orders.has(order.order_id)) continue;
        if (isOver) this.records.close(account, order, 'cancelled');
        else if (order.order_state === 'open') this.matching.match(account, order, offersIn(order.instrument_name));
        else if (!isQueued(order)) this.watch(account, order);
      }
      this.reports.sendChanges(account);
      // After sendChanges, which resets the time of the last portfolio when it had something to
      // send, so that the new portfolio follows at once.
      this.reports.sendMovedPortfolio(account);
    }
    // The time from the start of the pass, so that trades made later during the pass are left for
    // the next one.
    this.matchedAt = now;
  }

  /**
   * Asks the triggers whether the order fires and submits the order that results. As submit also
   * calls this, a condition that is already met takes effect on placing.
   */
  private watch(account: Account, order: OrderRecord) {
    const triggered = this.triggers.watch(account, order);
    if (!triggered) return;
    const { creation_timestamp } = triggered;
    // Funds and position may have changed since the order was placed. A refusal closes the
    // triggered order as rejected instead of ending the pass for all other orders.
    try {
      checkReduceOnly(account, triggered);
      checkFunds(this.context.markets, account, triggered);
      this.submit(account, triggered);
      triggered.last_update_timestamp = creation_timestamp;
    } catch (error) {
      if (!(error instanceof ExchangeError)) throw error;
      this.records.close(account, triggered, 'rejected');
    }
  }

  /** Adds the order's secondary orders, which wait for its first fill. */
  private queueSecondaries(
    account: Account,
    instrument: InstrumentRecord,
    order: OrderRecord,
    spec: OrderSpecification,
  ) {
    // Later parts win: the defaults clear what belongs to the primary order alone, such as its
    // price, then the config sets the secondary order's own values. The amount is the primary
    // order's in any case.
    const secondaries = (spec.otoco_config ?? []).map((config) =>
      this.records.create(instrument, {
        ...spec,
        ...secondaryDefaults,
        ...config,
        amount: order.amount,
      } as OrderSpecification),
    );
    if (!secondaries.length) return;
    const ids = secondaries.map(({ order_id }) => order_id);
    const trigger_fill_condition = spec.trigger_fill_condition ?? 'first_hit';
    Object.assign(order, { oto_order_ids: ids, is_primary_otoco: ids.length > 1, trigger_fill_condition });
    for (const secondary of secondaries) {
      Object.assign(secondary, { is_secondary_oto: true, order_state: 'untriggered', trigger_fill_condition });
      // Two or more secondary orders share a reference, by which a fill of one reduces or cancels
      // the others. A single one has no counterpart.
      if (ids.length > 1) secondary.oco_ref = `${order.order_id}-oco`;
      account.orders.set(secondary.order_id, secondary);
      account.unreported.orders.add(secondary);
    }
  }

  private changedOrder(order: OrderRecord, edit: OrderEdit): OrderRecord {
    const { markets, clock } = this.context;
    const instrument = findInstrument(markets, order.instrument_name);
    const advanced = edit.advanced ?? order.advanced;
    // An amount of zero counts as not given. With an advanced type, the price entered is kept
    // under that type's name, and the limit price is derived from it.
    const changed: OrderRecord = {
      ...order,
      ...(edit.amount || edit.contracts ? sizeOf(instrument, edit) : {}),
      ...(edit.price !== undefined && hasLimitPrice(order.order_type)
        ? {
            price: limitPriceOf(markets, instrument, { price: edit.price, advanced }, clock.now()),
            ...(advanced && { advanced, [advanced]: edit.price }),
          }
        : {}),
    };
    // Compared with undefined, so that false and 0 are applied as well.
    for (const name of ['trigger_price', 'trigger_offset', 'display_amount', 'post_only', 'reduce_only'] as const) {
      if (edit[name] !== undefined) Object.assign(changed, { [name]: edit[name] });
    }
    if (edit.trigger_price !== undefined && !isTriggerPrice(instrument, edit.trigger_price)) {
      throw new ExchangeError(11036, 'invalid_trigger');
    }
    return changed;
  }
}

/**
 * Fields that a secondary order must not inherit from its primary. Clearing otoco_config keeps it
 * from having secondary orders of its own.
 */
const secondaryDefaults: Partial<OrderSpecification> = {
  price: undefined,
  contracts: undefined,
  advanced: undefined,
  post_only: false,
  display_amount: undefined,
  time_in_force: 'good_til_cancelled',
  trigger_price: undefined,
  trigger_offset: undefined,
  otoco_config: undefined,
};

/**
 * The first 08:00 UTC strictly after the timestamp. The added millisecond matters at the boundary:
 * 07:59 gives 08:00 of the same day, and exactly 08:00 gives that of the next day.
 */
function endOfDay(timestamp: number): number {
  return Math.ceil((timestamp - DAY_ENDS_AT + 1) / DAY) * DAY + DAY_ENDS_AT;
}
