import { DEMO_LOGINS } from '../local-exchange/accounts/demoLogins.ts';
import { App } from './App.ts';
import { CONNECTION_LOST, expect, test } from './flow.ts';
import { openTab } from './openTab.ts';
import { skipPrompts } from './skipPrompts.ts';

const { email = '', password = '' } = DEMO_LOGINS.find(({ username }) => username === 'trader') ?? {};

test('after each break, two tabs of one user keep their logins, and refresh a common one only once', async ({
  app,
  page,
  exchange,
  console,
}) => {
  console.allowed.push(CONNECTION_LOST);
  await app.start({ as: 'trader' });
  const otherPage = await page.context().newPage();
  await skipPrompts(otherPage);
  const other = new App(otherPage, exchange);
  await other.start();
  await expect(other.find('account-switcher')).toHaveText('trader');
  await app.open('InstrumentScreen', { instrumentName: 'BTC-PERPETUAL' });
  await app.find('orderForm.limitPrice').fill('50000');

  const bindings = () => app.sent('public/bind_access_token');
  exchange.control.forgetRequests();
  exchange.control.addFault({ method: 'public/auth', isHeld: true });
  exchange.control.moveClock({ ms: 20 * 60_000 });
  exchange.control.dropConnections();
  // The expired tokens
  await expect.poll(bindings).toHaveLength(2);
  exchange.control.clearFaults();
  await expect.poll(bindings).toHaveLength(4);
  expect(app.sent('public/auth')).toHaveLength(1);

  await other.press('account-switcher');
  await other.press('SwitchAccountDrawer.toggle');
  await other.press('SwitchAccountListItem.addLogin');
  await other.logIn({ email, password });
  await expect(other.find('account-switcher')).toHaveText('trader');
  exchange.control.forgetRequests();
  exchange.control.dropConnections();
  await expect.poll(bindings).toHaveLength(2);
  await app.press('orderForm.buy');
  await app.press('ProcessOrder.create');
  await expect.poll(() => app.sent('private/buy')).toMatchObject([{ account: 'trader', params: { price: 50_000 } }]);
});

test('three wrong PINs log out a tab of another login, too', async ({ app, page, exchange, console }) => {
  console.allowed.push(CONNECTION_LOST);
  await app.start({ as: 'newcomer' });
  await app.setPin('1234');
  const { app: other } = await openTab(page, exchange, 'trader', '1234');
  await other.goToBackground();
  await app.goToBackground();

  await app.comeBack(60);
  const pin = app.find('pin-code');
  for (const wrong of ['0000', '1111']) {
    await pin.fill(wrong);
    await expect(pin).toHaveValue('');
  }
  const reloaded = page.waitForEvent('load');
  await pin.fill('2222');
  await reloaded;
  await expect(page.getByText('You have entered the wrong PIN three times.')).toBeVisible();

  await other.comeBack(60);
  await expect(other.find('HomeScreen')).toContainText('Welcome to Zolvant');
});

test('cleared sessions also end in a tab that slept meanwhile, and not the login that came after them', async ({
  app,
  page,
  exchange,
  console,
}) => {
  console.allowed.push(CONNECTION_LOST);
  await page.context().addInitScript(() => {
    // Registered first, it keeps the news of other tabs from the app
    window.addEventListener('storage', (event) => 'isAsleep' in window && event.stopImmediatePropagation());
  });
  await app.start({ as: 'newcomer' });
  const { app: other, page: otherPage } = await openTab(page, exchange, 'trader');
  await otherPage.evaluate(() => Object.assign(window, { isAsleep: true }));
  await other.goToBackground();

  await app.goTo('Menu');
  await app.press('menu-SettingsScreen');
  await app.press('open-ClearSessionsDrawer');
  const reloaded = page.waitForEvent('load');
  await app.press('confirm-reset');
  await reloaded;
  await app.start({ as: 'client' });

  await other.comeBack();
  await expect(other.find('account-switcher')).toHaveText('client');
  await app.start();
  await expect(app.find('account-switcher')).toHaveText('client');
});
