import { expect, test } from './flow.ts';

test('the open orders are filtered by type and kind, and a card leads to its edit screen', async ({
  app,
  page,
  exchange,
}) => {
  await app.start({ as: 'trader' });
  const cards = app.find(/^order-card-/);

  await test.step('a quick swipe reveals the actions, which render only after it', async () => {
    const idleTime = await page.evaluateHandle(() => {
      const { requestIdleCallback } = window;
      const waiting: IdleRequestCallback[] = [];
      window.requestIdleCallback = (call) => waiting.push(call);
      return {
        begin() {
          window.requestIdleCallback = requestIdleCallback;
          for (const call of waiting) requestIdleCallback(call);
        },
      };
    });
    await app.open('OpenOrdersScreen');
    await expect(cards).toHaveCount(4);
    await app.swipe(cards.first(), { x: 250, y: 20 }, { x: -60 });
    await idleTime.evaluate((idle) => idle.begin());
    await expect(cards.first().getByRole('button', { name: /^Cancel/ })).toBeInViewport({ ratio: 1 });
  });

  const order = exchange.control.placeOrder({
    account: 'trader',
    instrument_name: 'BTC_USDC',
    direction: 'buy',
    type: 'limit',
    amount: 0.01,
    price: 50_000,
  });
  await expect(cards).toHaveCount(5);

  await page.getByRole('radio', { name: 'Trigger' }).click();
  await expect(cards).toHaveCount(1);
  await page.getByRole('radio', { name: 'All', exact: true }).click();
  await page.getByRole('tab', { name: /^Spot/ }).click();
  await expect(cards).toHaveCount(1);

  await app.find(`order-card-${order.order_id}`).click({ position: { x: 20, y: 12 } });
  await page.getByRole('dialog').getByRole('button', { name: 'Edit' }).click();
  await expect(app.find('EditOrder.price')).toHaveValue('50,000');
  exchange.control.cancelOrder({ order_id: order.order_id });
  await expect(app.find('EditOrder.confirm')).toBeDisabled();
  await app.press('EditOrder.cancel');
  await expect(app.find('OpenOrdersScreen').getByText('Nothing here...')).toBeVisible();
});
