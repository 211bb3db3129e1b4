import { expect, test } from './flow.ts';

test('a screen that throws can be tried again, and the other tabs keep working', async ({ app, page, console }) => {
  console.allowed.push(/./);
  await app.start();
  await app.open('EditOrder');
  await expect(page.getByText('Something went wrong')).toBeVisible();
  await app.goTo('Futures');
  await expect(app.find('row-BTC-PERPETUAL')).toBeVisible();
  await app.goTo('Home');
  await app.open('EditOrder', { order: { order_id: '1', instrument_name: 'BTC-PERPETUAL' } });
  await app.press('failed-screen-retry');
  await expect(page.getByText('Order is not open.')).toBeVisible();
});
