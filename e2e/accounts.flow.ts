import type { Page } from '@playwright/test';
import type { RunningExchange } from '../local-exchange/server.ts';
import type { App } from './App.ts';
import { expect, test } from './flow.ts';

const NEWCOMER = { email: 'newcomer@zolvant.example', password: 'Newcomer-demo-1' };
const NOT_CARRIED_OUT = 'Your request was not carried out. Please try again.';

const row = (page: Page, text: string) => page.getByRole('dialog').getByText(text, { exact: true });

/** Waits for an account's name on the home screen, and checks that an order then belongs to this account. */
async function expectAccount(app: App, page: Page, exchange: RunningExchange, username: string) {
  await expect(app.find('account-switcher')).toHaveText(username);
  exchange.control.forgetRequests();
  await app.open('InstrumentScreen', { instrumentName: 'BTC-PERPETUAL' });
  await app.find('orderForm.limitPrice').fill('50000');
  await app.press('orderForm.buy');
  await app.press('ProcessOrder.create');
  await expect(page.getByRole('dialog')).toHaveCount(0);
  await expect.poll(() => app.sent('private/buy').map(({ account }) => account)).toEqual([username]);
  await app.goBack();
}

async function openLogins(app: App) {
  await app.press('account-switcher');
  await app.press('SwitchAccountDrawer.toggle');
}

test('orders go to the account on screen after switching to a subaccount, after a failed switch, and after switching back', async ({
  app,
  page,
  exchange,
  console,
}) => {
  console.allowed.push(/^exchange token failed/);
  await app.start({ as: 'trader' });
  await app.press('account-switcher');
  exchange.control.addFault({ method: 'public/exchange_token', error: { code: 11051, message: 'maintenance' } });
  await row(page, 'trader_hedge').click();
  await expect(page.getByText(NOT_CARRIED_OUT)).toBeVisible();
  await app.press('SwitchAccountDrawer.close');
  await expectAccount(app, page, exchange, 'trader');

  exchange.control.clearFaults({});
  await app.press('account-switcher');
  await row(page, 'trader_hedge').click();
  await expectAccount(app, page, exchange, 'trader_hedge');
  await app.press('account-switcher');
  await row(page, 'trader').click();
  await expect(app.find('account-switcher')).toHaveText('trader');
});

test('the app switches between logins of both networks, unless the switch is cancelled', async ({
  app,
  page,
  exchange,
}) => {
  await app.start({ as: 'trader' });
  // A login that was left while in a subaccount returns to its main account
  await app.press('account-switcher');
  await row(page, 'trader_hedge').click();
  await expect(app.find('account-switcher')).toHaveText('trader_hedge');
  await openLogins(app);
  await app.press('SwitchAccountListItem.addLogin');
  await app.press('login-env-switch');
  await app.logIn(NEWCOMER);
  await expect(app.find('account-switcher')).toHaveText('newcomer');

  const binding = { method: 'public/bind_access_token' };
  exchange.control.forgetRequests();
  exchange.control.addFault({ ...binding, isHeld: true });
  await openLogins(app);
  await row(page, 'trader').click();
  await expect.poll(() => app.sent(binding.method)).toHaveLength(1);
  await app.press('SwitchAccountDrawer.close');
  exchange.control.clearFaults({});
  await expect(page.getByRole('dialog')).toHaveCount(0);

  // The sheet reopens with the list that showed last
  await app.press('account-switcher');
  await row(page, 'trader').click();
  await expectAccount(app, page, exchange, 'trader');
  await openLogins(app);
  await expect(row(page, 'Test')).toBeVisible();
  await row(page, 'newcomer').click();
  await expect(app.find('account-switcher')).toHaveText('newcomer');
});

test('a saved login that the exchange has ended asks for its password, and can be removed', async ({
  app,
  page,
  exchange,
}) => {
  await app.start({ as: 'trader' });
  await openLogins(app);
  await app.press('SwitchAccountListItem.addLogin');
  await app.logIn(NEWCOMER);
  await expect(app.find('account-switcher')).toHaveText('newcomer');

  exchange.control.forgetRequests();
  exchange.control.endSessions({ account: 'trader' });
  // This also breaks the connection, on which the trader was logged in first, and reconnecting replaces the button
  await expect.poll(() => app.sent('public/bind_access_token')).toHaveLength(1);
  await openLogins(app);
  await row(page, 'trader').click();
  await expect(page.getByText('Your session has expired.')).toBeVisible();
  await expect(app.find('LoginModal.input.email')).toHaveValue('trader@zolvant.example');
  await app.press('closeModalButton');
  await expect(app.find('account-switcher')).toHaveText('newcomer');

  await app.press('account-switcher');
  await page.getByRole('dialog').getByRole('button', { name: 'More actions' }).click();
  await page.getByRole('button', { name: 'Remove trader' }).click();
  await expect(row(page, 'trader')).toHaveCount(0);
  await expect(row(page, 'newcomer')).toBeVisible();
});
