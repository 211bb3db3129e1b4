import { expect, test } from './flow.ts';

test('an order is cancelled from its card, and no other one that comes in meanwhile', async ({
  app,
  page,
  exchange,
}) => {
  await app.start({ as: 'trader' });
  await app.open('InstrumentScreen', { instrumentName: 'BTC-PERPETUAL' });
  await page.getByRole('radio', { name: /^Open Orders/ }).click();
  const cards = app.find(/^order-card-/);
  await expect(cards).toHaveCount(3);
  const testId = (await cards.first().getAttribute('data-testid')) ?? '';
  await cards.first().click({ position: { x: 20, y: 12 } });
  await page.getByRole('dialog').getByRole('button', { name: 'Cancel Order' }).click();
  await expect(app.find('cancel-order')).toBeVisible();

  exchange.control.burst({ account: 'trader', count: 1 });
  await expect(cards).toHaveCount(4);
  await app.press('cancel-order');
  await expect(app.find(testId)).toHaveCount(0);
  await expect(app.find('cancel-order')).toHaveCount(0);
  await expect(cards).toHaveCount(3);
  expect(app.sent('private/cancel').map(({ params }) => params)).toEqual([
    { order_id: testId.replace('order-card-', '') },
  ]);
});
