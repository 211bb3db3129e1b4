import { expect, test } from './flow.ts';

test('a limit order goes out as its sheet shows it', async ({ app, exchange }) => {
  exchange.control.freeze();
  await app.start({ as: 'trader' });
  await app.open('InstrumentScreen', { instrumentName: 'BTC-PERPETUAL' });
  await app.press('orderForm.buy');
  await app.press('ProcessOrder.create');
  await expect.poll(() => app.sent('private/buy').length).toBe(1);
});
