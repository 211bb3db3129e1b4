import { expect, test } from './flow.ts';

test('an order is sent as its sheet shows it, and its outcome is said', async ({ phone, exchange }) => {
  exchange.control.freeze();
  await phone.start({ as: 'trader' });
  await phone.goTo('Futures');
  await phone.press('row-BTC-PERPETUAL');
  await phone.fill('orderForm.amount', '250');
  await phone.fill('orderForm.limitPrice', '90000');
  await phone.press('orderForm.buy');
  await phone.waitFor('90,000.0 USD');
  await phone.press('ProcessOrder.create');
  await phone.waitUntilGone('ProcessOrder.create');
  const order = { instrument_name: 'BTC-PERPETUAL', type: 'limit', amount: 250, price: 90_000 };
  expect(phone.sent('private/buy').map(({ params }) => params)).toMatchObject([order]);
  const { announcements } = phone;
  await expect.poll(() => announcements).toEqual(['Order Submitted, BTC-PERPETUAL, Buy, 250 at $90,000.0']);

  exchange.control.addFault({ method: 'private/buy', error: { code: 10009, message: 'not_enough_funds' } });
  await phone.press('orderForm.buy');
  await phone.press('ProcessOrder.create');
  await expect.poll(() => announcements.at(-1)).toBe('Account has not enough funds for the operation.');
});

test("the screen reader goes to each question about an order, and says the one about a price that isn't the market's", async ({
  phone,
}) => {
  await phone.start({ as: 'trader' });
  await phone.goTo('Futures');
  await phone.press('row-BTC-PERPETUAL');
  await phone.fill('orderForm.limitPrice', '120000');
  await phone.press('orderForm.buy');
  await expect.poll(phone.readHeard).toBe('BTC-PERPETUAL');
  await phone.press('ProcessOrder.create');
  await expect.poll(phone.readHeard).toMatch(/^Are you sure\?.*deep into the market/);
});

test('an open order is cancelled', async ({ phone, exchange }) => {
  const order = { account: 'trader', instrument_name: 'BTC-PERPETUAL', direction: 'buy', type: 'limit' } as const;
  const { order_id = '' } = exchange.control.placeOrder({ ...order, amount: 100, price: 50_000 }) ?? {};
  await phone.start({ as: 'trader' });
  await phone.open('OpenOrdersScreen');
  await phone.press(`order-card-${order_id}`);
  await phone.press('Cancel Order');
  await phone.press('cancel-order');
  await phone.waitUntilGone(`order-card-${order_id}`);
  expect(phone.sent('private/cancel').map(({ params }) => params)).toEqual([{ order_id }]);
});

test('a press that rounds a price only shows the new one, although the field keeps the focus', async ({
  phone,
  exchange,
}) => {
  const order = { account: 'trader', instrument_name: 'BTC-PERPETUAL', direction: 'buy', type: 'limit' } as const;
  const placed = exchange.control.placeOrder({ ...order, amount: 100, price: 50_000 });
  await phone.start({ as: 'trader' });
  await phone.open('EditOrder', { order: placed });
  await phone.fill('EditOrder.price', '49000.3');
  await phone.press('EditOrder.confirm');
  await expect.poll(() => phone.read('EditOrder.price')).toBe('49,000.5');
  expect(phone.sent('private/edit')).toEqual([]);
});
