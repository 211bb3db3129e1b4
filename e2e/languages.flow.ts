import { expect, test } from './flow.ts';
import { inventLanguage } from './inventLanguage.ts';

const TRADER = { email: 'trader@zolvant.example', password: 'Trader-demo-1' };

test('whatever the language, a user logs in, places an order, reads why another is refused, and cancels the first', async ({
  app,
  page,
  exchange,
}) => {
  await inventLanguage(page);
  await app.start();
  await expect(app.find('tab-HomeStack')).toHaveText('⟦Hoomee⟧');
  await app.open('LoginStack');
  await app.logIn(TRADER);

  const buy = async () => {
    await app.find('orderForm.limitPrice').fill('50000');
    await app.press('orderForm.buy');
    await app.press('ProcessOrder.create');
    await expect(app.find('ProcessOrder.create')).toHaveCount(0);
  };
  await app.open('InstrumentScreen', { instrumentName: 'BTC-PERPETUAL' });
  await page.getByRole('radio', { name: /^⟦OOpeen OOrdeers⟧/ }).click();
  const cards = app.find(/^order-card-/);
  await expect(cards.first()).toBeVisible();
  const before = await cards.count();
  await buy();
  await expect(cards).toHaveCount(before + 1);

  exchange.control.addFault({ method: 'private/buy', error: { code: 10009, message: 'not_enough_funds' } });
  await buy();
  await expect(page.getByText(/^⟦AAccoouunt haas noot eenoouugh fuunds/)).toBeVisible();
  await expect(cards).toHaveCount(before + 1);

  await cards.filter({ hasText: '50,000' }).click({ position: { x: 20, y: 12 } });
  await page.getByRole('dialog').getByRole('button', { name: '⟦Caanceel OOrdeer⟧' }).click();
  await app.press('cancel-order');
  await expect(cards).toHaveCount(before);
});
