import { BigNumber } from 'bignumber.js';
import type { ClosePositionParams } from '../../src/api-client/methods/trading.ts';
import type { Direction, InstrumentRecord } from '../../src/api-client/types/instruments.ts';
import type {
  OrderEdit,
  OrderRecord,
  OrderSpecification,
  PublicTradeRecord,
  UserTradeRecord,
} from '../../src/api-client/types/orders.ts';
import { type Account, noNews } from '../accounts/Account.ts';
import { type Book, ExchangeError, type Floor } from '../exchange.ts';
import { tickAt } from '../markets/steps.ts';
import { findInstrument, hasLimitPrice, isTriggerType, limitPriceOf, newOrder, sizeOf } from './newOrder.ts';
import { accountCurrency, signed } from './Portfolio.ts';

const DAY = 24 * 3600 * 1000;
const DAY_ENDS_AT = 8 * 3600 * 1000;
const PORTFOLIO_PAUSE = 1000;
const FUTURE_FEE = 0.0005;
const OPTION_FEE = 0.0003;
const MAX_OPTION_FEE = 0.125;

/** What the market offers to resting orders: its book, and what was traded since they were last looked at. */
type Offers = Book & { trades: PublicTradeRecord[] };

const add = (a: number, b: number) => new BigNumber(a).plus(b).toNumber();
const opposite = (direction: Direction): Direction => (direction === 'buy' ? 'sell' : 'buy');
const restOf = (order: OrderRecord) => add(order.amount, -(order.filled_amount ?? 0));
/** A secondary order waits for the first fill of its primary. */
const isQueued = (order: OrderRecord) => order.is_secondary_oto && !order.primary_order_id;

/** All orders of all accounts: how they are placed, filled, triggered, changed and cancelled. */
export class OrderDesk {
  readonly accounts: Account[];
  private readonly floor: Floor;
  private lastId = 1000;
  private matchedAt: number;
  /** Instruments that were ever traded, expired ones too. */
  private readonly traded = new Map<string, InstrumentRecord>();

  constructor(floor: Floor, accounts: Account[]) {
    this.floor = floor;
    this.accounts = accounts;
    this.matchedAt = floor.clock.now();
  }

  place(account: Account, spec: OrderSpecification): { order: OrderRecord; trades: UserTradeRecord[] } {
    const instrument = findInstrument(this.floor.markets, spec.instrument_name);
    if (account.isPositionLocked && !spec.reduce_only) throw new ExchangeError(11031, 'other_error account_locked');
    const order = this.create(instrument, spec);
    this.checkPrice(order);
    this.checkReduceOnly(account, order);
    this.checkFunds(account, order);
    const secondaries = (spec.otoco_config ?? []).map((config) =>
      this.create(instrument, { ...spec, ...secondaryDefaults, ...config, amount: order.amount } as OrderSpecification),
    );
    if (secondaries.length) {
      const ids = secondaries.map(({ order_id }) => order_id);
      const trigger_fill_condition = spec.trigger_fill_condition ?? 'first_hit';
      Object.assign(order, { oto_order_ids: ids, is_primary_otoco: ids.length > 1, trigger_fill_condition });
      for (const secondary of secondaries) {
        Object.assign(secondary, { is_secondary_oto: true, order_state: 'untriggered', trigger_fill_condition });
        if (ids.length > 1) secondary.oco_ref = `${order.order_id}-oco`;
        account.orders.set(secondary.order_id, secondary);
        account.news.orders.add(secondary);
      }
    }
    const firstTrade = account.trades.length;
    this.submit(account, order);
    order.last_update_timestamp = order.creation_timestamp;
    this.tell(account);
    return { order: { ...order }, trades: account.trades.slice(firstTrade) };
  }

  edit(account: Account, edit: OrderEdit): { order: OrderRecord; trades: UserTradeRecord[] } {
    const order = this.find(account, edit.order_id);
    if ((order.oto_order_ids || order.is_secondary_oto) && order.trigger_fill_condition === 'incremental') {
      const reason = "linked orders with incremental trigger fill condition can't be edited";
      throw new ExchangeError(11050, 'bad_request', reason);
    }
    const { markets, clock } = this.floor;
    const instrument = findInstrument(markets, order.instrument_name);
    const advanced = edit.advanced ?? order.advanced;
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
    for (const name of ['trigger_price', 'trigger_offset', 'display_amount', 'post_only', 'reduce_only'] as const) {
      if (edit[name] !== undefined) Object.assign(changed, { [name]: edit[name] });
    }
    if (edit.trigger_price !== undefined && !(edit.trigger_price > 0))
      throw new ExchangeError(11036, 'invalid_trigger');
    if (restOf(changed) <= 0) throw new ExchangeError(10021, 'invalid_amount');
    this.checkPrice(changed);
    this.checkFunds(account, changed, order);
    Object.assign(order, changed, { replaced: true, last_update_timestamp: this.floor.clock.now() });
    account.news.orders.add(order);
    const firstTrade = account.trades.length;
    if (order.order_state === 'open') this.take(account, order);
    this.tell(account);
    return { order: { ...order }, trades: account.trades.slice(firstTrade) };
  }

  cancel(account: Account, orderId: string): OrderRecord {
    const order = this.find(account, orderId);
    this.close(account, order, 'cancelled');
    this.tell(account);
    return { ...order };
  }

  cancelAll(account: Account, isMeant: (order: OrderRecord) => boolean = () => true): number {
    const orders = [...account.orders.values()].filter(isMeant);
    // A cancelled primary takes its waiting secondaries along.
    for (const order of orders) if (account.orders.has(order.order_id)) this.close(account, order, 'cancelled');
    this.tell(account);
    return orders.length;
  }

  closePosition(account: Account, params: ClosePositionParams) {
    const size = account.portfolio.sizeOf(params.instrument_name);
    const isClosing = [...account.orders.values()].some(
      (order) => order.instrument_name === params.instrument_name && order.reduce_only && order.order_state === 'open',
    );
    if (isClosing) throw new ExchangeError(11030, 'other_reject closing_order_already_exists');
    if (size.isZero()) throw new ExchangeError(11030, 'other_reject no_position');
    return this.place(account, {
      type: 'market',
      ...params,
      direction: size.gt(0) ? 'sell' : 'buy',
      amount: size.abs().toNumber(),
      reduce_only: true,
    });
  }

  /** Somebody trades with a resting order, whatever the market's price. */
  fillResting(account: Account, orderId: string, amount?: number) {
    const order = this.find(account, orderId);
    const price = order.price === 'market_price' ? this.floor.markets.markPrice(order.instrument_name) : order.price;
    this.fill(account, order, Math.min(amount ?? restOf(order), restOf(order)), price, 'M');
    this.tell(account);
  }

  /** Many small orders far from the market, each told by itself. They skip the checks, which would take most of the time. */
  burst(
    account: Account,
    order: Pick<OrderRecord, 'instrument_name' | 'direction'> & { count: number; isFilled: boolean },
  ): string[] {
    const { count, isFilled, ...spec } = order;
    const instrument = findInstrument(this.floor.markets, spec.instrument_name);
    const mark = this.floor.markets.markPrice(spec.instrument_name) * (spec.direction === 'buy' ? 0.9 : 1.1);
    const price = new BigNumber(mark).div(tickAt(instrument, mark)).integerValue().times(tickAt(instrument, mark));
    const amount = instrument.min_trade_amount;
    return Array.from({ length: count }, () => {
      const placed = this.create(instrument, { ...spec, type: 'limit', price: price.toNumber(), amount });
      this.submit(account, placed);
      this.tell(account);
      if (isFilled) this.fillResting(account, placed.order_id);
      return placed.order_id;
    });
  }

  restingOrders(instrumentName: string) {
    return this.accounts.flatMap((account) =>
      [...account.orders.values()].flatMap((order) => {
        const { instrument_name, order_state, price, direction } = order;
        if (instrument_name !== instrumentName || order_state !== 'open' || price === 'market_price') return [];
        const amount = Math.min(restOf(order), order.display_amount || restOf(order));
        return [{ direction, price, amount }];
      }),
    );
  }

  pricesMoved() {
    const { clock, markets } = this.floor;
    const now = clock.now();
    const offers = new Map<string, Offers>();
    const offersIn = (name: string): Offers => {
      const known = offers.get(name) ?? { ...markets.book(name), trades: markets.tradesSince(name, this.matchedAt) };
      offers.set(name, known);
      return known;
    };
    for (const account of this.accounts) {
      this.settleExpired(account);
      for (const order of [...account.orders.values()]) {
        const isOver =
          !markets.instruments.has(order.instrument_name) ||
          (order.time_in_force === 'good_til_day' && now >= endOfDay(order.creation_timestamp));
        if (!account.orders.has(order.order_id)) continue;
        if (isOver) this.close(account, order, 'cancelled');
        else if (order.order_state === 'open') this.match(account, order, offersIn(order.instrument_name));
        else if (!isQueued(order)) this.watch(account, order);
      }
      this.tell(account);
      const isMoving = account.portfolio.hasPositions() || account.portfolioSentAt === 0;
      if (isMoving && now - account.portfolioSentAt >= PORTFOLIO_PAUSE) this.tellPortfolio(account);
    }
    this.matchedAt = now;
  }

  instrumentOf(name: string): InstrumentRecord | undefined {
    return this.traded.get(name) ?? this.floor.markets.instruments.get(name);
  }

  private create(instrument: InstrumentRecord, spec: OrderSpecification): OrderRecord {
    this.traded.set(instrument.instrument_name, instrument);
    this.lastId += 1;
    const id = `${accountCurrency(instrument)}-${this.lastId}`;
    return newOrder(this.floor.markets, instrument, spec, id, this.floor.clock.now());
  }

  private find(account: Account, orderId: string): OrderRecord {
    const order = account.orders.get(orderId);
    if (order) return order;
    const isClosed = account.closedOrders.some(({ order_id }) => order_id === orderId);
    throw isClosed ? new ExchangeError(11044, 'not_open_order') : new ExchangeError(10004, 'order_not_found');
  }

  private checkPrice({ price, direction, instrument_name, order_state }: OrderRecord) {
    if (price === 'market_price' || order_state !== 'open') return;
    const { min_price, max_price } = this.floor.markets.ticker(instrument_name);
    if (direction === 'buy' && price > max_price) {
      throw new ExchangeError(10007, `price_too_high ${max_price}`, { limit: max_price });
    }
    if (direction === 'sell' && price < min_price) {
      throw new ExchangeError(10005, `price_too_low ${min_price}`, { limit: min_price });
    }
  }

  private checkReduceOnly(account: Account, order: OrderRecord) {
    if (!order.reduce_only || order.order_state !== 'open' || this.reducible(account, order) > 0) return;
    throw new ExchangeError(11030, 'other_reject invalid_reduce_only_order');
  }

  private checkFunds(account: Account, order: OrderRecord, replaced?: OrderRecord) {
    if (order.reduce_only || order.order_state !== 'open') return;
    const { markets } = this.floor;
    const price = order.price === 'market_price' ? markets.markPrice(order.instrument_name) : order.price;
    const needed = account.portfolio.orderMargin({ ...order, price });
    const freed = replaced ? account.portfolio.orderMargin(replaced).amount : 0;
    const summary = account.portfolio.summaries().find(({ currency }) => currency === needed.currency);
    if (needed.amount.minus(freed).gt(summary?.available_funds ?? 0))
      throw new ExchangeError(10009, 'not_enough_funds');
  }

  /** What a reduce-only order may still trade. */
  private reducible(account: Account, order: OrderRecord): number {
    const against = account.portfolio.sizeOf(order.instrument_name).times(signed(opposite(order.direction), 1));
    return order.reduce_only ? Math.min(restOf(order), Math.max(against.toNumber(), 0)) : restOf(order);
  }

  private submit(account: Account, order: OrderRecord) {
    account.orders.set(order.order_id, order);
    account.news.orders.add(order);
    if (order.order_state === 'untriggered') this.watch(account, order);
    else this.take(account, order);
  }

  /** Trades at once with what the book offers; what is left rests or is cancelled. */
  private take(account: Account, order: OrderRecord) {
    const { bids, asks } = this.floor.markets.book(order.instrument_name);
    const side = order.direction === 'buy' ? asks : bids;
    const best = side[0]?.price;
    if (order.order_type === 'market_limit' && best !== undefined) {
      Object.assign(order, { order_type: 'limit', original_order_type: 'market_limit', price: best });
    }
    const limit = order.price;
    const isWithin = (price: number) =>
      limit === 'market_price' || (order.direction === 'buy' ? price <= limit : price >= limit);
    const levels = side.filter(({ price }) => isWithin(price));
    if (order.post_only && best !== undefined && levels.length) {
      const tick = tickAt(findInstrument(this.floor.markets, order.instrument_name), best);
      order.price = add(best, order.direction === 'buy' ? -tick : tick);
      return;
    }
    const offered = levels.reduce((total, level) => add(total, level.amount), 0);
    if (order.time_in_force === 'fill_or_kill' && offered < this.reducible(account, order)) {
      this.close(account, order, 'cancelled');
      return;
    }
    for (const level of levels) {
      const amount = Math.min(level.amount, this.reducible(account, order));
      if (amount > 0 && account.orders.has(order.order_id)) this.fill(account, order, amount, level.price, 'T');
    }
    const isResting =
      limit !== 'market_price' && !['immediate_or_cancel', 'fill_or_kill'].includes(order.time_in_force ?? '');
    if (!isResting && account.orders.has(order.order_id)) this.close(account, order, 'cancelled');
  }

  /** Fills a resting order when the market came to its price, or traded through it meanwhile. */
  private match(account: Account, order: OrderRecord, { bids, asks, trades }: Offers) {
    const { price, direction, last_update_timestamp } = order;
    if (price === 'market_price') return;
    const isBuy = direction === 'buy';
    const offers = [
      ...(isBuy ? asks : bids).filter((level) => (isBuy ? level.price <= price : level.price >= price)),
      ...trades.filter(
        (trade) => trade.timestamp > last_update_timestamp && (isBuy ? trade.price < price : trade.price > price),
      ),
    ];
    const offered = offers.reduce((total, offer) => add(total, offer.amount), 0);
    const amount = Math.min(offered, this.reducible(account, order));
    if (amount > 0) this.fill(account, order, amount, price, 'M');
  }

  /** Lets a trailing trigger follow the price, and sends the order off when its trigger is reached. */
  private watch(account: Account, order: OrderRecord) {
    const { markets, publish } = this.floor;
    if (isQueued(order)) return;
    const ticker = markets.ticker(order.instrument_name);
    const price = ticker[order.trigger ?? 'mark_price'] ?? ticker.mark_price;
    const isTake = order.order_type.startsWith('take') || order.order_type === 'trailing_take';
    const firesAbove = (order.direction === 'buy') !== isTake;
    if (order.order_type.startsWith('trailing') && order.trigger_offset) {
      const next = add(price, firesAbove ? order.trigger_offset : -order.trigger_offset);
      const present = order.trigger_price ?? next;
      order.trigger_price = firesAbove ? Math.min(present, next) : Math.max(present, next);
      if (order.trigger_price !== present) {
        const currency = accountCurrency(findInstrument(markets, order.instrument_name)).toLowerCase();
        for (const name of [currency, 'any']) {
          publish(`user.trailing_orders.trigger_price.${name}`, { [order.order_id]: order.trigger_price }, account);
        }
      }
    }
    const trigger = order.trigger_price ?? 0;
    if (firesAbove ? price < trigger : price > trigger) return;
    this.close(account, order, 'triggered');
    const now = this.floor.clock.now();
    this.lastId += 1;
    const created: OrderRecord = {
      ...order,
      trigger: undefined,
      trigger_price: undefined,
      trigger_offset: undefined,
      is_secondary_oto: undefined,
      order_id: `${order.order_id.split('-')[0]}-${this.lastId}`,
      order_type: hasLimitPrice(order.order_type) ? 'limit' : 'market',
      order_state: 'open',
      trigger_order_id: order.order_id,
      creation_timestamp: now,
      last_update_timestamp: now,
    };
    try {
      this.checkReduceOnly(account, created);
      this.checkFunds(account, created);
      this.submit(account, created);
      created.last_update_timestamp = now;
    } catch (error) {
      if (!(error instanceof ExchangeError)) throw error;
      this.close(account, created, 'rejected');
    }
  }

  private fill(account: Account, order: OrderRecord, amount: number, price: number, liquidity: 'T' | 'M') {
    const { markets } = this.floor;
    const instrument = findInstrument(markets, order.instrument_name);
    const direction = liquidity === 'T' ? order.direction : opposite(order.direction);
    const trade = markets.record({ instrument_name: order.instrument_name, price, amount, direction });
    this.book(account, instrument, order.direction, amount, price);
    const fee = liquidity === 'T' ? this.feeOf(instrument, amount, price) : 0;
    const feeCurrency = instrument.settlement_currency;
    account.portfolio.pay(feeCurrency, -fee);

    const before = new BigNumber(order.filled_amount ?? 0);
    const filled = before.plus(amount);
    const average = before
      .times(order.average_price ?? 0)
      .plus(new BigNumber(price).times(amount))
      .div(filled);
    order.average_price = average.decimalPlaces(8).toNumber();
    order.filled_amount = filled.toNumber();
    order.last_update_timestamp = this.floor.clock.now();
    const isFilled = filled.gte(order.amount);
    account.news.orders.add(order);
    const own: UserTradeRecord = {
      ...trade,
      index_price: trade.index_price ?? 0,
      order_id: order.order_id,
      direction: order.direction,
      contracts: new BigNumber(amount).div(instrument.contract_size ?? 1).toNumber(),
      fee,
      fee_currency: feeCurrency,
      liquidity,
      state: isFilled ? 'filled' : 'open',
    };
    if (instrument.kind === 'option') own.underlying_price = markets.ticker(order.instrument_name).underlying_price;
    account.trades.push(own);
    account.news.trades.push(own);
    if (isFilled) this.close(account, order, 'filled');
    this.fillLinked(account, order, amount);
  }

  /** A combo becomes positions in its legs, at prices that add up to its own. */
  private book(account: Account, instrument: InstrumentRecord, direction: Direction, amount: number, price: number) {
    const { markets } = this.floor;
    const legs = markets.combos.get(instrument.instrument_name)?.legs ?? [];
    const marks = legs.map((leg) => markets.markPrice(leg.instrument_name));
    const difference = price - legs.reduce((total, leg, index) => total + leg.amount * (marks[index] ?? 0), 0);
    const parts = legs.length
      ? legs.map((leg, index) => ({
          instrument: findInstrument(markets, leg.instrument_name),
          ratio: leg.amount,
          price: (marks[index] ?? 0) + (index === 0 ? difference / leg.amount : 0),
        }))
      : [{ instrument, ratio: 1, price }];
    for (const part of parts) {
      account.portfolio.trade(part.instrument, signed(direction, amount).times(part.ratio), part.price);
      if (part.instrument.kind !== 'spot') account.news.positions.add(part.instrument.instrument_name);
    }
  }

  private feeOf(instrument: InstrumentRecord, amount: number, price: number): number {
    if (instrument.kind === 'spot' || instrument.kind.endsWith('combo')) return 0;
    const size = new BigNumber(amount);
    const isLinear = instrument.quote_currency === instrument.settlement_currency;
    if (instrument.kind === 'option') {
      const isInCoins = instrument.quote_currency === instrument.base_currency;
      const underlying = isInCoins ? 1 : this.floor.markets.indexPrice(instrument.price_index);
      return size
        .times(Math.min(underlying * OPTION_FEE, price * MAX_OPTION_FEE))
        .decimalPlaces(8)
        .toNumber();
    }
    return (isLinear ? size.times(price) : size.div(price)).times(FUTURE_FEE).decimalPlaces(8).toNumber();
  }

  /** A fill wakes the secondary orders and shrinks the other order of a one-cancels-other pair. */
  private fillLinked(account: Account, order: OrderRecord, amount: number) {
    for (const id of order.oto_order_ids ?? []) {
      const secondary = account.orders.get(id);
      if (!secondary) continue;
      const isIncremental = order.trigger_fill_condition === 'incremental';
      if (isQueued(secondary)) {
        secondary.primary_order_id = order.order_id;
        if (isIncremental) secondary.amount = amount;
        if (!isTriggerType(secondary.order_type)) secondary.order_state = 'open';
      } else if (isIncremental) {
        secondary.amount = add(secondary.amount, amount);
      }
      account.news.orders.add(secondary);
    }
    if (!order.oco_ref) return;
    for (const other of [...account.orders.values()]) {
      if (other.oco_ref !== order.oco_ref || other === order) continue;
      const left = add(restOf(other), -amount);
      if (left <= 0) this.close(account, other, 'cancelled');
      else other.amount = add(other.amount, -amount);
      account.news.orders.add(other);
    }
  }

  private close(account: Account, order: OrderRecord, state: 'filled' | 'cancelled' | 'triggered' | 'rejected') {
    order.order_state = state;
    order.last_update_timestamp = this.floor.clock.now();
    account.orders.delete(order.order_id);
    account.closedOrders.push(order);
    account.news.orders.add(order);
    // The app holds a triggered secondary order until it hears that it is done.
    const { trigger_order_id } = order;
    const origin = trigger_order_id
      ? account.closedOrders.find(({ order_id }) => order_id === trigger_order_id)
      : undefined;
    if (origin?.is_secondary_oto) {
      if (state === 'filled') origin.filled_amount = origin.amount;
      else origin.order_state = 'cancelled';
      account.news.orders.add(origin);
    }
    for (const id of order.oto_order_ids ?? []) {
      const secondary = account.orders.get(id);
      if (state !== 'filled' && secondary && isQueued(secondary)) this.close(account, secondary, 'cancelled');
    }
  }

  /** Positions in what has expired are paid out at the last price. */
  private settleExpired(account: Account) {
    const { markets } = this.floor;
    for (const [name, { instrument, size }] of account.portfolio.positions) {
      if (size.isZero() || markets.instruments.has(name)) continue;
      account.portfolio.trade(instrument, size.negated(), markets.markPrice(name));
      account.news.positions.add(name);
    }
  }

  /** Sends what changed to the owner. */
  private tell(account: Account) {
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
      const instrument = this.traded.get(record.instrument_name);
      if (!instrument) return;
      const { kind } = instrument;
      const filters = [record.instrument_name];
      for (const kindName of ['any', kind, ...(kind.endsWith('combo') ? ['combo'] : [])]) {
        for (const currency of ['any', accountCurrency(instrument)]) filters.push(`${kindName}.${currency}`);
      }
      for (const filter of filters) {
        const channel = `user.${area}.${filter}.100ms`;
        lists.set(channel, [...(lists.get(channel) ?? []), record]);
      }
    };
    for (const order of orders) file('orders', order);
    for (const trade of news.trades) file('trades', trade);
    for (const [channel, list] of lists) publish(channel, list, account);
    account.portfolioSentAt = 0;
  }

  tellPortfolio(account: Account) {
    account.portfolioSentAt = this.floor.clock.now();
    for (const summary of account.portfolio.summaries()) this.floor.publish('user.portfolio.any', summary, account);
  }
}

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

function endOfDay(timestamp: number): number {
  return Math.ceil((timestamp - DAY_ENDS_AT + 1) / DAY) * DAY + DAY_ENDS_AT;
}
