import type { RunningExchange } from '../../local-exchange/server';
import { MMKVStorage } from '../api-client/storage/MMKVStorage';
import { type StartedApp, startApp } from '../testing/startApp';
import { startTestExchange } from '../testing/startTestExchange';
import { until } from '../testing/until';

const account = 'trader@zolvant.example';

let exchange: RunningExchange;
let app: StartedApp;

beforeEach(async () => {
  MMKVStorage.clearAll();
  jest.spyOn(console, 'info').mockImplementation(() => {});
  exchange = await startTestExchange();
  // With frozen prices, no order is filled by itself
  exchange.control.freeze({});
});

afterEach(() => jest.restoreAllMocks());

async function start(): Promise<StartedApp> {
  app = startApp(exchange);
  await until(() => app.status.initialized);
  return app;
}

const user = () => app.store.getState().user;
const heldOrders = () => Object.values(user().openOrders).flatMap((orders) => Object.keys(orders));

test('a login fills the store, which keeps up with a burst of 200 orders, their fill and their cancels', async () => {
  await start();
  await app.logIn();
  expect(user()).toMatchObject({ username: 'trader', scope: { trade: { read: true } } });
  expect(user().portfolio?.BTC?.equity).toBeGreaterThan(0);
  const before = heldOrders().length;

  const placed = exchange.control.burst({ account, count: 200 });
  await until(() => heldOrders().length === before + 200);
  const [filled = '', ...others] = placed;
  const size = user().positions['BTC-PERPETUAL']?.size ?? 0;
  exchange.control.fillOrder({ order_id: filled });
  for (const order_id of others) exchange.control.cancelOrder({ order_id });
  await until(() => heldOrders().length === before);
  expect(user().positions['BTC-PERPETUAL']?.size).not.toBe(size);
});

test('after a break during which orders changed, the store holds the same as after a fresh start', async () => {
  await start();
  await app.logIn();
  const [first = '', second = ''] = exchange.control.burst({ account, count: 3 });
  await until(() => !!user().openOrders['BTC-PERPETUAL']?.[second]);

  exchange.control.refuseConnections({});
  // This notification is still in its batch when the connection breaks
  exchange.control.cancelOrder({ order_id: first });
  exchange.control.dropConnections();
  await until(() => !app.status.connected);
  exchange.control.fillOrder({ order_id: second });
  const later = exchange.control.burst({ account, count: 2 });
  exchange.control.refuseConnections({ isRefusing: false });
  await until(() => later.every((id) => heldOrders().includes(id)));
  await until(() => !app.status.isLoggingIn);

  const shown = () => ({ orders: user().openOrders, triggers: user().triggerOrders, positions: user().positions });
  const afterBreak = shown();
  expect(heldOrders()).not.toContain(first);
  app.stop();
  await start();
  await until(() => app.status.isLoaded);
  expect(afterBreak).toEqual(shown());
});

test('orders and positions stay current while only the public connection is down', async () => {
  await start();
  await app.logIn();
  exchange.control.refuseConnections({});
  exchange.control.dropConnections({ connection: 'public' });
  await until(() => !app.status.connected);
  const [placed = ''] = exchange.control.burst({ account, count: 1 });
  await until(() => heldOrders().includes(placed));
  const size = user().positions['BTC-PERPETUAL']?.size;
  exchange.control.fillOrder({ order_id: placed });
  await until(() => user().positions['BTC-PERPETUAL']?.size !== size);
  expect(app.status.connected).toBe(false);
});

test('a margin model changed on another device changes here too', async () => {
  await start();
  await app.logIn();
  for (const [margin_model, isPortfolioMargining] of [
    ['cross_pm', true],
    ['segregated_sm', false],
  ] as const) {
    exchange.control.setMarginModel({ account, margin_model });
    await until(() => user().portfolioMarginingEnabled === isPortfolioMargining);
  }
});

test('after a break, orders can be edited as soon as they have arrived', async () => {
  await start();
  await app.logIn();
  await until(() => user().areOrdersCurrent);
  app.client.mainConnection.timings.requestTimeoutMs = 60_000;
  exchange.control.addFault({ method: 'private/get_email_language', isHeld: true });
  exchange.control.dropConnections();
  await until(() => !user().areOrdersCurrent);
  await until(() => user().areOrdersCurrent);
});
