import { expect, test } from './flow.ts';

test('a burst of fills covers neither the buttons nor the toast of a refused order; a locked phone shows no toasts', async ({
  app,
  page,
  exchange,
}) => {
  let reports = 0;
  page.on('websocket', (socket) =>
    socket.on('framereceived', ({ payload }) => {
      if (String(payload).includes('user.changes.any')) reports++;
    }),
  );
  const news = page.getByText(/^(Order Submitted|Trade Confirmation)$/);
  await app.start({ as: 'trader' });
  await app.setPin('1234');
  await app.open('InstrumentScreen', { instrumentName: 'BTC-PERPETUAL' });
  await app.find('orderForm.limitPrice').fill('50000');
  await app.press('orderForm.buy');
  await expect(app.find('ProcessOrder.create')).toBeVisible();

  exchange.control.burst({ account: 'trader', count: 20, isFilled: true });
  // Within the screen's header
  await expect.poll(async () => (await news.boundingBox())?.y).toBeLessThan(60);
  exchange.control.addFault({ method: 'private/buy', error: { code: 10009, message: 'not_enough_funds' } });
  await app.press('ProcessOrder.create');
  await expect(page.getByText(/not enough funds/i)).toBeVisible();

  await app.goToBackground();
  await app.comeBack(5);
  await expect(app.find('pin-code')).toBeVisible();
  const before = reports;
  exchange.control.burst({ account: 'trader', count: 5, isFilled: true });
  await expect.poll(() => reports).toBeGreaterThan(before);
  await page.evaluate(() => new Promise((resolve) => requestAnimationFrame(() => requestAnimationFrame(resolve))));
  expect(await news.count()).toBe(0);
  await app.find('pin-code').fill('1234');
  await expect(news).toBeVisible();
});
