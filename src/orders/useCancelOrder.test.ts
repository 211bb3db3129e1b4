/*
 * Runs `useCancelOrder` in a started app against a local test exchange, to check what is sent and
 * when the sheet closes. Each test starts logged in with one limit order placed, and `useSheet`
 * stands for the sheet: it finds that order in the store and counts the calls of `onEnd` in
 * `ends`. The exchange's record of requests shows what really reached it.
 */
import { act } from '@testing-library/react';
import type { RunningExchange } from '../../local-exchange/server';
import { MMKVStorage } from '../api-client/storage/MMKVStorage';
import { useAppSelector } from '../store/hooks';
import { openOrdersSelector } from '../store/selectors/orderSelectors';
import { type StartedApp, startApp } from '../testing/startApp';
import { startTestExchange } from '../testing/startTestExchange';
import { until } from '../testing/until';
import { useCancelOrder } from './useCancelOrder';

const CANCEL = 'private/cancel';

const PRICE = 1000;

let exchange: RunningExchange;
let app: StartedApp<ReturnType<typeof useSheet>>;
let ends: number;

function useSheet() {
  const orders = Object.values(useAppSelector(openOrdersSelector)['BTC-PERPETUAL'] ?? {});
  // Empty until the store has the order; the setup waits for it to be filled, so that no test
  // presses too early.
  const order_id = orders.find(({ price }) => price === PRICE)?.order_id ?? '';
  const [cancel, isBusy] = useCancelOrder(order_id, () => ends++);
  return { order_id, cancel, isBusy };
}

beforeEach(async () => {
  MMKVStorage.clearAll();
  for (const level of ['info', 'error'] as const) jest.spyOn(console, level).mockImplementation(() => {});
  exchange = await startTestExchange();
  ends = 0;
  app = startApp(exchange, useSheet);
  await until(() => app.status.initialized);
  await app.logIn();
  const order = {
    instrument_name: 'BTC-PERPETUAL',
    direction: 'buy',
    type: 'limit',
    price: PRICE,
    amount: 10,
  } as const;
  await act(() => app.client.makeOrder(order));
  await until(() => app.hook.order_id);
});

afterEach(() => jest.restoreAllMocks());

/**
 * The cancel isn't awaited, so a second press can come while the first is still busy.
 */
const press = () => act(async () => void app.hook.cancel());
const sent = () => exchange.control.requests({ method: CANCEL }).map(({ params }) => params);

test('a double press cancels once', async () => {
  const { order_id } = app.hook;
  await press();
  await press();
  await until(() => ends === 1 && !app.hook.isBusy);
  expect(sent()).toEqual([{ order_id }]);
  expect(app.events).toContain('order_canceled');
});

test('the sheet closes after a while when the answer is lost', async () => {
  // The request arrives, but its answer doesn't. The sheet must still close, without counting the
  // order as cancelled.
  exchange.control.addFault({ method: CANCEL, isLost: true });
  await press();
  await until(() => ends === 1 && !app.hook.isBusy);
  expect(app.events).not.toContain('order_canceled');
});

test('without a connection, the cancel is never sent, and the button can be pressed again', async () => {
  const { order_id } = app.hook;
  // Refusing comes first, as the client could otherwise reconnect right after the drop.
  exchange.control.refuseConnections();
  exchange.control.dropConnections();
  await until(() => !app.client.mainConnection.isOpen);
  await press();
  await until(() => !app.hook.isBusy);
  expect(ends).toBe(0);
  exchange.control.clearFaults();
  // Waits for the login as well as the connection. Nothing may have been sent by then, which shows
  // that the failed press wasn't kept for later.
  await until(() => app.client.mainConnection.isOpen && app.client.mainConnection.authData);
  expect(sent()).toEqual([]);
  await press();
  await until(() => ends === 1);
  expect(sent()).toEqual([{ order_id }]);
});
