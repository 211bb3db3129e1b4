import { expect, test } from './flow.ts';

test.skip(({ system }) => system === 'ios', 'There, keys press what a touch at the same place would');

test('a connected keyboard presses only what is in sight', async ({ phone, exchange }) => {
  const order = { account: 'trader', instrument_name: 'BTC-PERPETUAL', direction: 'buy', type: 'limit' } as const;
  const { order_id } = exchange.control.placeOrder({ ...order, amount: 100, price: 50_000 }) ?? {};
  await phone.start({ as: 'trader' });
  await phone.open('OpenOrdersScreen');
  await phone.waitFor(`order-card-${order_id}`);
  // Shown by a swipe
  await phone.waitFor('Edit');
  await phone.pressByKey('Edit');
  await phone.pressByKey('BTC-PERPETUAL');
  await phone.waitFor('Cancel Order');
  expect(await phone.route()).toBe('OpenOrdersScreen');
  // Below the sheet
  await phone.pressByKey('tab-MenuStack');
  await phone.pressByKey('Cancel Order');
  await phone.waitFor('cancel-order');
  expect(await phone.route()).toBe('OpenOrdersScreen');
});
