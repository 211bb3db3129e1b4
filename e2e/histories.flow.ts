import { expect, test } from './flow.ts';
import { readList, renderedCards, scrollList } from './readList.ts';

/** Has no trades of its own. */
const ACCOUNT = 'srp_user';

const STOP = {
  account: ACCOUNT,
  instrument_name: 'BTC-PERPETUAL',
  direction: 'sell',
  type: 'stop_market',
  trigger: 'mark_price',
  amount: 10,
} as const;

test('each history loads back to its oldest entry, even after a failed page, and is empty after a logout', async ({
  app,
  page,
  exchange,
  console,
}) => {
  console.allowed.push(/history was not loaded/);
  exchange.control.addHistory({ account: ACCOUNT, recent: 23, historical: 22 });
  exchange.control.repeatHistory({ account: ACCOUNT });
  for (let index = 0; index < 25; index++) {
    const { order_id } = exchange.control.placeOrder({ ...STOP, trigger_price: 50_000 });
    exchange.control.cancelOrder({ order_id });
  }
  await app.start({ as: ACCOUNT });

  const readToOldest = async (method: string, card: RegExp, count: number) => {
    await expect(app.find(card).first()).toBeVisible();
    exchange.control.addFault({ method, error: { code: 10040, message: 'retry' }, once: true });
    const requests = app.sent(method).length;
    const reachEnd = async () => {
      await scrollList(page, 100_000);
      return app.sent(method).length;
    };
    await expect.poll(reachEnd).toBeGreaterThan(requests);
    await scrollList(page, -100_000);

    await readList(app.find(card), count);
  };

  await app.open('TradeHistoryScreen');
  await readToOldest('private/get_user_trades_by_currency', /^trade-card-/, 45);
  await app.open('OrderHistoryScreen');
  await readToOldest('private/get_order_history_by_currency', /^past-order-card-/, 45);
  // The covered screen has not rendered further cards
  expect(await app.find(/^trade-card-/).count()).toBeLessThan(45);

  await page.getByRole('radio', { name: 'Trigger' }).click();
  const ends = /^past-trigger-order-card-/;
  await readToOldest('private/get_trigger_order_history', ends, 25);
  await scrollList(page, -100_000);
  exchange.control.placeOrder({ ...STOP, trigger_price: 95_000 });
  exchange.control.setPrice({ name: 'btc_usd', price: 94_000 });
  const newest = async () => (await renderedCards(app.find(ends)))[0] ?? '';
  await expect.poll(newest).toMatch(/triggered$/);
  await app.find(await newest()).click({ position: { x: 20, y: 12 } });
  await expect(page.getByRole('dialog')).toContainText(/Action:Trigger Order.*Status:Triggered/);

  exchange.control.endSessions({ account: ACCOUNT, reason: 'logout' });
  await expect(app.find(ends)).toHaveCount(0);
});
