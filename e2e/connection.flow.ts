import { CONNECTION_LOST, expect, test } from './flow.ts';

test('the app connects, follows the price, and recovers after a break', async ({ app, page, exchange, console }) => {
  await app.start();
  await app.goTo('Options');
  const price = app.find('chain-index');
  await expect(price).toContainText(/\d/);

  // The simulated market continues from this price
  exchange.control.setPrice({ name: 'btc_usd', price: 123456 });
  await expect(price).toContainText(/123,\d{3}/);

  console.allowed.push(CONNECTION_LOST);
  exchange.control.refuseConnections({});
  exchange.control.dropConnections({});
  await expect(page.getByText('There seems to be an issue with your internet connection.')).toBeVisible();

  exchange.control.clearFaults({});
  exchange.control.setPrice({ name: 'btc_usd', price: 98765 });
  await app.isReady();
  await app.goTo('Options');
  await expect(price).toContainText(/98,\d{3}/);
});

test('a visitor types on while the app reconnects', async ({ app, page, exchange, console }) => {
  console.allowed.push(CONNECTION_LOST);
  await app.start();
  await app.open('LoginStack');
  const email = app.find('LoginModal.input.email');
  await email.click();
  await page.keyboard.type('tra');
  exchange.control.forgetRequests();
  const load = { method: 'public/get_instruments' };
  exchange.control.addFault({ ...load, isHeld: true });
  exchange.control.dropConnections();
  await expect.poll(() => app.sent(load.method).length).toBeGreaterThan(0);
  await page.keyboard.type('der');
  exchange.control.clearFaults();
  await expect(email).toHaveValue('trader');
});

test('what is typed while the app reconnects is sent whole, and undoes nothing done elsewhere meanwhile', async ({
  app,
  page,
  exchange,
  console,
}) => {
  console.allowed.push(CONNECTION_LOST);
  await app.start({ as: 'trader' });
  const order = exchange.control.placeOrder({
    account: 'trader',
    instrument_name: 'BTC-PERPETUAL',
    direction: 'buy',
    type: 'limit',
    amount: 100,
    price: 50_000,
  });
  await app.open('EditOrder', { order });
  await app.find('EditOrder.amount').fill('');
  await page.keyboard.type('2');

  exchange.control.refuseConnections();
  exchange.control.dropConnections();
  exchange.control.editOrder({ order_id: order.order_id, price: 48_000 });
  exchange.control.forgetRequests();
  const loads = ['public/get_instruments', 'private/get_open_orders'];
  for (const method of loads) exchange.control.addFault({ method, isHeld: true });
  exchange.control.refuseConnections({ isRefusing: false });
  for (const method of loads) await expect.poll(() => app.sent(method).length).toBeGreaterThan(0);
  await page.keyboard.type('50');
  await expect(app.find('EditOrder.confirm')).toBeDisabled();
  exchange.control.clearFaults();
  await expect(app.find('EditOrder.price')).toHaveValue('48,000');
  await page.keyboard.type('00');
  await app.press('EditOrder.confirm');
  await expect(app.find('EditOrder.amount')).toHaveCount(0);
  expect(app.sent('private/edit').map(({ params }) => params)).toMatchObject([{ amount: 25_000, price: 48_000 }]);
});

test('a login form for another account takes what is typed while the app reconnects', async ({
  app,
  page,
  exchange,
  console,
}) => {
  console.allowed.push(CONNECTION_LOST);
  await app.start({ as: 'trader' });
  await app.open('LoginStack');
  const email = app.find('LoginModal.input.email');
  await email.fill('new');
  exchange.control.forgetRequests();
  exchange.control.addFault({ method: 'private/get_open_orders', isHeld: true });
  exchange.control.dropConnections();
  await expect.poll(() => app.sent('private/get_open_orders').length).toBeGreaterThan(0);
  await page.keyboard.type('comer');
  await expect(email).toHaveValue('newcomer');

  exchange.control.clearFaults();
  exchange.control.addFault({ method: 'public/login', isHeld: true });
  await app.find('LoginModal.input.password').fill('Newcomer-demo-1');
  await app.press('LoginModal.button.logIn');
  await expect(app.find('connecting-backdrop')).toBeVisible();
});
