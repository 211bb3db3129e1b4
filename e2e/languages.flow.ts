import { expect, test } from './flow.ts';
import { inventLanguage } from './inventLanguage.ts';

const TRADER = { email: 'trader@zolvant.example', password: 'Trader-demo-1' };

test('whatever the language, a user logs in, reads why an order is refused, places another, and cancels it', async ({
  app,
  page,
  exchange,
}) => {
  await inventLanguage(page);
  await app.start();
  await expect(app.find('tab-HomeStack')).toHaveText('⟦Hoomee⟧');
  await app.open('LoginStack');
  await app.logIn(TRADER);

  const buy = async (price: string) => {
    await app.find('orderForm.limitPrice').fill(price);
    await app.press('orderForm.buy');
    await app.press('ProcessOrder.create');
    await expect(app.find('ProcessOrder.create')).toHaveCount(0);
  };
  await app.open('InstrumentScreen', { instrumentName: 'BTC-PERPETUAL' });
  await page.getByRole('radio', { name: /^⟦OOpeen OOrdeers⟧/ }).click();
  const cards = app.find(/^order-card-/);
  await expect(cards.first()).toBeVisible();
  const before = await cards.count();
  exchange.control.addFault({ method: 'private/buy', error: { code: 10009, message: 'not_enough_funds' }, once: true });
  await buy('50000');
  await expect(page.getByText(/^⟦AAccoouunt haas noot eenoouugh fuunds/)).toBeVisible();
  await expect(cards).toHaveCount(before);

  await buy('40000');
  await expect(cards).toHaveCount(before + 1);
  await cards.filter({ hasText: '40,000' }).click({ position: { x: 20, y: 12 } });
  await page.getByRole('dialog').getByRole('button', { name: '⟦Caanceel OOrdeer⟧' }).click();
  await app.press('cancel-order');
  await expect(cards).toHaveCount(before);
});
