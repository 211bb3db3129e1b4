/*
 * Runs the user thunks in a test store whose exchange is a table of answers by method name, and
 * checks what the user state then holds. Many tests first load everything with `load`, then
 * overwrite entries of the same table and load again. Others hold an answer back with `later`, to
 * choose the order in which answers and live changes arrive. The result of `initializeUserData`
 * tells which loads have failed.
 */
import { loadStatusSelector } from '../selectors/userSelectors';
import { type Answers, createTestStore } from '../testing/createTestStore';
import { account, blockRfq, blockTrade, order, position, summary } from '../testing/records';
import { initialState } from '../user/UserState';
import { userActions } from '../user/userSlice';
import { initializeUserData } from './initializeUserData';
import { userAsyncActions } from './userAsyncActions';

beforeEach(() => void jest.spyOn(console, 'error').mockImplementation(() => {}));

afterEach(() => jest.restoreAllMocks());

/**
 * Returns a function, so that the error is thrown when the request is made and not while the table
 * is built. The code matters: `initializeUserData` passes over 13021, but counts 10028 as a
 * failure.
 */
const refusal = (code: number, reason?: string) => () => {
  throw { code, message: 'refused', data: { reason } };
};

/**
 * An answer that the test gives when it wants. The promise runs its callback at once, so `answer`
 * is already the real `resolve` when the object is returned.
 */
const later = () => {
  let answer = (_: unknown) => {};
  const promise = new Promise((resolve) => {
    answer = resolve;
  });
  return { ask: () => promise, answer };
};

/**
 * Answers for a login of account 5, with special cases built in: order 1 comes twice and the later
 * amount, 7, wins; the stop order goes to the trigger orders; the position of size 0 is left out.
 * Pending block trades and quotes are refused, yet their thunks turn this into empty lists.
 */
const fullAnswers = (): Answers => ({
  'private/get_open_orders': [order('1'), order('2', { order_type: 'stop_limit' }), order('1', { amount: 7 })],
  'private/get_account_summaries': account(5),
  'private/get_positions': [position('BTC-PERPETUAL', 10), position('ETH-PERPETUAL', 0)],
  'private/get_email_language': 'ko',
  'private/account_settings': { email_margin_call: false, google_login: false },
  'private/get_access_log': {
    data: [
      { log: 'success', timestamp: 3, ip: '3', city: 'c', country: 'c' },
      { log: 'failure', timestamp: 2, ip: '2', city: 'b', country: 'b' },
      { log: 'success', timestamp: 1, ip: '1', city: 'a', country: 'a' },
    ],
  },
  'private/get_user_locks': [{ currency: 'BTC', locked: true }],
  'private/get_withdrawal_delay': { value: 2 },
  'private/get_pending_block_trades': refusal(13021, 'required scope block_trade:read'),
  'private/get_broker_trade_requests': { requests: [blockTrade(1)] },
  'private/list_security_keys': [
    { id: 1, name: 'old', type: 'tfa', timestamp: 1 },
    { id: 2, name: 'new', type: 'u2f', timestamp: 2 },
  ],
  'private/get_block_rfqs': { block_rfqs: [blockRfq(1)] },
  'private/get_block_rfq_quotes': refusal(13009),
  'private/get_block_rfq_user_info': { users: [{ user_id: 5, identity: 'me', is_maker: true }] },
  'private/get_subaccounts': [],
  'private/get_broker_profile': {},
  'private/get_broker_links': { links: [] },
  'private/get_brokers_history': { history: [{ name: 'Broker', state: 'created' }] },
  'private/get_broker_clients': [],
});

/**
 * Returns the very table that the store reads, so a test can change an answer between two loads.
 * `failed` belongs to the first load.
 */
const load = async (answers: Answers = {}) => {
  const table = { ...fullAnswers(), ...answers };
  const exchange = createTestStore(table);
  return { ...exchange, answers: table, failed: await exchange.store.dispatch(initializeUserData()) };
};

test('a login fills the store', async () => {
  const { store, failed, sent } = await load();
  expect(failed).toEqual([]);
  // Twenty loads make 19 requests: scope and enabled features come from the login's data without
  // one, and Block RFQs need two, as the quotes are asked for separately.
  expect(sent).toHaveLength(19);
  expect(store.getState().user).toMatchObject({
    username: 'user5',
    loginEnabled: true,
    openOrders: { 'BTC-PERPETUAL': { 1: { amount: 7 } } },
    triggerOrders: { 'BTC-PERPETUAL': { 2: {} } },
    positions: { 'BTC-PERPETUAL': { size: 10 } },
    accountSettings: { emailLanguage: 'ko', emailMarginCall: false, googleLogin: false },
    lastLoginInfo: { timestamp: 1, ip: '1' },
    userLocks: { BTC: { locked: true, message: '' } },
    securityKeys: [{ id: 2 }, { id: 1 }],
    blockRfq: { open: { block_rfqs: [{ block_rfq_id: 1 }] }, quotes: {} },
    brokerTradeRequests: [],
    isBlockRfqMaker: true,
    hasBrokerHistory: true,
    scope: { trade: { read: false, write: false } },
  });
  // `toMatchObject` ignores extra keys, so the absence of ETH-PERPETUAL needs its own check.
  expect(Object.keys(store.getState().user.positions)).toEqual(['BTC-PERPETUAL']);
});

test('a failed load is reported and keeps the old data; a missing scope is no failure', async () => {
  const { store, answers } = await load();
  const before = store.getState().user;
  Object.assign(answers, {
    'private/get_open_orders': refusal(10_028),
    'private/get_positions': refusal(13_021, 'required scope trade:read'),
    'private/account_settings': refusal(10_028),
    'private/get_subaccounts': {},
  });
  const failed = await store.dispatch(initializeUserData(false));
  // Positions are refused with 13021 and so aren't listed, although they didn't load. The names
  // are sorted because they come in the order in which the loads fail.
  expect(failed.sort()).toEqual(['fetchAccountSettings', 'fetchOrders', 'fetchSubaccounts']);
  const { openOrders, triggerOrders, positions, accountSettings, subaccounts } = store.getState().user;
  expect(subaccounts).toBe(before.subaccounts);
  expect(openOrders).toBe(before.openOrders);
  expect(triggerOrders).toBe(before.triggerOrders);
  expect(positions).toBe(before.positions);
  expect(accountSettings).toBe(before.accountSettings);
});

test.each([
  ['refused', refusal(10_028)],
  ['answered by something else than orders', [null]],
])('the load status tells "not loaded yet" from "none", and is reset for each account: %s', async (_name, answer) => {
  // `initializeUserData` reports a load if its thunk rejects, and also if the thunk succeeds but
  // the status in the store is `failed`. Both bad answers must give the same result.
  const { store, answers, failed } = await load({ 'private/get_open_orders': answer, 'private/get_positions': [] });
  expect(failed).toEqual(['fetchOrders']);
  const known = () =>
    (['fetchOrders', 'fetchPositions'] as const).map((name) => loadStatusSelector(store.getState(), name));
  expect(known()).toEqual(['failed', 'loaded']);
  Object.assign(answers, { 'private/get_open_orders': [], 'private/get_positions': refusal(10_028) });
  await store.dispatch(initializeUserData());
  // Positions are refused this time, but the list from the first load still holds, so their status
  // stays `loaded`.
  expect(known()).toEqual(['loaded', 'loaded']);

  store.dispatch(userActions.clearUserData());
  const positions = later();
  Object.assign(answers, { 'private/get_account_summaries': account(6), 'private/get_positions': positions.ask });
  const loading = store.dispatch(initializeUserData());
  // A timer runs after the promise callbacks that are already queued, so by now the other answers
  // have arrived and only the positions are open.
  await new Promise((resolve) => setTimeout(resolve));
  expect(known()).toEqual(['loaded', 'loading']);
  positions.answer([]);
  await loading;
});

test('another account never shows the data of the previous one', async () => {
  const { store, answers } = await load();
  store.dispatch(userActions.setShowWelcomeMessage(true));
  Object.assign(answers, {
    'private/get_account_summaries': account(6),
    'private/get_open_orders': [order('9')],
    'private/get_positions': refusal(10_028),
  });
  // The run starts with account 5 and ends with 6, so its own list of failures is discarded and
  // everything is loaded a second time. That run starts with 6, which ends the recursion, and its
  // failures are the result.
  expect(await store.dispatch(initializeUserData())).toEqual(['fetchPositions']);
  expect(store.getState().user).toMatchObject({
    id: 6,
    positions: {},
    isBlockRfqMaker: false,
    showWelcomeMessage: true,
  });
  expect(Object.keys(store.getState().user.openOrders['BTC-PERPETUAL'] ?? {})).toEqual(['9']);
});

test('live changes that arrive while orders and positions load are applied on top of the answer', async () => {
  const orders = later();
  const positions = later();
  const { store } = createTestStore({ 'private/get_open_orders': orders.ask, 'private/get_positions': positions.ask });
  store.dispatch(userActions.updateOrders([order('early')]));
  const loads = [store.dispatch(userAsyncActions.fetchOrders()), store.dispatch(userAsyncActions.fetchPositions())];
  // Both loads are under way here, so these changes are newer than the answers. On top of orders 1
  // and 3, the cancellation removes 1 and order 2 is added; size 0 removes the BTC position. The
  // order `early` came before the request, so the answer without it wins.
  store.dispatch(userActions.updateOrders([order('1', { order_state: 'cancelled' }), order('2')]));
  store.dispatch(userActions.updatePositions([position('BTC-PERPETUAL', 0)]));
  orders.answer([order('1'), order('3')]);
  positions.answer([position('BTC-PERPETUAL', 10), position('ETH-PERPETUAL', 1)]);
  await Promise.all(loads);
  const { user } = store.getState();
  expect(Object.keys(user.openOrders['BTC-PERPETUAL'] ?? {}).sort()).toEqual(['2', '3']);
  expect(Object.keys(user.positions)).toEqual(['ETH-PERPETUAL']);
  expect(user.changesMeanwhile).toEqual([]);
});

test('an answer that comes after a newer one is dropped', async () => {
  const answers = [later(), later()];
  // The first request gets the first promise, the second the next. `sent` may be declared below
  // because this function reads it only when a request is made.
  const { store } = createTestStore({ 'private/get_positions': () => answers[sent++]?.ask() });
  let sent = 0;
  const loads = answers.map(() => store.dispatch(userAsyncActions.fetchPositions()));
  // The second request is answered first, so size 2 is the newer state. The late first answer must
  // neither reset it to 1 nor bring in ETH-PERPETUAL.
  answers[1]?.answer([position('BTC-PERPETUAL', 2)]);
  await loads[1];
  answers[0]?.answer([position('BTC-PERPETUAL', 1), position('ETH-PERPETUAL', 1)]);
  await loads[0];
  expect(store.getState().user).toMatchObject({ positions: { 'BTC-PERPETUAL': { size: 2 } }, requests: {} });
  expect(Object.keys(store.getState().user.positions)).toHaveLength(1);
});

test('an answer that comes after the logout is dropped', async () => {
  const summaries = later();
  const { store } = createTestStore({ 'private/get_account_summaries': summaries.ask });
  const loading = store.dispatch(userAsyncActions.fetchAccountSummary());
  store.dispatch(userActions.clearUserData());
  summaries.answer(account(5));
  await loading;
  expect(store.getState().user).toEqual(initialState);
});

test('makers are recognised whether the account or the list of makers arrives first', async () => {
  const { store } = createTestStore(fullAnswers());
  // The list names user 5 as a maker, but without a summary the store doesn't know its own id yet.
  // The match has to be made again when the summary arrives.
  await store.dispatch(userAsyncActions.fetchBlockRfqUserInfo());
  expect(store.getState().user.isBlockRfqMaker).toBe(false);
  await store.dispatch(userAsyncActions.fetchAccountSummary());
  expect(store.getState().user.isBlockRfqMaker).toBe(true);
});

test('a subaccount has its own login only if the exchange says so; a broker code marks a retail broker', async () => {
  // `is_retail_broker` is false here, yet the broker code alone makes `isRetailBroker` true. BTC
  // and ETH both carry a review, and CROSS ends up with that of ETH, id 2.
  const { store } = await load({
    'private/get_account_summaries': account(5, {
      type: 'subaccount',
      is_retail_broker: false,
      retail_broker_uid: 'b',
      summaries: [
        summary('BTC', { account_balance_review: { id: 1 } }),
        summary('ETH', { account_balance_review: { id: 2 } }),
        summary('SOL'),
      ],
    }),
  });
  expect(store.getState().user).toMatchObject({
    loginEnabled: false,
    isRetailBroker: true,
    marginBuffer: { CROSS: { id: 2 } },
  });
});

test.each([
  ['cross_pm', true],
  ['cross_sm', false],
] as const)('the margin model %s: portfolio margining %s', async (margin_model, expected) => {
  const { store } = createTestStore({ 'private/change_margin_model': [] });
  const change = () => store.dispatch(userAsyncActions.changeMarginModel({ margin_model })).unwrap();
  await change();
  // The change alone doesn't set the flag. Only after a summary with cross collateral does the
  // same change reach BTC, CROSS and the flag.
  expect(store.getState().user.portfolioMarginingEnabled).toBe(false);
  store.dispatch(userActions.updatePortfolio(summary('BTC', { cross_collateral_enabled: true })));
  await change();
  const changed = { margin_model, portfolio_margining_enabled: expected };
  expect(store.getState().user).toMatchObject({
    portfolioMarginingEnabled: expected,
    portfolio: { BTC: changed, CROSS: changed },
  });
});

test("a caller gets the exchange's original error", async () => {
  const { store, answers } = await load({ 'private/change_subaccount_name': refusal(13_009, 'invalid_token') });
  const rename = () => store.dispatch(userAsyncActions.changeSubaccountName({ sid: 5, name: 'new' })).unwrap();
  // The comparison includes `data`, which Redux Toolkit's default serializer would drop;
  // `createClientThunk` passes the error on as it is.
  await expect(rename()).rejects.toEqual({ code: 13_009, message: 'refused', data: { reason: 'invalid_token' } });
  answers['private/change_subaccount_name'] = 'no';
  await expect(rename()).rejects.toThrow();
  expect(store.getState().user.username).toBe('user5');
  answers['private/change_subaccount_name'] = 'ok';
  await rename();
  expect(store.getState().user.username).toBe('new');
});

test('a lock loads its text from the exchange, an unlock needs no request', async () => {
  const { store, sent } = createTestStore({
    'private/get_user_locks': [{ currency: 'BTC', locked: true, message: 'Call us' }],
  });
  const notice = (currency: string, locked: boolean) =>
    store.dispatch(userAsyncActions.prepareUserLockedData({ currency, locked }));
  await notice('BTC', true);
  await notice('BTC', true);
  // The second notice finds BTC already locked in the store and returns before the request.
  expect(sent).toEqual(['private/get_user_locks']);
  expect(store.getState().user.userLocks.BTC).toMatchObject({ locked: true, message: 'Call us' });
  await notice('BTC', false);
  expect(store.getState().user.userLocks.BTC).toEqual({ locked: false, message: '', currency: 'BTC' });
  await notice('BTC', true);
  // Also for currencies that the app doesn't list
  await notice('ALL', false);
  expect(store.getState().user.userLocks.BTC).toMatchObject({ locked: false });
});
