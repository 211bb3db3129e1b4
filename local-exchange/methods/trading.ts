/*
 * Answers the calls for placing and changing orders, for listing orders, trades and positions, and
 * for margin and risk simulations. Changes to orders go straight to `orders`, while the lists are
 * read from the account. The lists share `matches`, which turns the request's filter into a
 * predicate, and the histories add `isIn` for the time range and `pageOf` for paging. Paging
 * relies on closed orders and trades being stored oldest first, with new ones appended, so that an
 * index stays valid between two requests.
 */
import { BigNumber } from 'bignumber.js';
import type { TradesPage } from '../../src/api-client/methods/market.ts';
import type {
  ClosePositionParams,
  OrderHistoryParams,
  UserTradesByCurrencyParams,
  UserTradesByInstrumentParams,
} from '../../src/api-client/methods/trading.ts';
import type { Kind } from '../../src/api-client/types/enums.ts';
import type { InstrumentRecord } from '../../src/api-client/types/instruments.ts';
import type {
  OrderEdit,
  OrderRecord,
  OrderSpecification,
  PositionRecord,
  TriggerOrderHistoryEntry,
  UserTradeRecord,
} from '../../src/api-client/types/orders.ts';
import type { PmeSimulationRecord } from '../../src/api-client/types/records.ts';
import type { Account } from '../accounts/Account.ts';
import { accountCurrency, signed, toNumber } from '../accounts/Portfolio.ts';
import type { Exchange } from '../Exchange.ts';
import { ExchangeError } from '../ExchangeError.ts';
import { findInstrument, isTriggerType } from '../trading/newOrder.ts';
import type { MethodTable } from './MethodTable.ts';

/** Orders and trades count as historical after this time, and are then queried with `historical`. */
const RECENT = 24 * 3600 * 1000;
/**
 * Applies where a request has no `count`. User trades don't reach it, because `tradesPage` has its
 * own default of 10.
 */
const PAGE = 20;

type Filter = { currency?: string; kind?: Kind | 'any'; instrument_name?: string };

/** Orders, trades, positions and margin simulations of the account. */
export function tradingMethods({ orders, markets, clock }: Exchange): MethodTable {
  // Takes the filter first and returns the predicate, so one filter serves orders, trades and
  // positions alike: the records only need an `instrument_name`.
  const matches =
    ({ currency = 'any', kind = 'any', instrument_name }: Filter) =>
    (record: { instrument_name: string }) => {
      // A given instrument name decides alone; currency and kind are then ignored.
      if (instrument_name) return record.instrument_name === instrument_name;
      if (currency === 'any' && kind === 'any') return true;
      const instrument = orders.records.instrumentOf(record.instrument_name);
      // Currency and kind are known only through the instrument, so a record whose instrument
      // isn't found matches no such filter. Without a filter it is still listed, by the return
      // above.
      if (!instrument) return false;
      const isKind = kind === 'any' || instrument.kind === kind || (kind === 'combo' && isCombo(instrument));
      // Spot trades are listed under both currencies of the pair
      const isPaidWith = instrument.kind === 'spot' && instrument.quote_currency === currency;
      return isKind && (currency === 'any' || accountCurrency(instrument) === currency || isPaidWith);
    };
  const openOrders = (account: Account, filter: Filter): OrderRecord[] =>
    [...account.orders.values()].filter(matches(filter));
  // Splits records at 24 hours before now. One that is exactly 24 hours old counts as historical.
  // The clock is read for each record, so the limit moves on with the exchange's time.
  const isIn =
    ({ historyRepeatsRecent }: Account, historical: boolean) =>
    (timestamp: number) => {
      const isRecent = timestamp > clock.now() - RECENT;
      // For accounts with `historyRepeatsRecent`, a historical query returns recent records as
      // well. For the others the two queries exclude each other.
      return historical ? !isRecent || historyRepeatsRecent : isRecent;
    };

  /**
   * A page of matching items, newest first. The continuation is the index of the page's last item among all items, so
   * that a query for historical records can continue a page of recent ones.
   */
  const pageOf = <Item>(
    items: Item[],
    isMeant: (item: Item) => boolean,
    count = PAGE,
    continuation?: string | null,
  ) => {
    const page: Item[] = [];
    // `place` is the index below which the search goes on. With 50 matching items and a count of
    // 20, the first page takes the indexes 49 to 30 and returns `30`, and the next one starts at
    // 29. The minimum keeps a continuation beyond the end of the list from pointing past it.
    let place = Math.min(continuation ? Number(continuation) : items.length, items.length);
    for (let next = place - 1; next >= 0 && page.length < count; next--) {
      const item = items[next];
      if (!item || !isMeant(item)) continue;
      page.push(item);
      // Moves only on a match, so skipped items don't count towards the page. If nothing matches,
      // the continuation remains where the search began.
      place = next;
    }
    // Looks for a further match among the older items rather than just for further items, since
    // the rest may all be filtered out.
    const hasMore = items.slice(0, place).some(isMeant);
    return { page, hasMore, continuation: String(place) };
  };

  // `isLast` recognises the trade that the page should start from, going back in time. The two
  // callers differ only in that test, by trade id or by sequence number.
  const tradesPage = (
    account: Account,
    filter: Filter,
    { count = 10, historical = false, sorting = 'desc' }: UserTradesByCurrencyParams | UserTradesByInstrumentParams,
    isLast: (trade: UserTradeRecord) => boolean,
  ): TradesPage<UserTradeRecord> => {
    const isOfFilter = matches(filter);
    const isInRecords = isIn(account, historical);
    // The end trade belongs to the page: found at index 12 it gives the continuation `13`, and
    // `pageOf` starts one below that. If it isn't found, -1 leads to a page from the newest trade.
    const end = account.trades.findIndex(isLast);
    const { page, hasMore } = pageOf(
      account.trades,
      (trade) => isOfFilter(trade) && isInRecords(trade.timestamp),
      count,
      end < 0 ? undefined : String(end + 1),
    );
    // The order is turned after paging, so `asc` returns the same newest trades as `desc`, just
    // the other way round. `reverse` works in place, which is harmless to the account because
    // `page` is a new array.
    return { trades: sorting === 'asc' ? page.reverse() : page, has_more: hasMore };
  };

  return {
    'private/buy': (spec: OrderSpecification, { account }) => orders.place(account, { ...spec, direction: 'buy' }),
    'private/sell': (spec: OrderSpecification, { account }) => orders.place(account, { ...spec, direction: 'sell' }),
    'private/edit': (edit: OrderEdit, { account }) => orders.edit(account, edit),
    'private/cancel': ({ order_id }: { order_id: string }, { account }) => orders.cancel(account, order_id),
    'private/cancel_all': (_, { account }) => orders.cancelAll(account),
    'private/cancel_all_by_currency': (filter: Filter, { account }) => orders.cancelAll(account, matches(filter)),
    'private/cancel_all_by_instrument': (filter: Filter, { account }) => orders.cancelAll(account, matches(filter)),
    'private/close_position': (params: ClosePositionParams, { account }) => orders.closePosition(account, params),

    'private/get_open_orders': (filter: Filter, { account }) => openOrders(account, filter),
    'private/get_open_orders_by_currency': (filter: Filter, { account }) => openOrders(account, filter),
    'private/get_open_orders_by_instrument': (filter: Filter, { account }) => openOrders(account, filter),

    'private/get_order_history_by_currency': (params: OrderHistoryParams, { account }) => {
      const { historical = false, include_unfilled = false } = params;
      const isOfFilter = matches(params);
      const isInRecords = isIn(account, historical);
      // Closed trigger orders are left to the trigger history below. Orders without any fill
      // appear only with `include_unfilled`, and a missing filled amount counts as zero.
      const { page, continuation } = pageOf(
        account.closedOrders,
        (order) =>
          isOfFilter(order) &&
          !isTriggerType(order.order_type) &&
          (include_unfilled || (order.filled_amount ?? 0) > 0) &&
          isInRecords(order.last_update_timestamp),
        params.count,
        params.continuation,
      );
      // The shape of the answer depends on the request: a plain list by default, an object if a
      // continuation was asked for. That continuation is given even when no older order matches,
      // so the page after it can be empty.
      return params.with_continuation ? { orders: page, continuation } : page;
    },

    'private/get_trigger_order_history': (
      params: { currency: string; count?: number; continuation?: string },
      { account },
    ): { entries: TriggerOrderHistoryEntry[]; continuation: string | null } => {
      const isOfFilter = matches(params);
      const isMeant = (order: OrderRecord) => isOfFilter(order) && isTriggerType(order.order_type);
      const { page, hasMore, continuation } = pageOf(account.closedOrders, isMeant, params.count, params.continuation);
      // The id is taken out of the copy and returned as `trigger_order_id`, so the entries have no
      // `order_id`. The stored orders stay as they are.
      const entries = page.map(({ order_id, ...order }) => ({
        ...order,
        trigger_order_id: order_id,
        timestamp: order.last_update_timestamp,
      }));
      // Null tells the client that this was the last page.
      return { entries, continuation: hasMore ? continuation : null };
    },

    'private/get_user_trades_by_currency': (params: UserTradesByCurrencyParams, { account }) =>
      tradesPage(account, params, params, ({ trade_id }) => trade_id === params.end_id),
    'private/get_user_trades_by_instrument': (params: UserTradesByInstrumentParams, { account }) => {
      // The sequence number is compared together with the instrument, so a trade of another
      // instrument with the same number isn't taken for the end.
      const isEnd = ({ trade_seq, instrument_name }: UserTradeRecord) =>
        trade_seq === params.end_seq && instrument_name === params.instrument_name;
      return tradesPage(account, params, params, isEnd);
    },

    'private/get_positions': (filter: Filter, { account }): PositionRecord[] =>
      account.portfolio.openPositions().filter(matches(filter)),

    'private/get_margins': (
      { instrument_name, amount, price }: { instrument_name: string; amount: number; price: number },
      { account },
    ) => {
      const instrument = findInstrument(markets, instrument_name);
      const marginOf = (direction: 'buy' | 'sell') =>
        toNumber(account.portfolio.reserve(instrument, direction, amount, price).amount);
      return { buy: marginOf('buy'), sell: marginOf('sell') };
    },

    'private/get_order_margin_by_ids': ({ ids }: { ids: string[] }, { account }) =>
      ids.flatMap((order_id) => {
        // Ids that aren't among the account's orders are dropped, so the answer can be shorter
        // than the list of ids.
        const order = account.orders.get(order_id);
        return order ? [{ order_id, initial_margin: toNumber(account.portfolio.orderMargin(order).amount) }] : [];
      }),

    'private/simulate_portfolio': (
      { currency, simulated_positions }: { currency: string; simulated_positions: Record<string, number> },
      { account },
    ) => {
      const positions = Object.entries(simulated_positions).map(([name, size]) => [name, new BigNumber(size)] as const);
      // Looks up every name before the summary is calculated; the instruments themselves aren't
      // used.
      for (const [name] of positions) findInstrument(markets, name);
      const { initial_margin, maintenance_margin } = account.portfolio.summary(currency, Object.fromEntries(positions));
      return { initial_margin, maintenance_margin };
    },

    'private/simulate_trade': (spec: OrderSpecification, { account }) => {
      const { price_index, settlement_currency } = findInstrument(markets, spec.instrument_name);
      // The direction gives the amount its sign, and a missing amount simulates a position change
      // of zero.
      const added = { [spec.instrument_name]: signed(spec.direction, spec.amount ?? 0) };
      const { estimated_liquidation_ratio_map = {} } = account.portfolio.summary(settlement_currency, added);
      // The summary gives the liquidation level as a ratio of the index price: 0.8 at an index of
      // 50000 becomes 40000. Without a ratio for this index the result is 0.
      const estLiqPrice = new BigNumber(estimated_liquidation_ratio_map[price_index] ?? 0)
        .times(markets.indexes.price(price_index))
        .decimalPlaces(2)
        .toNumber();
      return { position: { estLiqPrice } };
    },

    'private/pme/simulate': ({ currency }: { currency: string }, { account }): PmeSimulationRecord => {
      // `CROSS` is accepted besides the portfolio's own currencies, so it has to skip the lookup.
      if (currency !== 'CROSS' && !account.portfolio.currencies().includes(currency)) {
        throw new ExchangeError(-32602, 'Invalid params', { param: 'currency' });
      }
      return { initial_risk_vectors: account.portfolio.riskVectors(currency) };
    },
  };
}

/**
 * Being a `const`, this isn't set until the module has been evaluated. The function above can
 * still use it, because it is read only when a filter runs.
 */
const isCombo = (instrument: InstrumentRecord) => instrument.kind.endsWith('combo');
