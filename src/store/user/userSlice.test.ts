/*
 * Replays sequences of user actions through `userReducer` and compares the state they leave. Most
 * tests start from `initialState` by way of `after`, and some feed its result to the reducer again
 * to look at a single further step. The records come from shared helpers, so a test spells out
 * just the fields that matter to it. Several checks use `toBe` instead of `toEqual`, because parts
 * of the state that didn't change have to keep their identity.
 */
import type { BlockRfqQuoteRecord } from '../../api-client/types/blockRfq';
import { blockRfq, blockTrade, order, position, summary } from '../testing/records';
import { initialState, type UserState } from './UserState';
import { userActions, userReducer } from './userSlice';

type UserAction = ReturnType<(typeof userActions)[keyof typeof userActions]>;

/**
 * `reduce` also passes an index and the array, which `userReducer` ignores as it takes two
 * parameters. Nothing is carried over between calls, since the reducer returns new states and
 * leaves `initialState` as it is.
 */
const after = (...actions: UserAction[]): UserState => actions.reduce(userReducer, initialState);

const { updateOrders, updatePositions, updatePortfolio, updateBlockRfqs, updateBlockRfqQuotes } = userActions;

describe('orders', () => {
  const stop = order('s1', { order_type: 'stop_limit', order_state: 'untriggered' });
  // Names both secondary orders by id. This list is the link that is searched when one of them
  // goes away.
  const primary = order('p', { oto_order_ids: ['tp', 'sl'], is_primary_otoco: true });
  const takeProfit = order('tp', { order_type: 'take_limit', order_state: 'untriggered', is_secondary_oto: true });
  const stopLoss = order('sl', { order_type: 'stop_market', order_state: 'untriggered', is_secondary_oto: true });
  const cancelled = { order_state: 'cancelled' };

  // Each row holds the reports of one single update, then the ids expected among the open and the
  // trigger orders. The rows for secondary orders differ from the others on purpose: a triggered
  // one stays where an ordinary one leaves, and one rejected as too small isn't even added.
  test.each([
    ['an open order', [order('1')], ['1'], []],
    ['a trigger order', [stop], [], ['s1']],
    ['a filled order', [order('1'), order('1', { filled_amount: 100 })], [], []],
    ['a cancelled order', [order('1'), order('2'), order('1', cancelled)], ['2'], []],
    ['a triggered order', [stop, { ...stop, order_state: 'triggered' }], [], []],
    ['a rejection with a detail', [order('1'), order('1', { order_state: 'rejected:price' })], [], []],
    ['a triggered secondary order', [{ ...takeProfit, order_state: 'triggered' }], [], ['tp']],
    ['a secondary order that is too small', [{ ...takeProfit, order_state: 'rejected:amount_too_small' }], [], []],
    ['a removal of nothing', [order('1', cancelled)], [], []],
  ])('%s', (_, reports, open, triggers) => {
    const state = after(updateOrders(reports));
    // The fallback turns a missing instrument into an empty list of ids. The `in` checks below
    // then tell a missing entry from an empty one.
    expect(Object.keys(state.openOrders['BTC-PERPETUAL'] ?? {})).toEqual(open);
    expect(Object.keys(state.triggerOrders['BTC-PERPETUAL'] ?? {})).toEqual(triggers);
    // Instruments without orders have no entry
    expect('BTC-PERPETUAL' in state.openOrders).toBe(open.length > 0);
    expect('BTC-PERPETUAL' in state.triggerOrders).toBe(triggers.length > 0);
  });

  test('a primary order becomes an ordinary one when its last secondary order is gone', () => {
    // The take-profit order is gone but `sl` is still held, so the primary order must remain the
    // very same object, with both ids in its list.
    const held = after(updateOrders([primary, takeProfit, stopLoss, { ...takeProfit, ...cancelled }]));
    expect(held.openOrders['BTC-PERPETUAL']?.p).toBe(primary);
    const left = userReducer(held, updateOrders([{ ...stopLoss, ...cancelled }])).openOrders['BTC-PERPETUAL']?.p;
    expect(left).not.toHaveProperty('oto_order_ids');
    expect(left).not.toHaveProperty('is_primary_otoco');
    // Here `tp` was never reported, although the primary order names it. Only secondary orders
    // that are actually held count, so the end of `sl` alone is enough, even within one batch.
    const atOnce = after(updateOrders([primary, stopLoss, { ...stopLoss, ...cancelled }]));
    expect(atOnce.openOrders['BTC-PERPETUAL']?.p).toEqual(left);
  });

  test('other instruments keep their entries, and a list of notifications is applied in order', () => {
    const eth = order('e', { instrument_name: 'ETH-PERPETUAL' });
    const before = after(updateOrders([eth]));
    // Order 1 is opened and then cancelled within the batch, and the BTC position goes from 10 to
    // 0. Just order 2 and the ETH position of -5 may be left, which fails if the notifications are
    // joined in another order.
    const changes = [
      { orders: [order('1')], positions: [position('BTC-PERPETUAL', 10)] },
      { orders: [order('1', cancelled), order('2')] },
      { positions: [position('BTC-PERPETUAL', 0), position('ETH-PERPETUAL', -5)] },
    ];
    const state = userReducer(before, userActions.applyUserChanges(changes));
    expect(Object.keys(state.openOrders['BTC-PERPETUAL'] ?? {})).toEqual(['2']);
    expect(Object.keys(state.positions)).toEqual(['ETH-PERPETUAL']);
    // The same object as before, although the batch changed the orders of another instrument and
    // the position of this one.
    expect(state.openOrders['ETH-PERPETUAL']).toBe(before.openOrders['ETH-PERPETUAL']);
  });

  test('the time for many cancelled orders grows with their number, not with its square', () => {
    const ids = Array.from({ length: 8_000 }, (_, index) => String(index));
    // Every odd id is a secondary order, so 4,000 of the 8,000 cancellations concern one. Reading
    // through all held orders to find the primary order for each of them would take up to 32
    // million steps.
    const report = (id: string, fields = {}) => order(id, { is_secondary_oto: Number(id) % 2 === 1, ...fields });
    const held = after(updateOrders(ids.map((id) => report(id))));
    const start = performance.now();
    const state = userReducer(
      held,
      userActions.applyUserChanges(ids.map((id) => ({ orders: [report(id, cancelled)] }))),
    );
    expect(state.openOrders).toEqual({});
    // It takes far less than this, while quadratic time would be many seconds
    expect(performance.now() - start).toBeLessThan(2_000);
  });

  test('reports without lists change nothing', () => {
    // An action without a list must give back the same state object, not merely an equal one.
    expect(after(updateOrders(undefined), updatePositions(undefined))).toBe(initialState);
  });
});

test('the portfolio shows no negative withdrawal funds and repeats the record of the cross pool', () => {
  // The BTC summary comes second, so its `btc_usd` ratio of 0.3 replaces the 0.1 that came with
  // ETH, while `eth_usd` stays at 0.2.
  const { portfolio, estimatedLiquidationRatioMap } = after(
    updatePortfolio(summary('ETH', { estimated_liquidation_ratio_map: { eth_usd: 0.2, btc_usd: 0.1 } })),
    updatePortfolio(
      summary('BTC', {
        cross_collateral_enabled: true,
        available_withdrawal_funds: -5,
        estimated_liquidation_ratio_map: { btc_usd: 0.3 },
      }),
    ),
  );
  expect(portfolio).toMatchObject({ BTC: { available_withdrawal_funds: 0 }, ETH: { available_withdrawal_funds: 10 } });
  // Both keys hold one object, so the raised withdrawal funds show up under `CROSS` too.
  expect(portfolio?.CROSS).toBe(portfolio?.BTC);
  expect(estimatedLiquidationRatioMap).toEqual({ eth_usd: 0.2, btc_usd: 0.3 });
});

test('a liquidation ratio is removed when the currency that set it no longer contains it', () => {
  const ratios = (currency: string, estimated_liquidation_ratio_map?: Record<string, number>) =>
    updatePortfolio(summary(currency, { estimated_liquidation_ratio_map }));
  // Both currencies report `btc_usdc`, and USDC comes last, so 0.5 is the ratio in force.
  const reports = [ratios('BTC', { btc_usd: 0.3, btc_usdc: 0.4 }), ratios('USDC', { btc_usdc: 0.5, eth_usdc: 0.6 })];
  // Starts again from both reports on each call, so the two checks below don't affect each other.
  const left = (...further: UserAction[]) => after(...reports, ...further).estimatedLiquidationRatioMap;
  // BTC had set 0.3 and 0.4. The 0.3 is still in force and goes, but `btc_usdc` is 0.5 by now and
  // belongs to USDC, so it stays.
  expect(left(ratios('BTC'))).toEqual({ btc_usdc: 0.5, eth_usdc: 0.6 });
  // USDC withdraws its 0.5, and the earlier 0.4 from BTC doesn't come back.
  expect(left(ratios('USDC', { eth_usdc: 0.7 }))).toEqual({ btc_usd: 0.3, eth_usdc: 0.7 });
});

test.each([
  ['a new one comes first', [blockRfq(1), blockRfq(2)], [2, 1]],
  ['a closed one leaves', [blockRfq(1), blockRfq(2), blockRfq(1, { state: 'expired' })], [2]],
])('Block RFQs: %s', (_, reports, ids) => {
  const { open } = after(...reports.map((rfq) => updateBlockRfqs(rfq))).blockRfq;
  expect(open.block_rfqs.map(({ block_rfq_id }) => block_rfq_id)).toEqual(ids);
});

// Once either report says taker, the role is taker, whichever came first.
test.each([
  ['taker', 'maker', 'taker'],
  ['maker', 'taker', 'taker'],
  ['maker', 'maker', 'maker'],
] as const)('a Block RFQ held as %s and reported as %s is kept as %s', (held, reported, kept) => {
  const state = after(updateBlockRfqs(blockRfq(1, { role: held })), updateBlockRfqs(blockRfq(1, { role: reported })));
  expect(state.blockRfq.open.block_rfqs).toMatchObject([{ role: kept }]);
});

test('quotes are added, replaced in place and removed', () => {
  const quote = (id: number, quote_state: string, price = 1): BlockRfqQuoteRecord => ({
    block_rfq_quote_id: id,
    block_rfq_id: 7,
    quote_state,
    direction: 'buy',
    price,
  });
  // Quote 9 was never held, so its cancellation does nothing. Quote 1 gets the price 5 in its old
  // place, quote 2 leaves, and quote 3 is skipped because its state is neither open nor cancelled.
  const state = after(
    updateBlockRfqQuotes([quote(9, 'cancelled'), quote(1, 'open'), quote(2, 'open')]),
    updateBlockRfqQuotes([quote(1, 'open', 5), quote(2, 'cancelled'), quote(3, 'filled')]),
  );
  expect(state.blockRfq.quotes).toEqual({ 7: [quote(1, 'open', 5)] });
  // A live update contains the quotes of its RFQ
  const reported = after(updateBlockRfqQuotes([quote(1, 'open')]), updateBlockRfqs(blockRfq(7)));
  expect(reported.blockRfq.quotes).toEqual({});
});

test('block trades are added to the list of their kind, and expired ones are marked', () => {
  const state = after(
    userActions.updatePendingBlockTrades(blockTrade(1)),
    userActions.updatePendingBlockTrades(blockTrade(2, { broker_code: null })),
    userActions.setExpiredBrokerTradesById(['1000-2']),
    userActions.updateBrokerTradeRequests(blockTrade(3)),
    userActions.updateBrokerTradeRequests(blockTrade(4)),
    userActions.updateBrokerTradeRequests(blockTrade(3, { request_state: 'cancelled' })),
  );
  expect(state.pendingBlockTrades).toMatchObject([{ nonce: 1 }]);
  expect(state.brokerTrades).toMatchObject([{ nonce: 2, request_state: 'expired' }]);
  // Request 4 was put in front of request 3. The later report on 3 replaces it where it is and
  // doesn't move it to the front.
  expect(state.brokerTradeRequests).toMatchObject([{ nonce: 4 }, { nonce: 3, request_state: 'cancelled' }]);
});

test('an MMP group is removed with its last entry', () => {
  // Names no group, so the entry is filed under `Default`.
  const frozen = after(userActions.addMmpTrigger({ index_name: 'btc_usd', frozen_until: 5 }));
  expect(frozen.mmpTriggers).toEqual({ Default: { btc_usd: { frozenUntil: 5 } } });
  const thawed = userReducer(frozen, userActions.removeMmpTrigger({ mmp_group: 'Default', index_name: 'btc_usd' }));
  expect(thawed.mmpTriggers).toEqual({});
});
