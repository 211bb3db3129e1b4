import type { InstrumentRecord } from '../src/api-client/types/instruments.ts';
import type { OrderRecord, OrderSpecification } from '../src/api-client/types/orders.ts';
import type { App } from './App.ts';
import { callExchange } from './callExchange.ts';
import { CONNECTION_LOST, expect, test } from './flow.ts';

/** The app's navigator, which only builds for a local exchange expose to the page. */
declare const appNavigation: { goBack: () => void };

const EDIT = 'private/edit';
const PERPETUAL = 'BTC-PERPETUAL';
const NOT_OPEN = 'Order is not open.';
const NO_CONNECTION = 'There seems to be an issue with your internet connection.';
const NO_ANSWER = 'No answer came to your request. Check your orders and positions.';

const BUY = {
  account: 'trader',
  instrument_name: PERPETUAL,
  direction: 'buy',
  type: 'limit',
  amount: 100,
  price: 50_000,
} as const;

const open = (app: App, order: OrderRecord) => app.open(order.trigger ? 'EditTriggerOrder' : 'EditOrder', { order });
const fieldsOf = (app: App) => app.find(/^EditOrder\.(?!cancel|confirm)/);

test('each kind of order is edited by one request, with the values on screen', async ({ app, exchange }) => {
  const nameOfCall = async (currency: string) => {
    const options = await callExchange<InstrumentRecord[]>(exchange, 'get_instruments', { currency, kind: 'option' });
    const latest = Math.max(...options.map((option) => option.expiration_timestamp));
    const calls = options.filter((option) => option.expiration_timestamp === latest && option.option_type === 'call');
    return calls[Math.floor(calls.length / 2)]?.instrument_name ?? '';
  };
  await app.start({ as: 'trader' });
  exchange.control.freeze();
  const stop = { ...BUY, direction: 'sell', type: 'stop_limit', trigger: 'mark_price' } as const;

  // How the order differs from `BUY`, what is typed, and the values that are shown and sent
  const cases: [Partial<OrderSpecification>, typed: Record<string, string>, sent: Record<string, unknown>][] = [
    [{}, { price: '49000.5' }, { amount: 100, price: 49_000.5 }],
    [
      { display_amount: 20 },
      { amount: '200', display_amount: '30' },
      { amount: 200, price: 50_000, display_amount: 30 },
    ],
    // Finer than the field's step, which only applies to typed values
    [
      { instrument_name: await nameOfCall('BTC'), amount: 1, advanced: 'implv', price: 40.55 },
      { amount: '2' },
      { amount: 2, price: 40.55, advanced: 'implv' },
    ],
    [
      { instrument_name: await nameOfCall('USDC'), amount: undefined, contracts: 3, price: 5 },
      { contracts: '4' },
      { contracts: 4, price: 5 },
    ],
    [
      { ...stop, trigger_price: 51_000 },
      { trigger_price: '52000' },
      { amount: 100, price: 50_000, trigger_price: 52_000 },
    ],
    [
      { ...stop, type: 'trailing_stop', price: undefined, trigger_offset: 9_000 },
      { trigger_offset: '8000' },
      { amount: 100, trigger_offset: 8_000 },
    ],
  ];
  for (const [spec, typed, sent] of cases) {
    const order = exchange.control.placeOrder({ ...BUY, ...spec });
    exchange.control.forgetRequests();
    await open(app, order);
    for (const [name, text] of Object.entries(typed)) await app.find(`EditOrder.${name}`).fill(text);
    await app.find('EditOrder.confirm').dblclick();
    await expect(fieldsOf(app)).toHaveCount(0);
    expect(app.sent(EDIT).map(({ params }) => params)).toEqual([{ order_id: order.order_id, ...sent }]);
  }
});

test('the edit screen follows its order, keeps typed values, and closes when the order ends', async ({
  app,
  page,
  exchange,
  console,
}) => {
  console.allowed.push(/private\/edit/, CONNECTION_LOST);
  await app.start({ as: 'trader' });
  await app.setPin('1234');
  const order = exchange.control.placeOrder(BUY);
  const { order_id } = order;
  await open(app, order);
  const price = app.find('EditOrder.price');
  const amount = app.find('EditOrder.amount');
  await price.fill('49000');
  exchange.control.editOrder({ order_id, price: 48_000, amount: 300 });
  await expect(amount).toHaveValue('300');
  await expect(price).toHaveValue('49,000');

  exchange.control.addFault({ method: EDIT, error: { code: 10_009, message: 'not_enough_funds' } });
  await app.press('EditOrder.confirm');
  await expect.poll(() => app.sent(EDIT).length).toBe(1);
  await expect(app.find('EditOrder.confirm')).toBeEnabled();
  await expect(price).toHaveValue('49,000');

  await price.fill('');
  await expect(app.find('EditOrder.confirm')).toBeDisabled();
  await price.fill('49000');

  await app.disconnect();
  await app.press('EditOrder.confirm');
  await expect(page.getByText(NO_CONNECTION)).toBeVisible();
  await app.reconnect();
  await app.goToBackground();
  await app.comeBack(5);
  await app.find('pin-code').fill('1234');
  await expect(price).toHaveValue('49,000');

  exchange.control.burst({ account: 'trader', count: 1 });
  exchange.control.fillOrder({ order_id });
  await expect(page.getByText(NOT_OPEN)).toBeVisible();
  await expect(app.find('EditOrder.confirm')).toBeDisabled();
  expect(app.sent(EDIT)).toHaveLength(1);
});

test('while an edit has no answer, its screen ignores Back and then closes by itself, and the edit is not repeated', async ({
  app,
  page,
  exchange,
  console,
}) => {
  console.allowed.push(CONNECTION_LOST);
  await app.start({ as: 'trader' });
  const order = exchange.control.placeOrder(BUY);
  await open(app, order);
  await app.find('EditOrder.price').fill('49000');
  exchange.control.addFault({ method: EDIT, isHeld: true });
  // Runs in the page: on a busy machine, calls from outside could outlast the three seconds until the screen closes
  const isStillOpen = await page.evaluate(async () => {
    const button = (name: string) => document.querySelector<HTMLElement>(`[data-testid="EditOrder.${name}"]`);
    const frames = async () => {
      for (let frame = 0; frame < 5; frame++) await new Promise(requestAnimationFrame);
    };
    button('confirm')?.click();
    await frames();
    appNavigation.goBack();
    await frames();
    return button('cancel')?.getAttribute('aria-disabled') === 'true';
  });
  expect(isStillOpen).toBe(true);
  await expect(fieldsOf(app)).toHaveCount(0);

  // Until the answer has come, the same order can't be edited again
  await open(app, order);
  await expect(app.find('EditOrder.price')).toHaveValue('49,000');
  await expect(app.find('EditOrder.confirm')).toBeDisabled();
  exchange.control.clearFaults({ method: EDIT });
  await expect(app.find('EditOrder.confirm')).toBeEnabled();
  expect(app.sent(EDIT)).toHaveLength(1);

  exchange.control.addFault({ method: EDIT, isLost: true });
  await app.find('EditOrder.price').fill('48000');
  await app.press('EditOrder.confirm');
  await expect.poll(() => app.sent(EDIT).length).toBe(2);
  exchange.control.dropConnections();
  await expect(page.getByText(NO_ANSWER)).toBeVisible();
  await expect(fieldsOf(app)).toHaveCount(0);
  expect(app.sent(EDIT)).toHaveLength(2);
});
