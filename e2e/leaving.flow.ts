import { expect, test } from './flow.ts';

const BTC_PERPETUAL = { instrumentName: 'BTC-PERPETUAL' };

/** Matches the trader's balance and e-mail address */
const TRADERS_DATA = /7,?777\.00|trader@/;

/** A tab, its first screen, and what the user has opened there. */
const TABS = [
  ['Home', 'HomeScreen', 'WithdrawScreen', { currency: 'BTC' }],
  ['Futures', 'FuturesScreen', 'InstrumentScreen', BTC_PERPETUAL],
  ['Blocks', 'BlocksScreen', 'BlockRFQSettings'],
  ['Menu', 'AccountScreen', 'TransactionLog'],
  ['Options', 'OptionsScreen', 'OpenOrdersScreen'],
] as const;

test('the next user finds no screens or figures of the one who was logged out', async ({ app, page, exchange }) => {
  exchange.control.setBalance({ account: 'trader', currency: 'SOL', amount: 7777 });
  await app.start({ as: 'trader' });
  const [order] = exchange.control.burst({ account: 'trader', count: 1 });
  for (const [tab, , screen, params] of TABS) {
    await app.goTo(tab);
    await app.open(screen, params);
  }
  await app.find(`order-card-${order}`).click();
  await expect(page.getByRole('dialog')).toBeVisible();
  await expect(page.locator('body')).toContainText(TRADERS_DATA);

  exchange.control.endSessions({ account: 'trader' });
  await expect.poll(() => app.route()).toMatchObject({ name: 'OptionsScreen' });
  await expect(page.getByRole('dialog')).toHaveCount(0);
  await app.goTo('Menu');
  await page.getByRole('button', { name: 'Log in' }).click();
  await app.logIn({ email: 'srp@zolvant.example', password: 'Srp-demo-1' });
  await expect(app.find('log-out')).toBeVisible();
  // The user's data stay current although this user has not opened the home screen yet
  await app.goTo('Futures');
  await app.open('OpenOrdersScreen');
  const [own] = exchange.control.burst({ account: 'srp_user', count: 1 });
  await expect(app.find(`order-card-${own}`)).toBeVisible();
  await app.goBack();

  for (const [tab, first] of TABS) {
    await app.goTo(tab);
    await expect.poll(() => app.route()).toMatchObject({ name: first });
  }
  // This includes the tabs that are out of view
  await expect(page.locator('body')).not.toContainText(TRADERS_DATA);
});

test('a visitor who logs in keeps the order that they have typed', async ({ app, page }) => {
  await app.start();
  await app.goTo('Futures');
  await app.open('InstrumentScreen', BTC_PERPETUAL);
  await app.find('orderForm.amount').fill('770');
  await app.find('orderForm.limitPrice').fill('54321');
  await app.press('orderForm.login');
  await app.press('SwitchAccountListItem.addLogin');
  await app.logIn({ email: 'trader@zolvant.example', password: 'Trader-demo-1' });
  await app.press('orderForm.buy');
  await app.press('ProcessOrder.create');
  await expect(page.getByRole('dialog')).toHaveCount(0);
  expect(app.sent('private/buy').map(({ params }) => params)).toMatchObject([{ amount: 770, price: 54_321 }]);
});
