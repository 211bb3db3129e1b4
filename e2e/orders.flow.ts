import type { Page } from '@playwright/test';
import type { OrderRecord } from '../src/api-client/types/orders.ts';
import type { App } from './App.ts';
import { CONNECTION_LOST, expect, test } from './flow.ts';

const CANCEL = 'private/cancel';
const NO_ANSWER = 'No answer came to your request. Check your orders and positions.';

const BUY = {
  account: 'trader',
  instrument_name: 'BTC-PERPETUAL',
  direction: 'buy',
  type: 'limit',
  amount: 100,
} as const;

const cardOf = (app: App, { order_id }: OrderRecord) => app.find(`order-card-${order_id}`);
const cancelled = (app: App) => app.sent(CANCEL).map(({ params }) => params);

async function openSheet(app: App, page: Page, order: OrderRecord) {
  await cardOf(app, order).click({ position: { x: 20, y: 12 } });
  await page.getByRole('dialog').getByRole('button', { name: 'Cancel Order' }).click();
  await expect(app.find('cancel-order')).toBeVisible();
}

test('an open sheet cancels its own order, whichever others arrive, change or fill meanwhile', async ({
  app,
  page,
  exchange,
}) => {
  await app.start({ as: 'trader' });
  await app.open('InstrumentScreen', { instrumentName: 'BTC-PERPETUAL' });
  await page.getByRole('radio', { name: /^Open Orders/ }).click();
  const [first, second] = [51_000, 50_000].map((price) => exchange.control.placeOrder({ ...BUY, price }));
  if (!first || !second) throw new Error('Nothing was placed');

  await openSheet(app, page, first);
  exchange.control.fillOrder({ order_id: first.order_id });
  await expect(app.find('cancel-order')).toHaveCount(0);

  await openSheet(app, page, second);
  exchange.control.burst({ account: 'trader', count: 1 });
  exchange.control.editOrder({ order_id: second.order_id, price: 49_000, amount: 100 });
  await expect(page.getByRole('dialog').getByText('$49,000.0')).toBeVisible();
  await app.find('cancel-order').dblclick();
  await expect(cardOf(app, second)).toHaveCount(0);
  await expect(app.find('cancel-order')).toHaveCount(0);
  expect(cancelled(app)).toEqual([{ order_id: second.order_id }]);
});

test('a cancel is sent after a break of two seconds, but never after ten seconds or a lock', async ({
  app,
  page,
  exchange,
  console,
}) => {
  console.allowed.push(CONNECTION_LOST, /no_answer/, /AbortError/);
  await page.clock.install();
  await app.start({ as: 'trader' });
  await app.setPin('1234');
  const [first, second] = [51_000, 50_000].map((price) => exchange.control.placeOrder({ ...BUY, price }));
  if (!first || !second) throw new Error('Nothing was placed');
  const button = app.find('cancel-order');
  const pin = app.find('pin-code');

  await app.open('OpenOrdersScreen');
  await openSheet(app, page, first);
  // The page's clock advances in steps, so that a busy machine has more time to connect
  await expect(async () => page.clock.pauseAt((await page.evaluate(() => Date.now())) + 500)).toPass();
  const passTimeUntil = (isReached: () => boolean) => {
    const look = async () => {
      await page.clock.runFor(10);
      return isReached();
    };
    return expect.poll(look, { intervals: [20] }).toBe(true);
  };
  let isDisconnected = false;
  void app.disconnect().then(() => {
    isDisconnected = true;
  });
  await passTimeUntil(() => isDisconnected);
  await button.press('Enter');
  await page.clock.runFor(2_000);
  await app.reconnect();
  await passTimeUntil(() => cancelled(app).length > 0);
  await page.clock.resume();
  await expect(cardOf(app, first)).toHaveCount(0);

  await openSheet(app, page, second);
  await app.disconnect();
  await button.press('Enter');
  await page.clock.runFor(10_000);
  await expect(page.getByText('Reconnecting')).toBeVisible();
  await app.reconnect();
  await pin.fill('1234');
  await expect(pin).toHaveCount(0);
  await expect(button).toBeEnabled();

  await app.goToBackground();
  await app.comeBack(5);
  await expect(pin).toBeVisible();
  await pin.fill('1234');
  await expect(pin).toHaveCount(0);
  expect(cancelled(app)).toEqual([{ order_id: first.order_id }]);

  exchange.control.addFault({ method: CANCEL, isLost: true });
  exchange.control.forgetRequests();
  await button.dblclick();
  await expect(cardOf(app, second)).toHaveCount(0);
  await page.clock.runFor(15_000);
  await expect(page.getByText(NO_ANSWER)).toBeVisible();
  expect(app.sent('private/get_open_orders')).not.toEqual([]);
  expect(cancelled(app)).toEqual([{ order_id: second.order_id }]);
});
