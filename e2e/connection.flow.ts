import { expect, test } from './flow.ts';

test('the app connects, follows the price, and comes back after a break', async ({ app, exchange, console }) => {
  await app.start();
  const state = app.find('connection-state');
  const price = app.find('index-price');
  await expect(state).toHaveText('connected');
  await expect(price).toHaveText(/\d/);

  exchange.control.setPrice({ name: 'btc_usd', price: 123456 });
  await expect(price).toHaveText(/123,4\d\d/);

  console.allowed.push(/WebSocket/);
  exchange.control.refuse({});
  exchange.control.drop({});
  await expect(state).toHaveText('connecting');

  exchange.control.lift({});
  exchange.control.setPrice({ name: 'btc_usd', price: 98765 });
  await expect(state).toHaveText('connected');
  await expect(price).toHaveText(/98,7\d\d/);
});
