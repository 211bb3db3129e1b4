/*
 * Maps the client's names for account, position and order calls to wire methods. Plain entries
 * only name the method and its types. Entries made with `own` supply a function that takes the
 * connection first and the caller's arguments second, so that it can choose the method, fill in
 * defaults or send several messages. Calls that place or edit orders, or close or move positions,
 * carry `movesMoney`, and the cancelling calls carry `SOON`.
 */
import type {
  AccountRecord,
  AccountSummariesRecord,
  AccountSummaryRecord,
  MarginModel,
  MarginModelChange,
  SubaccountRecord,
  UserLockRecord,
} from '../types/account.ts';
import type { Kind, Sorting } from '../types/enums.ts';
import type {
  OrderEdit,
  OrderRecord,
  OrderSpecification,
  PositionRecord,
  TriggerOrderHistoryEntry,
  UserTradeRecord,
} from '../types/orders.ts';
import type { PmeSimulationRecord } from '../types/records.ts';
import type { TradesPage } from './market.ts';
import {
  ask,
  askList,
  type CallConnection,
  call,
  callList,
  callWithSecurityKey,
  own,
  SOON,
  send,
  sendForList,
} from './rows.ts';

/**
 * Used by `getOrderHistoryByCurrency`, which answers with `orders` and a `continuation`. That
 * value goes into the next request unchanged; a null in the answer has no place in this type, so
 * it must be left out.
 */
export type OrderHistoryParams = {
  currency: string;
  count?: number;
  /** From the previous page; none for the first page. */
  continuation?: string;
  with_continuation?: boolean;
  include_unfilled?: boolean;
  /**
   * Unlike here, `getOpenOrders` doesn't accept 'any'; there, leaving `kind` out gives the orders
   * of all instruments.
   */
  kind?: Kind | 'any';
  /** Returns older records, which the exchange stores separately. */
  historical?: boolean;
};

/**
 * Pages are linked by trade, not by a continuation value: take the last trade of a page and pass
 * its `trade_id` as `end_id` to get the page after it.
 */
export type UserTradesByCurrencyParams = {
  currency: string;
  count?: number;
  sorting?: Sorting;
  kind?: Kind | 'any';
  historical?: boolean;
  /** `trade_id` of the last trade on the previous page. */
  end_id?: string;
};

export type UserTradesByInstrumentParams = {
  instrument_name: string;
  count?: number;
  sorting?: Sorting;
  historical?: boolean;
  /**
   * A number, where the query by currency takes the string `end_id`. The two are not
   * interchangeable, so a pager must keep the one that fits its query.
   */
  end_seq?: number;
};

/**
 * `closePosition` fills in a missing `type` by comparing `price` with undefined. With `price: 50`
 * it sends 'limit', without a price 'market'. A price of 0 still counts as a price and gives
 * 'limit'. An explicit `type` wins: `price: 50, type: 'market'` is sent just like that, price
 * included.
 */
export type ClosePositionParams = { instrument_name: string; price?: number; type?: 'limit' | 'market' };

/**
 * The direction picks the wire method: an order with `direction: 'buy'` goes to `private/buy`. The
 * whole order is the payload, `direction` included. The entries that use this function name both
 * possible methods, so they must stay in step with the directions.
 */
const makeOrder = (connection: CallConnection) => (order: OrderSpecification) =>
  send(connection, `private/${order.direction}`, order);

/**
 * Kept apart from `orderCalls` because `editOrder` uses it directly and `editOrders` through
 * `forEach`, so a single edit and a batch send the same message.
 */
const editOrder = (connection: CallConnection) => (edit: OrderEdit) => send(connection, 'private/edit', edit);

/** Sends one call for each item, all at once. Rejects with the first error, while the other calls continue. */
const forEach =
  <Item>(operationOf: (connection: CallConnection) => (item: Item) => Promise<unknown>) =>
  (connection: CallConnection) =>
  (items: Item[]) =>
    Promise.all(items.map((item) => operationOf(connection)(item)));

/**
 * The id of a subaccount has different names on the wire: `subaccount_id` for `removeSubaccount`,
 * `sid` for `changeSubaccountName`. `removeSubaccount` is the one entry here that goes through
 * `callWithSecurityKey`. `setPasswordForSubaccount_deprecated` sends the same method as the entry
 * above it, so the two differ in name only.
 */
export const accountCalls = {
  getAccountSummaries: call<{ extended?: boolean }, AccountSummariesRecord>('private/get_account_summaries'),
  getAccountSummaryByCurrency: call<
    { currency: string; extended?: boolean },
    AccountSummaryRecord & Pick<AccountRecord, 'id' | 'email' | 'username'>
  >('private/get_account_summary'),
  getUserPortfolio: call('private/get_user_portfolio'),
  getSubaccounts: callList<{ with_portfolio?: boolean } | undefined, SubaccountRecord>('private/get_subaccounts'),
  getSubaccountDetails: call('private/get_subaccount_details'),
  getSubaccountsDetails: call('private/get_subaccounts_details'),
  createSubaccount: ask('private/create_subaccount'),
  removeSubaccount: callWithSecurityKey<{ subaccount_id: number }>('private/remove_subaccount'),
  changeSubaccountName: call<{ sid: number; name: string }, string>('private/change_subaccount_name'),
  setEmailForSubaccount: call('private/set_email_for_subaccount'),
  setPasswordForSubaccount: call('private/set_password_for_subaccount'),
  setPasswordForSubaccount_deprecated: call('private/set_password_for_subaccount'),
  toggleNotificationsFromSubaccount: call('private/toggle_notifications_from_subaccount'),
  toggleSubaccountLogin: call('private/toggle_subaccount_login'),
  getRetailBrokerSubaccounts: call('private/get_retail_broker_subaccounts'),
  getRetailBrokerSubaccountsDetails: call('private/get_retail_broker_subaccounts_details'),
  setDisabledTradingProducts: call('private/set_disabled_trading_products'),
  getTradingLimits: call('private/get_trading_limits'),
  getListMinEquities: call('private/list_minimum_equities'),
  getUserLocks: askList<UserLockRecord>('private/get_user_locks'),
};

/**
 * `changeMarginModel` chooses its options for each call, which needs `own`, since `call` gets its
 * options when the entry is built. If `dry_run` is false or left out, the call is a real change
 * and goes out with `longestWaitMs: 0`, so that it isn't held back and applied later than the user
 * expects.
 */
export const positionCalls = {
  getPositionsByCurrency: callList<{ currency: string }, PositionRecord>('private/get_positions'),
  getPositionByInstrument: call('private/get_position'),
  /** Without a `type`, closes with a limit order if there is a price, else with a market order. */
  closePosition: own(
    ['private/close_position'],
    (connection) =>
      ({ instrument_name, price, type = price === undefined ? 'market' : 'limit' }: ClosePositionParams) =>
        send(connection, 'private/close_position', { instrument_name, price, type }),
    { movesMoney: true },
  ),
  movePositions: call('private/move_positions', { movesMoney: true }),
  getMargins: call<{ instrument_name: string; amount: number; price: number }, { buy: number; sell: number }>(
    'private/get_margins',
  ),
  getOrderMarginByIds: callList<{ ids: string[] }, { order_id: string; initial_margin: number }>(
    'private/get_order_margin_by_ids',
  ),
  /** `simulated_positions` maps instrument names to amounts, negative for sells. */
  simulatePortfolio: call<
    { currency: string; add_positions: boolean; simulated_positions: Record<string, number> },
    { initial_margin: number; maintenance_margin: number }
  >('private/simulate_portfolio'),
  simulateTrade: call<OrderSpecification, { position?: { estLiqPrice?: number } }>('private/simulate_trade'),
  /** For the cross-collateral pool, `currency` is "CROSS". */
  pmeSimulate: call<{ currency: string }, PmeSimulationRecord>('private/pme/simulate'),
  getPmeParams: call('private/get_pme_params'),
  /** Returns a list after a success. */
  togglePortfolioMargining: call<{ enabled: boolean }>('private/toggle_portfolio_margining'),
  /** With `dry_run`, only returns what would change, and may wait for a connection. */
  changeMarginModel: own(
    ['private/change_margin_model'],
    (connection) => (params: { margin_model: MarginModel; dry_run?: boolean }) =>
      send<MarginModelChange[]>(
        connection,
        'private/change_margin_model',
        params,
        params.dry_run ? undefined : { longestWaitMs: 0 },
      ),
  ),
};

/**
 * The batch entries are not atomic. If `makeOrders` gets three orders and the second is refused,
 * the promise rejects, yet the first and third may be placed and their answers are lost to the
 * caller, who has to read the open orders to learn the outcome. `cancelOrders` behaves the same
 * way. When all succeed, the answers are in the order of the input, and an empty list resolves to
 * an empty list without sending anything. `getOpenOrdersByInstrument` takes a plain string, not an
 * object.
 */
export const orderCalls = {
  makeOrder: own(['private/buy', 'private/sell'], makeOrder, { movesMoney: true }),
  makeOrders: own(['private/buy', 'private/sell'], forEach(makeOrder), { movesMoney: true }),
  editOrder: own(['private/edit'], editOrder, { movesMoney: true }),
  editOrders: own(['private/edit'], forEach(editOrder), { movesMoney: true }),
  cancelOrder: call<{ order_id: string }, OrderRecord>('private/cancel', SOON),
  cancelOrders: own(
    ['private/cancel'],
    (connection) =>
      ({ order_ids }: { order_ids: string[] }) =>
        Promise.all(order_ids.map((order_id) => send(connection, 'private/cancel', { order_id }))),
    SOON,
  ),
  cancelAllOrders: ask('private/cancel_all', SOON),
  cancelAllOrdersByInstrument: call('private/cancel_all_by_instrument', SOON),
  cancelAllOrdersByCurrency: call('private/cancel_all_by_currency', SOON),
  cancelAllByKindOrType: call('private/cancel_all_by_kind_or_type', SOON),
  /** Returns open and trigger orders. Without a `kind`, those of all instruments. */
  getOpenOrders: own(
    ['private/get_open_orders'],
    (connection) =>
      ({ kind }: { kind?: Kind } = {}) =>
        sendForList<OrderRecord>(connection, 'private/get_open_orders', { kind }),
  ),
  getOpenOrdersByCurrency: callList<{ currency: string }, OrderRecord>('private/get_open_orders_by_currency'),
  getOpenOrdersByInstrument: own(
    ['private/get_open_orders_by_instrument'],
    (connection) => (instrumentName: string) =>
      sendForList<OrderRecord>(connection, 'private/get_open_orders_by_instrument', {
        instrument_name: instrumentName,
      }),
  ),
  getOrderState: call('private/get_order_state'),
  getOrderHistoryByCurrency: call<OrderHistoryParams, { orders: OrderRecord[]; continuation?: string | null }>(
    'private/get_order_history_by_currency',
  ),
  getOrderHistoryByInstrument: call('private/get_order_history_by_instrument'),
  getTriggerOrderHistory: call<
    { currency: string; count?: number; continuation?: string },
    { entries: TriggerOrderHistoryEntry[]; continuation?: string | null }
  >('private/get_trigger_order_history'),
  getUserTradesByCurrency: call<UserTradesByCurrencyParams, TradesPage<UserTradeRecord>>(
    'private/get_user_trades_by_currency',
  ),
  getUserTradesByInstrument: call<UserTradesByInstrumentParams, TradesPage<UserTradeRecord>>(
    'private/get_user_trades_by_instrument',
  ),
  getUserTradesByOrder: call('private/get_user_trades_by_order'),
  createCombo: call('private/create_combo'),
  getMmpConfig: call('private/get_mmp_config'),
  setMmpConfig: call('private/set_mmp_config'),
  resetMmp: call('private/reset_mmp'),
  setSelfTradingRejectMode: call<{
    /**
     * The type requires all three fields, so a caller that changes one of them must also pass the
     * values that the others should have.
     */
    mode: string;
    extended_to_subaccounts: boolean;
    block_rfq_self_match_prevention: boolean;
  }>('private/set_self_trading_config'),
};
