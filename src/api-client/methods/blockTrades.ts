/*
 * Builds the rows of the call table for block RFQs, block trades and brokers, each tying a client
 * method to the wire method it sends. Most rows come straight from the helpers in `rows.ts`; those
 * with their own code reshape the answer, so that callers get RFQs without null fields and a list
 * that can be used at once. `callTable.ts` spreads the three exported objects into one table and
 * reads `movesMoney` and `longestWaitMs` from each row. A name used twice among the spread objects
 * would silently keep only the later row.
 */
import { noAnswerError } from '../connection/apiErrors.ts';
import type {
  BlockRfqOrder,
  BlockRfqQuoteRecord,
  BlockRfqRecord,
  BlockRfqRequest,
  BlockRfqRole,
  BlockRfqUserInfoRecord,
  PublicBlockRfqRecord,
} from '../types/blockRfq.ts';
import type {
  BrokerClientRecord,
  BrokerHistoryRecord,
  BrokerProfileRecord,
  BrokerTradeRecord,
  LinkedBrokerChanges,
  LinkedBrokerRecord,
} from '../types/brokers.ts';
import { AT_ONCE, ask, askList, call, callList, own, SOON, send } from './rows.ts';

/**
 * Each filter is optional, but the argument itself isn't: a caller without filters passes `{}`.
 */
export type BlockRfqsParams = {
  state?: string;
  count?: number;
  currency?: string;
  role?: BlockRfqRole;
  block_rfq_id?: number;
  continuation?: string;
};

/** Without a `currency`, trades of all currencies. */
export type BlockRfqTradesParams = { count: number; continuation?: string; currency?: string };

/** Identifies a block trade, and the side that the user approves or rejects. */
export type BlockTradeDecision = Pick<BrokerTradeRecord, 'role' | 'timestamp' | 'nonce'>;

/**
 * `continuation` may be null here, because nulls are removed from the RFQs but not from the page
 * around them.
 */
export type BlockRfqPage<Rfq> = { block_rfqs: Rfq[]; continuation?: string | null };

/** For RFQs from answers and channels: what is null in them, such as the trades of one that never traded, is left out. */
export const withoutNulls = <Fields extends object>(record: Fields): Fields =>
  Object.fromEntries(Object.entries(record).filter(([, value]) => value !== null)) as Fields;

/** A page without its list counts as an empty answer. */
const callForRfqs = <Params extends BlockRfqsParams, Rfq extends object>(method: string) =>
  own([method], (connection) => async (params: Params): Promise<BlockRfqPage<Rfq>> => {
    // The type argument is only a claim, as `send` casts the answer. The `null` in it makes the
    // compiler insist on the check below.
    const page = await send<BlockRfqPage<Rfq> | null>(connection, method, params);
    // The optional chaining lets a null page fail this test as well, so null and `{ block_rfqs:
    // null }` reject with the same error.
    if (!Array.isArray(page?.block_rfqs)) throw noAnswerError('empty');
    // Only the top level of each RFQ is stripped: `{ block_rfq_id: 1, trades: null }` becomes `{
    // block_rfq_id: 1 }`, while nulls inside nested records stay. The spread carries
    // `continuation` over, which the next page needs.
    return { ...page, block_rfqs: page.block_rfqs.map(withoutNulls) };
  });

/**
 * Rows with `movesMoney` get a longest wait of 0 from `own` and are listed in `moneyMethods`.
 * Creating an RFQ also fails at once without a connection, but isn't listed there.
 */
export const blockRfqCalls = {
  getBlockRfqUserInfo: own(['private/get_block_rfq_user_info'], (connection) => async () => {
    const info = await send<BlockRfqUserInfoRecord | null>(connection, 'private/get_block_rfq_user_info');
    // Has to come before `withoutNulls`, since `Object.entries(null)` would throw a TypeError
    // instead of this error.
    if (!info) throw noAnswerError('empty');
    // `users` is read from the raw record and set after the spread, so it is there even if it was
    // null: `{ parent: null, users: null }` becomes `{ users: [] }`.
    return { ...withoutNulls(info), users: info.users ?? [] };
  }),
  getBlockRfqs: callForRfqs<BlockRfqsParams, BlockRfqRecord>('private/get_block_rfqs'),
  getBlockRfq: call('private/get_block_rfq'),
  getBlockRfqQuotes: callList<{ block_rfq_id?: number } | undefined, BlockRfqQuoteRecord>(
    'private/get_block_rfq_quotes',
  ),
  createBlockRfq: call<BlockRfqRequest>('private/create_block_rfq', { longestWaitMs: 0 }),
  cancelBlockRfq: call<{ block_rfq_id: number }>('private/cancel_block_rfq', SOON),
  makeBlockRfqOrder: call<BlockRfqOrder>('private/accept_block_rfq', { movesMoney: true }),
  tradeBlockRfq: call('private/trade_block_rfq', { movesMoney: true }),
  cancelBlockRfqTriggerOrder: call<{ block_rfq_id: number }>('private/cancel_block_rfq_trigger', SOON),
  /** Names of the makers that a taker can choose from. */
  getBlockRfqMakers: askList<string>('private/get_block_rfq_makers'),
  addBlockRfqQuote: call('private/add_block_rfq_quote', { movesMoney: true }),
  editBlockRfqQuote: call('private/edit_block_rfq_quote', { movesMoney: true }),
  cancelBlockRfqQuote: call('private/cancel_block_rfq_quote'),
  cancelAllBlockRfqQuotes: call('private/cancel_all_block_rfq_quotes'),
  getLegPrices: call('private/get_leg_prices'),
  getBlockRfqLimits: call('private/get_block_rfq_account_quote_limits'),
  setBlockRfqLimits: call('private/set_block_rfq_account_quote_limits'),
  removeBlockRfqLimits: own(
    ['private/set_block_rfq_account_quote_limits'],
    (connection) => (limits: Record<string, unknown>) =>
      send(connection, 'private/set_block_rfq_account_quote_limits', { ...limits, allowed: true }),
  ),
  getBlockRfqTrades: callForRfqs<BlockRfqTradesParams, PublicBlockRfqRecord>('public/get_block_rfq_trades'),
};

/**
 * Approving and rejecting both refuse to wait for a connection, but only approving counts as
 * moving money.
 */
export const blockTradeCalls = {
  getPendingBlockTrades: askList<BrokerTradeRecord>('private/get_pending_block_trades'),
  approvePendingBlockTrade: call<BlockTradeDecision>('private/approve_block_trade', { movesMoney: true }),
  rejectPendingBlockTrade: call<BlockTradeDecision>('private/reject_block_trade', AT_ONCE),
  getBlockTrades: callList<
    { broker_code: string; count: number; start_id?: string | number; currency?: string },
    BrokerTradeRecord
  >('private/get_block_trades'),
  getBlockTradeRequests: callList<{ currency?: string; broker_code: string }, BrokerTradeRecord>(
    'private/get_block_trade_requests',
  ),
  getBlockTrade: call('private/get_block_trade'),
  getLastBlockTradesByCurrency: call('private/get_last_block_trades_by_currency'),
  verifyBlockTrade: call('private/verify_block_trade'),
  executeBlockTrade: call('private/execute_block_trade', { movesMoney: true }),
  invalidateBlockTradeSignature: call('private/invalidate_block_trade_signature'),
};

/**
 * Where the answer is a record with the list in a field, such as `links`, `history` or `requests`,
 * the row uses `ask` or `call`. The list helpers would reject such a record as an empty answer.
 */
export const brokerCalls = {
  getBrokerProfile: ask<BrokerProfileRecord>('private/get_broker_profile'),
  getBrokerClients: askList<BrokerClientRecord>('private/get_broker_clients'),
  getLinkedBrokers: ask<{ links: LinkedBrokerRecord[] }>('private/get_broker_links'),
  editLinkedBroker: call<LinkedBrokerChanges, LinkedBrokerRecord>('private/edit_broker_link'),
  getBrokerHistory: call<
    { count: number; continuation?: string },
    { history: BrokerHistoryRecord[]; continuation?: string | null }
  >('private/get_brokers_history'),
  getBrokerTradeRequests: call<Record<string, unknown> | undefined, { requests: BrokerTradeRecord[] }>(
    'private/get_broker_trade_requests',
  ),
  createBrokerClient: call('private/create_broker_client'),
  editBrokerClient: call('private/edit_broker_client'),
  editBrokerClientLink: call('private/edit_broker_client_link'),
  deleteBrokerClient: call('private/delete_broker_client'),
  deleteBrokerClientLink: call('private/delete_broker_client_link'),
  getBrokerClientHistory: call('private/get_broker_clients_history'),
  cancelBrokerTradeRequest: call('private/cancel_broker_trade_request'),
  getBrokerTrades: call('private/get_broker_trades'),
  createBrokerageTrade: call('private/execute_broker_trade', { movesMoney: true }),
};
