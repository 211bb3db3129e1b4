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
