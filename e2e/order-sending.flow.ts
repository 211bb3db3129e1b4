import type { App } from './App.ts';
import { CONNECTION_LOST, expect, test } from './flow.ts';

const PERPETUAL = 'BTC-PERPETUAL';
const NO_CONNECTION = 'There seems to be an issue with your internet connection.';
const NO_ANSWER = 'No answer came to your request. Check your orders and positions.';
const BUY = { method: 'private/buy' };

/** Opens the confirmation of a buy far below the market. */
const startBuy = async (app: App) => {
  await app.open('InstrumentScreen', { instrumentName: PERPETUAL });
  await app.find('orderForm.limitPrice').fill('50000');
  await app.press('orderForm.buy');
  await expect(app.find('ProcessOrder.create')).toBeVisible();
};

test('an order is sent once, as its sheet shows it, even if the market moves and each button is pressed twice', async ({
  app,
  page,
  exchange,
}) => {
  await app.start({ as: 'trader' });
  await app.open('InstrumentScreen', { instrumentName: PERPETUAL });
  await app.find('orderForm.amount').fill('70');
  await app.find('orderForm.limitPrice').fill('150000');
  await app.find('orderForm.buy').dblclick();
  exchange.control.setPrice({ name: 'btc_usd', price: 90_000 });
  await expect(page.getByText('150,000.0 USD')).toBeVisible();

  await app.find('ProcessOrder.create').dblclick();
  await expect(page.getByText('Are you sure?')).toBeVisible();
  expect(app.sent('private/buy')).toEqual([]);
  await app.find('ProcessOrder.create').dblclick();
  await expect(app.find('ProcessOrder.create')).toHaveCount(0);
  expect(app.sent('private/buy').map(({ params }) => params)).toMatchObject([{ amount: 70, price: 150_000 }]);
});

test('the second tap of a double tap on an order type does not reach the button below its sheet', async ({
  app,
  page,
}) => {
  await app.start({ as: 'trader' });
  await app.open('InstrumentScreen', { instrumentName: PERPETUAL });
  await page.getByText('Limit', { exact: true }).first().click();
  const option = page.getByRole('dialog').getByText('Limit', { exact: true });
  // Runs in the page, as a busy machine would stretch the pause
  const isReached = await option.evaluate(async (element: HTMLElement) => {
    element.click();
    await new Promise((resolve) => setTimeout(resolve, 380));
    const button = document.querySelector('[data-testid="orderForm.buy"]');
    if (!button) throw new Error('There is no button to reach');
    const { x, y, width, height } = button.getBoundingClientRect();
    return button.contains(document.elementFromPoint(x + width / 2, y + height / 2));
  });
  expect(isReached).toBe(false);
  await app.press('orderForm.buy');
  await expect(app.find('ProcessOrder.create')).toBeVisible();
});

test('while an order is pending, its sheet ignores presses and closes by itself; another buy has to wait, a sell does not', async ({
  app,
  page,
  exchange,
}) => {
  await app.start({ as: 'trader' });
  await startBuy(app);
  exchange.control.addFault({ ...BUY, isHeld: true });
  // Runs in the page: on a busy machine, calls from outside could outlast the three seconds until the sheet closes
  const isStillOpen = await page.evaluate(async () => {
    const button = (name: string) => document.querySelector<HTMLElement>(`[data-testid="ProcessOrder.${name}"]`);
    const frames = async () => {
      for (let frame = 0; frame < 5; frame++) await new Promise(requestAnimationFrame);
    };
    button('create')?.click();
    await frames();
    button('cancel')?.click();
    document.body.dispatchEvent(new KeyboardEvent('keydown', { key: 'Escape', bubbles: true }));
    const isBack = new Promise((resolve) => addEventListener('popstate', resolve, { once: true }));
    history.back();
    await isBack;
    await frames();
    return button('cancel')?.getAttribute('aria-disabled') === 'true';
  });
  expect(isStillOpen).toBe(true);
  await expect(app.find('ProcessOrder.create')).toHaveCount(0);
  await expect(app.find('orderForm.buy')).toBeDisabled();

  await page.getByRole('radio', { name: 'Sell' }).click();
  await app.find('orderForm.limitPrice').fill('150000');
  await app.press('orderForm.sell');
  await app.press('ProcessOrder.create');
  await expect.poll(() => app.sent('private/sell').length).toBe(1);
  await page.getByRole('radio', { name: 'Buy' }).click();
  await expect(app.find('orderForm.buy')).toBeDisabled();
  exchange.control.clearFaults(BUY);
  await expect(app.find('orderForm.buy')).toBeEnabled();
  expect(app.sent('private/buy')).toHaveLength(1);
});

test('an unconfirmed order is discarded when its instrument changes or the app locks', async ({ app }) => {
  await app.start({ as: 'trader' });
  await app.setPin('1234');
  await startBuy(app);
  await app.open('InstrumentScreen', { instrumentName: 'ETH-PERPETUAL' });
  await expect(app.find('ProcessOrder.create')).toHaveCount(0);

  await startBuy(app);
  await app.goToBackground();
  await app.comeBack(5);
  await app.find('pin-code').fill('1234');
  await expect(app.find('pin-code')).toHaveCount(0);
  await expect(app.find('orderForm.buy').last()).toBeEnabled();
  await expect(app.find('ProcessOrder.create')).toHaveCount(0);
  expect(app.sent('private/buy')).toEqual([]);
});

test('an order does not wait for the estimate of its margins', async ({ app, page, exchange }) => {
  exchange.control.setMarginModel({ account: 'trader', margin_model: 'segregated_pm' });
  exchange.control.addFault({ method: 'private/simulate_portfolio', isIgnored: true });
  await app.start({ as: 'trader' });
  await startBuy(app);
  await app.press('ProcessOrder.create');
  await expect(page.getByText('Estimated Initial Margin: -%')).toBeVisible();
  await app.press('ProcessOrder.create');
  await expect.poll(() => app.sent('private/buy').length).toBe(1);
});

test('without a connection an order fails at once, and is not sent later', async ({ app, page, console }) => {
  console.allowed.push(CONNECTION_LOST);
  await app.start({ as: 'trader' });
  await startBuy(app);
  await app.disconnect();
  await app.press('ProcessOrder.create');
  await expect(page.getByText(NO_CONNECTION)).toHaveCount(1);
  await app.reconnect();
  await expect(app.find('orderForm.buy')).toBeEnabled();
  expect(app.sent('private/buy')).toEqual([]);
});

test('an order without an answer is looked up when the connection returns after ten seconds', async ({
  app,
  page,
  exchange,
  console,
}) => {
  console.allowed.push(CONNECTION_LOST);
  await app.start({ as: 'trader' });
  await startBuy(app);
  exchange.control.addFault({ ...BUY, isLost: true });
  await app.press('ProcessOrder.create');
  await expect.poll(() => app.sent('private/buy').length).toBe(1);
  await app.disconnect();
  const lostAt = Date.now();
  await expect(page.getByText(NO_CONNECTION)).toBeVisible();
  await expect.poll(() => Date.now() - lostAt).toBeGreaterThan(10_000);
  exchange.control.forgetRequests();
  await app.reconnect();
  await expect(page.getByText(NO_ANSWER)).toBeVisible();
  for (const method of ['private/get_open_orders', 'private/get_positions']) {
    expect(app.sent(method)).not.toEqual([]);
  }
  expect(app.sent('private/buy')).toEqual([]);
});
