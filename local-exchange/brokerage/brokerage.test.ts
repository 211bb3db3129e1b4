/** @jest-environment node */
import { createTestClient } from '../../src/api-client/client/testing/createTestClient.ts';
import type { ZolvantClient } from '../../src/api-client/client/ZolvantClient.ts';
import type { BrokerTradeRecord } from '../../src/api-client/types/brokers.ts';
import { startTestExchange } from '../../src/testing/startTestExchange.ts';
import { until } from '../../src/testing/until.ts';
import type { RunningExchange } from '../server.ts';

const account = 'client';
let exchange: RunningExchange;
let client: ZolvantClient;
/**
 * Filled by the subscription in the order of arrival, so tests can wait for a certain number of
 * reports or look at the latest one.
 */
let reports: BrokerTradeRecord[];

// Every test gets a new exchange and a logged-in client, so trades, balances and settings don't
// carry over.
beforeEach(async () => {
  exchange = await startTestExchange();
  exchange.control.freeze();
  client = createTestClient(exchange);
  await client.connect();
  await client.loginByApiKey({ client_id: 'demo-client', client_secret: 'demo-client-secret' });
  reports = [];
  client.subscribe<BrokerTradeRecord>('block_trade_confirmations', ({ data }) => reports.push(data));
  // Without this wait, a test could propose a trade before the exchange has received the
  // subscription, and would miss its first report.
  await until(() => exchange.control.requests({ method: 'private/subscribe' }).length === 1);
});

/**
 * The client's own decision, the counterparty's and the state of the request, in this order. The
 * default is evaluated at each call and so takes the latest report.
 */
const statesOf = (trade = reports.at(-1)) => [
  trade?.state.value,
  trade?.counterparty_state?.value,
  trade?.request_state,
];

test('a trade is executed once both sides have approved it, and not again', async () => {
  const trade = exchange.control.proposeBrokerTrade({ account, role: 'taker' });
  expect(await client.getPendingBlockTrades()).toEqual([trade]);
  await client.approvePendingBlockTrade(trade);
  // The proposal sends the first report and the client's approval the second.
  await until(() => reports.length === 2);
  expect(statesOf()).toEqual(['approved', 'initial', 'pending']);

  exchange.control.answerBrokerTrade({ ...trade, decision: 'approved' });
  // The counterparty's approval sends the third report, still pending, and the execution sends the
  // fourth.
  await until(() => reports.length === 4);
  expect(statesOf()).toEqual(['approved', 'approved', 'executed']);
  const positions = await client.getPositionsByCurrency({ currency: 'any' });
  const sizes = trade.trades.map(({ instrument_name, direction, amount }) => ({
    instrument_name,
    // The taker trades the opposite direction
    size: direction === 'buy' ? -amount : amount,
  }));
  expect(positions).toEqual(expect.arrayContaining(sizes.map((size) => expect.objectContaining(size))));
  await expect(client.approvePendingBlockTrade(trade)).rejects.toMatchObject({ code: -32602 });
});

test('a trade is executed only if both sides can still pay for it', async () => {
  // This first trade only supplies the name of an instrument that exists.
  const [{ instrument_name } = { instrument_name: '' }] = exchange.control.proposeBrokerTrade({ account }).trades;
  // The leg is worth 25 × 0.1 = 2.5, which lies between the balances of 2 and 3 set below.
  const legs = [{ instrument_name, direction: 'buy' as const, amount: 25, price: 0.1 }];
  const trade = exchange.control.proposeBrokerTrade({ account, legs });
  const setBalance = (amount: number) => exchange.control.setBalance({ account, currency: 'BTC', amount });
  setBalance(2);
  await expect(client.approvePendingBlockTrade(trade)).rejects.toMatchObject({ code: 10009 });
  setBalance(3);
  await client.approvePendingBlockTrade(trade);
  // Lowers the balance after the approval has passed its own check, so that only the second check,
  // right before execution, can reject the trade.
  setBalance(2);
  exchange.control.answerBrokerTrade({ ...trade, decision: 'approved' });
  await until(() => reports.at(-1)?.request_state === 'rejected');
  // Funds of both sides are checked before either is booked, so a rejected trade leaves no
  // position behind.
  expect(await client.getPositionsByCurrency({ currency: 'any' })).toEqual([]);
});

test('a trade is decided in its own account, or in any of the user if confirmations are shared', async () => {
  // The trade belongs to another account of the same user. That is why the first attempt fails
  // with 13021, forbidden, and not with the 13020 that a trade of a different user gives.
  const trade = exchange.control.proposeBrokerTrade({ account: 'client_options' });
  await expect(client.rejectPendingBlockTrade(trade)).rejects.toMatchObject({ code: 13021 });
  await client.editLinkedBroker({ broker_code: trade.broker_code ?? '', confirmations_shared: true });
  await client.rejectPendingBlockTrade(trade);
  await until(() => statesOf()[2] === 'rejected');
  expect(await client.getPendingBlockTrades()).toEqual([]);
});

test('a trade expires after five minutes', async () => {
  // 290,000 ms of age and 10,000 ms on the clock make exactly the 300,000 ms of validity, and a
  // trade expires as soon as that limit is reached.
  exchange.control.proposeBrokerTrade({ account, ageMs: 290_000 });
  exchange.control.moveClock({ ms: 10_000 });
  await until(() => statesOf()[2] === 'expired');
});

// The trade with start_id is part of the page it begins, so whoever joins pages has to drop the
// repeated entry.
test('each page of executed trades begins with the last trade of the previous page', async () => {
  const first = await client.getBlockTrades({ broker_code: 'any', count: 20 });
  const next = await client.getBlockTrades({ broker_code: 'any', count: 20, start_id: first.at(-1)?.id });
  expect(next[0]).toEqual(first.at(-1));
  // Trades made without a broker are listed as well, and the second page holds no others.
  expect(next.some(({ broker_code }) => broker_code)).toBe(false);
});
