/** @jest-environment node */
import { createTestClient } from '../../src/api-client/client/testing/createTestClient.ts';
import type { ZolvantClient } from '../../src/api-client/client/ZolvantClient.ts';
import type { BlockRfqOrder, BlockRfqRecord, BlockRfqRequest } from '../../src/api-client/types/blockRfq.ts';
import type { InstrumentRecord } from '../../src/api-client/types/instruments.ts';
import { startTestExchange } from '../../src/testing/startTestExchange.ts';
import { until } from '../../src/testing/until.ts';
import { DEMO_LOGINS } from '../accounts/demoLogins.ts';
import type { RunningExchange } from '../server.ts';
import { MAKERS } from './makers.ts';

/**
 * Set anew before each test. The helpers below read them when called, so they work only inside
 * tests and hooks, not in the tables of `test.each`.
 */
let exchange: RunningExchange;
let client: ZolvantClient;
let calls: InstrumentRecord[];

/**
 * Replaces the shared client with a new connection. A test that needs two users at once must keep
 * the old client in a variable of its own.
 */
async function logIn(username: string) {
  const { email, password } = DEMO_LOGINS.find((login) => login.username === username) ?? { email: '', password: '' };
  client = createTestClient(exchange);
  await client.connect();
  const hello = await client.loginHello({ email, lang: 'en' });
  await client.loginAuthenticate({ ...hello, password, scope: 'expires:8035200' });
}

beforeEach(async () => {
  exchange = await startTestExchange();
  exchange.control.freeze();
  await logIn('trader');
  const options = await client.getInstruments({ currency: 'BTC', kind: 'option' });
  calls = options.filter(
    ({ settlement_period, option_type, quote_currency }) =>
      settlement_period === 'month' && option_type === 'call' && quote_currency === 'BTC',
  );
});

/**
 * The index picks from `calls`, so different indexes give different instruments, and thereby
 * structures that don't count as duplicates of each other.
 */
const leg = (index: number, amount: number, direction: 'buy' | 'sell' = 'buy') => ({
  instrument_name: calls[index]?.instrument_name ?? '',
  amount,
  direction,
});

/**
 * The price is a share of the perpetual's current mark price: 1 is at the mark, and 1.02 is two
 * percent above it, which the exchange refuses.
 */
const hedgeAt = (share: number, amount = 100_000) => {
  const { mark_price } = exchange.control.readInstrument({ name: 'BTC-PERPETUAL' }).ticker;
  const price = Math.round(mark_price * share);
  return { instrument_name: 'BTC-PERPETUAL', direction: 'sell' as const, amount, price };
};

test('a taker is notified of the quotes for an RFQ, until it expires', async () => {
  const reports: BlockRfqRecord[] = [];
  client.subscribe<BlockRfqRecord>('block_rfq.taker.any', ({ data }) => reports.push(data));
  // The subscription has to reach the exchange before the RFQ is created, or its first reports
  // could be missed.
  await until(() => exchange.control.requests({ method: 'private/subscribe' }).length === 1);
  const makers = MAKERS.slice(0, 5);
  await client.createBlockRfq({ legs: [leg(0, 20), leg(1, 40, 'sell')], hedge: hedgeAt(1), makers });

  await until(() => reports.some(({ bids }) => bids?.length));
  // The prices depend on the market, so they are taken out and only compared with each other. The
  // amounts 20 and 40 become an amount of 20 with the ratios 1 and 2.
  const { mark_price = 0, bids = [], asks = [], ...rfq } = reports.at(-1) as BlockRfqRecord;
  expect(rfq).toMatchObject({ state: 'open', role: 'taker', amount: 20, legs: [{ ratio: 1 }, { ratio: 2 }], makers });
  expect(bids[0]?.price).toBeLessThan(mark_price);
  expect(asks[0]?.price).toBeGreaterThan(mark_price);
  expect((await client.getBlockRfqs({ state: 'open' })).block_rfqs).toMatchObject([{ block_rfq_id: rfq.block_rfq_id }]);

  // This is the whole lifetime of an RFQ, which expires as soon as the clock reaches its
  // expiration, not only after it.
  exchange.control.moveClock({ ms: 5 * 60 * 1000 });
  await until(() => reports.at(-1)?.state === 'expired');
  expect((await client.getBlockRfqs({ state: 'open' })).block_rfqs).toEqual([]);
});

test('an RFQ that breaks a rule is refused', async () => {
  // Resolves to undefined if the RFQ is accepted, otherwise to the reason, or to code and message
  // for errors that carry no reason.
  const refusalOf = (request: Partial<BlockRfqRequest>) =>
    client.createBlockRfq({ legs: [leg(0, 20)], ...request }).then(
      () => undefined,
      ({ code, message, data }) => data?.reason ?? `${code} ${message}`,
    );
  const [account] = await client.getSubaccounts({ with_portfolio: false });
  const share = (amount: number, user_id = account?.id) => ({ trade_allocations: [{ user_id, amount }] });
  const cases: [Partial<BlockRfqRequest>, string][] = [
    [{ legs: [leg(0, 20, 'sell')] }, 'at least one long leg required'],
    [{ legs: [leg(0, 0.1)] }, 'insufficient amount'],
    [{ hedge: hedgeAt(1.02) }, 'price out of range'],
    [{ makers: MAKERS.slice(0, 4) }, 'at least 5 makers required'],
    [share(10), 'must add up to the amount'],
    [share(20, 1), 'unknown account'],
  ];
  // Refused requests leave no open RFQ behind, so these don't count towards the duplicates and the
  // limit tested below.
  for (const [request, reason] of cases) expect(await refusalOf(request)).toBe(reason);

  // Small legs are accepted with a hedge above the block minimum
  expect(await refusalOf({ legs: [leg(0, 0.1)], hedge: hedgeAt(1) })).toBeUndefined();
  // Duplicates are compared by instrument, direction and ratio, so 20 matches the 0.1 accepted
  // before. The allocation is checked earlier, so this answer also shows that the full share of 20
  // passed.
  expect(await refusalOf({ ...share(20) })).toBe('duplicate of existing block RFQ');
  // Together with the small RFQ above, these four make five open ones, the most that an account
  // may have.
  for (const index of [1, 2, 3, 4]) expect(await refusalOf({ legs: [leg(index, 20)] })).toBeUndefined();
  expect(await refusalOf({ legs: [leg(5, 20)] })).toBe('13908 too_many_open_block_rfqs');
});

test('a broker shares an RFQ with its connected clients, and a newcomer has no identity to disclose', async () => {
  await logIn('broker');
  // The second client is skipped. Each share is the full 20 of the RFQ below, so only the client's
  // connection can decide whether it is accepted.
  const [connected, , pending] = (await client.getBrokerClients()).map(({ client_id, links: [link] }) => ({
    client_info: { client_id, client_link_id: link?.client_link_id ?? 0, name: link?.name ?? '' },
    amount: 20,
  }));
  const createFor = (share = connected) =>
    client.createBlockRfq({ legs: [leg(0, 20)], trade_allocations: share && [share] });
  await expect(createFor(pending)).rejects.toMatchObject({ data: { reason: 'unknown account' } });
  await createFor();

  await logIn('newcomer');
  const { parent, users } = await client.getBlockRfqUserInfo();
  expect([parent, users[0]?.identity]).toEqual([undefined, '']);
  await expect(client.createBlockRfq({ legs: [leg(0, 20)], disclosed: true })).rejects.toMatchObject({
    data: { reason: 'no identity' },
  });
});

describe('an RFQ with quotes', () => {
  // The record as it was created. The desk replaces its record on each change instead of altering
  // it, so tests must fetch the current one with `record`.
  let rfq: BlockRfqRecord;
  const record = async () =>
    (await client.getBlockRfqs({ block_rfq_id: rfq.block_rfq_id })).block_rfqs[0] as BlockRfqRecord;
  // Repeats the terms of the RFQ, as an order must match them, and lets a test override single
  // ones. By default it fills at once or fails.
  const accept = (order: Partial<BlockRfqOrder>) => {
    const { block_rfq_id, amount, legs, hedge } = rfq;
    const time_in_force = 'fill_or_kill' as const;
    return client.makeBlockRfqOrder({
      block_rfq_id,
      amount,
      legs,
      hedge,
      direction: 'buy',
      price: 0,
      time_in_force,
      ...order,
    });
  };
  // Instruments without a position are missing here, so readers have to take them as 0.
  const sizes = async () =>
    Object.fromEntries(
      (await client.getPositionsByCurrency({ currency: 'BTC' })).map(({ instrument_name, size }) => [
        instrument_name,
        size,
      ]),
    );

  beforeEach(() => {
    rfq = exchange.control.createBlockRfq({
      account: 'trader',
      legs: [leg(0, 20), leg(1, 40, 'sell')],
      hedge: hedgeAt(1),
    });
    const { block_rfq_id } = rfq;
    // The first quote on each side is the best. Prices are for one of the first leg less two of
    // the second, so they can be negative.
    exchange.control.setBlockRfqQuotes({ block_rfq_id, bids: [-0.01, -0.02], asks: [0, 0.001] });
  });

  // Each limit equals the worse of the two quotes, so the expected prices show that a trade takes
  // the best quote and not the limit.
  test.each([
    ['buy', 0.001, 0, 1],
    ['sell', -0.02, -0.01, -1],
  ] as const)('a %s with the limit %d fills at %d, and moves the positions', async (direction, price, paid, sign) => {
    const before = await sizes();
    await accept({ direction, price });
    const { state, legs, trades } = await record();
    // The taker didn't disclose their identity, so the trade comes without its maker.
    expect([state, trades]).toEqual(['filled', [{ price: paid, amount: 20, direction }]]);
    const [first, second] = legs.map((one) => one.price ?? Number.NaN) as [number, number];
    // The legs trade at their mark prices except for the first, which absorbs the difference, so
    // that with the ratios 1 and 2 they add up to the price paid.
    expect(first - 2 * second).toBeCloseTo(paid, 10);
    const after = await sizes();
    const moved = [leg(0, 0), leg(1, 0), { instrument_name: 'BTC-PERPETUAL' }].map(
      ({ instrument_name: name }) => (after[name] ?? 0) - (before[name] ?? 0),
    );
    // A sell reverses every leg and the hedge: the 20 bought, 40 sold and 100,000 sold become 20
    // sold, 40 bought and 100,000 bought.
    expect(moved).toEqual([sign * 20, sign * -40, sign * -100_000]);
    await expect(accept({ direction, price })).rejects.toMatchObject({ data: { reason: 'no longer open' } });
  });

  test('an order that no quote matches is refused, or waits for one until it is cancelled', async () => {
    const waiting = { direction: 'buy', price: -0.001, time_in_force: 'good_til_cancelled' } as const;
    await expect(accept({ price: -0.001 })).rejects.toMatchObject({ data: { reason: 'no quote at this price' } });
    // The price would be met by the best ask of 0, so only the amount, 10 instead of 20, can be
    // the cause.
    await expect(accept({ amount: 10, price: 1 })).rejects.toMatchObject({ data: { param: 'amount' } });
    await accept(waiting);
    expect(await record()).toMatchObject({ state: 'open', trade_trigger: { price: -0.001, state: 'untriggered' } });
    await client.cancelBlockRfqTriggerOrder({ block_rfq_id: rfq.block_rfq_id });
    // This ask is below the limit of -0.001 and would fill a waiting order, so an open RFQ proves
    // that the cancelled one is ignored.
    exchange.control.setBlockRfqQuotes({ block_rfq_id: rfq.block_rfq_id, asks: [-0.002] });
    expect((await record()).state).toBe('open');
    // Moves the ask above the limit again. Otherwise the next order would fill immediately instead
    // of waiting.
    exchange.control.setBlockRfqQuotes({ block_rfq_id: rfq.block_rfq_id, asks: [0] });
    await accept(waiting);
    // The waiting order fills at the new quote of -0.002, which is better than its limit of
    // -0.001.
    exchange.control.setBlockRfqQuotes({ block_rfq_id: rfq.block_rfq_id, asks: [-0.002] });
    expect(await record()).toMatchObject({ state: 'filled', trades: [{ price: -0.002 }] });
  });
});

test('a trade needs the money for it, which sold options bring in, too', async () => {
  const account = 'newcomer';
  const { mark_price } = exchange.control.readInstrument({ name: 'BTC-PERPETUAL' }).ticker;
  const spread = [leg(0, 20), leg(1, 20, 'sell')];
  const future = [{ instrument_name: 'BTC-PERPETUAL', amount: 200_000, direction: 'buy' as const }];
  // Balance, legs, direction and price. The single option costs 20 × 0.05 = 1 BTC, more than 0.9.
  // The spread costs 20 × 0.01 = 0.2 BTC net, which lies between its two balances.
  const cases = [
    [0.9, [leg(0, 20)], 'buy', 0.05],
    [0.9, [leg(0, 20)], 'sell', 0.05],
    [0, future, 'buy', mark_price],
    [0.1, spread, 'buy', 0.01],
    [0.3, spread, 'buy', 0.01],
  ] as const;
  const outcomes = cases.map(([amount, legs, direction, price]) => {
    exchange.control.setBalance({ account, currency: 'BTC', amount });
    const { block_rfq_id } = exchange.control.createBlockRfq({ account, legs: [...legs] });
    try {
      return exchange.control.fillBlockRfq({ block_rfq_id, direction, price }).state;
    } catch (error) {
      // A refused trade leaves its RFQ open, and some cases share their legs, so the next one
      // would be refused as a duplicate.
      exchange.control.cancelBlockRfq({ block_rfq_id });
      return (error as Error).message;
    }
  });
  expect(outcomes).toEqual([...Array(4).fill('not_enough_funds'), 'filled']);
});

test('a client of a broker pays for their own share of a trade', async () => {
  const [broker, client_info] = ['broker', { client_id: 1, client_link_id: 1, name: 'Main' }];
  await logIn(broker);
  const [own] = await client.getSubaccounts({ with_portfolio: false });
  // The shares of 5 and 15 add up to the 20 of the leg, as they must.
  const { block_rfq_id } = exchange.control.createBlockRfq({
    account: broker,
    legs: [leg(0, 20)],
    trade_allocations: [
      { user_id: own?.id, amount: 5 },
      { client_info, amount: 15 },
    ],
  });
  // The client's share costs 15 × 0.05 = 0.75 BTC, so 0.7 is too little and 0.8 is enough.
  exchange.control.setBalance({ account: 'srp_user', currency: 'BTC', amount: 0.7 });
  // The funds of all accounts are checked before anything is booked, so this failure leaves the
  // broker without a position and the same RFQ can be filled afterwards.
  expect(() => exchange.control.fillBlockRfq({ block_rfq_id, price: 0.05 })).toThrow('not_enough_funds');
  exchange.control.setBalance({ account: 'srp_user', currency: 'BTC', amount: 0.8 });
  exchange.control.fillBlockRfq({ block_rfq_id, price: 0.05 });
  expect(await client.getPositionsByCurrency({ currency: 'BTC' })).toMatchObject([{ size: 5 }]);
  await logIn('srp_user');
  expect(await client.getPositionsByCurrency({ currency: 'BTC' })).toMatchObject([{ size: 15 }]);
});

test('takers get their past RFQs in pages, and makers see only their own trades in them', async () => {
  // Past RFQs are shown to an account as a maker only if its identity is one of the makers' names.
  exchange.control.makeBlockRfqMaker({ account: 'trader', name: 'AMBER' });
  exchange.control.addBlockRfqHistory({ account: 'broker', count: 15 });
  await logIn('broker');
  const taker = client;
  const first = await taker.getBlockRfqs({ state: 'closed', count: 10 });
  // A new RFQ arrives between the two pages. It must neither shift the second page, which would
  // repeat an RFQ of the first, nor appear in it.
  exchange.control.addBlockRfqHistory({ account: 'broker', count: 1 });
  const second = await taker.getBlockRfqs({ state: 'closed', count: 10, continuation: first.continuation ?? '' });
  const ids = [...first.block_rfqs, ...second.block_rfqs].map(({ block_rfq_id }) => block_rfq_id);
  expect([new Set(ids).size, second.continuation]).toEqual([15, null]);

  await logIn('trader');
  const traded = await client.getBlockRfqs({ state: 'traded', role: 'maker', currency: 'ETH' });
  for (const { trades, legs } of traded.block_rfqs) {
    // An RFQ may have trades with two makers, but only the reader's own trade carries a name.
    expect(trades?.filter(({ maker }) => maker)).toMatchObject([{ maker: 'AMBER' }]);
    expect(legs[0]?.instrument_name).toMatch(/^ETH-/);
  }
  expect(traded.block_rfqs.length).toBeGreaterThan(0);
  // This client never logs in, so it gets the public version, in which no trade names its maker.
  const visitor = createTestClient(exchange);
  await visitor.connect();
  const { block_rfqs } = await visitor.getBlockRfqTrades({ count: 100 });
  expect(block_rfqs.length).toBeGreaterThan(10);
  expect(JSON.stringify(block_rfqs)).not.toContain('AMBER');

  const reports: BlockRfqRecord[] = [];
  client.subscribe<BlockRfqRecord>('block_rfq.maker.btc', ({ data }) => reports.push(data));
  await until(() => exchange.control.requests({ method: 'private/subscribe' }).length === 1);
  await taker.createBlockRfq({ legs: [leg(0, 20)] });
  exchange.control.moveClock({ ms: 5 * 60 * 1000 });
  // While the RFQ is open only the taker is notified, so the maker's single report is the one sent
  // when it closes.
  await until(() => reports.length === 1);
  expect(reports).toMatchObject([{ state: 'expired', role: 'maker' }]);
});
