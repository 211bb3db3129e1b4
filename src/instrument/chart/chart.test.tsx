/*
 * Tests the chart's address and the traffic between the app and the chart page. The page is an
 * iframe here, so messages are imitated with events on the window, and a reload shows as a new
 * element under the same test id. Store actions stand for what the server reports, and app.sent
 * lists the methods that the app has called.
 */
import { act, render } from '@testing-library/react';
import { MMKVStorage } from '../../api-client/storage/MMKVStorage';
import {
  FUTURES_CHART_INTERVAL_KEY,
  FUTURES_CHART_SETTINGS_KEY,
  PIN_ENABLED_STORAGE_KEY,
} from '../../api-client/storage/storageKeys';
import type { OrderRecord } from '../../api-client/types/orders';
import { ZolvantTypes } from '../../model/instruments/ZolvantTypes';
import { useLocalAuthState } from '../../session/LocalAuthStateContext';
import { inventoryActions } from '../../store/inventory/inventorySlice';
import { order } from '../../store/testing/records';
import { userActions } from '../../store/user/userSlice';
import { createTestApp } from '../../testing/createTestApp';
import { until } from '../../testing/until';
import { chartAddress } from './chartAddress';
import { TradingChart } from './TradingChart';

test.each([
  ['BTC-PERPETUAL', false, 'symbol=BTC-PERPETUAL&currency=BTC&env=live&history=true'],
  [
    'ETH_USDC-26JUN26-3000-C',
    true,
    'symbol=ETH_USDC-26JUN26-3000-C&currency=USDC&env=test&history=true&optionMode=true',
  ],
  ['BTC-1&env=x#', false, 'symbol=BTC-1%26env%3Dx%23&currency=BTC&env=live&history=true'],
])('the address for %s', (name, isTestnet, query) => {
  // The last name contains & and #, which must arrive encoded within the symbol; otherwise they
  // would add a second env or cut the query short.
  const parts = ZolvantTypes.splitInstrument(name);
  expect(parts && chartAddress('https://chart.example/x', parts, isTestnet)).toBe(`https://chart.example/x?${query}`);
});

/**
 * The lock state lives in a context, so a button inside the tree is needed to change it from the
 * test.
 */
function LockedChart() {
  const { setIsAuthenticated } = useLocalAuthState();
  return (
    <>
      <button type="button" onClick={() => setIsAuthenticated(true)}>
        Unlock
      </button>
      <TradingChart instrumentName="BTC-PERPETUAL" />
    </>
  );
}

test('the page can save settings and cancel an order, but only while unlocked and from its own origin', async () => {
  // Must be set before the app is created and rendered, so that it starts out locked.
  MMKVStorage.setItem(PIN_ENABLED_STORAGE_KEY, 'true');
  const app = createTestApp({ 'private/cancel': order('7') });
  const { getByTestId, getByRole } = render(<LockedChart />, app);
  await app.logIn();
  const frame = () => getByTestId('chart-page') as HTMLIFrameElement;
  const origin = new URL(app.config.chartPage).origin;
  const stored = () => [FUTURES_CHART_SETTINGS_KEY, FUTURES_CHART_INTERVAL_KEY].map((key) => MMKVStorage.getItem(key));

  const settings = '{"charts":[{"type":"candles"}],"interval":"5"}';
  const cancel = '{"type":"cancel","order":{"order_id":"7"}}';
  const send = (from: { source: Window | null; origin: string }) =>
    act(async () => {
      // By turns: settings, which also hold an interval; an interval, as its charts are empty;
      // three texts that ask for nothing; and a valid cancel.
      const texts = [settings, '{"charts":[],"interval":"15"}', 'no JSON', 'null', '{"type":"cancel"}', cancel];
      for (const data of texts) window.dispatchEvent(new MessageEvent('message', { ...from, data }));
    });

  // Three rounds that must have no effect: the right window with an origin that merely begins like
  // the right one, the right origin with another window, and both right while the app is still
  // locked.
  await send({ source: frame().contentWindow, origin: `${origin}.evil.example` });
  await send({ source: window, origin });
  await send({ source: frame().contentWindow, origin });
  expect([stored(), app.sent]).toEqual([[null, null], expect.not.arrayContaining(['private/cancel'])]);

  act(() => getByRole('button').click());
  await send({ source: frame().contentWindow, origin });
  // The cancel request goes out asynchronously, so the test waits for it before it counts.
  await until(() => app.sent.includes('private/cancel'));
  // The settings are stored as the exact text received, with their interval of 5, while the
  // separate interval is 15 from the second message.
  expect(stored()).toEqual([settings, '15']);
  // The cancel message without an order id has sent nothing, so just one request remains.
  expect(app.sent.filter((method) => method === 'private/cancel')).toHaveLength(1);
});

test('when an order triggers, the page gets the new order, even with the same price and amount', async () => {
  const app = createTestApp();
  const { getByTestId } = render(<TradingChart instrumentName="BTC-PERPETUAL" />, app);
  await app.logIn();
  const report = (...orders: OrderRecord[]) =>
    act(async () => void app.store.dispatch(userActions.updateOrders(orders)));
  // Before it triggers, the stop order has an id of its own. Afterwards the order on the book is
  // number 7, so the id is what tells the two apart.
  const waiting = order('SLIS-1', { order_type: 'stop_limit', order_state: 'untriggered' });
  await report(waiting);
  const page = getByTestId('chart-page');
  await report({ ...waiting, order_state: 'triggered' }, order('7'));
  expect(getByTestId('chart-page')).not.toBe(page);
});

test('the page loads again when the connection is back, but not when it breaks', async () => {
  const app = createTestApp();
  const { getByTestId } = render(<TradingChart instrumentName="BTC-PERPETUAL" />, app);
  const setConnected = (isConnected: boolean) =>
    act(async () => void app.store.dispatch(inventoryActions.setConnectionState(isConnected)));
  // The element is taken after the first connection, so that only the later break and return are
  // measured.
  await setConnected(true);
  const page = getByTestId('chart-page');
  await setConnected(false);
  // A break leaves the element in place; only the change back to connected counts.
  expect(getByTestId('chart-page')).toBe(page);
  await setConnected(true);
  expect(getByTestId('chart-page')).not.toBe(page);
});
