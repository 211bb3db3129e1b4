import { DEMO_LOGINS } from '../local-exchange/accounts/demoLogins.ts';
import { App } from './App.ts';
import { CONNECTION_LOST, expect, test } from './flow.ts';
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
