import { DEMO_LOGINS } from '../local-exchange/accounts/demoLogins.ts';
import { totpCode } from '../local-exchange/accounts/totp.ts';
import { CONNECTION_LOST, expect, test } from './flow.ts';

const ADD = 'private/create_subaccount';
const RENAME = 'private/change_subaccount_name';
const REMOVE = 'private/remove_subaccount';
const { tfaSecret = '' } = DEMO_LOGINS.find(({ username }) => username === 'secure_user') ?? {};

test('a subaccount is added, renamed, used for a while, and removed with a second factor, by one request each', async ({
  app,
  page,
  exchange: { control },
}) => {
  const swipeOpen = (id: number) => app.swipe(app.find(`account-${id}`), { x: 250, y: 20 }, { x: -200 });
  const params = (method: string) => app.sent(method).map((request) => request.params);
  const details = page.getByRole('dialog');

  await app.start({ as: 'secure_user' });
  await app.goTo('Menu');
  await app.open('SubaccountsScreen');
  await expect(app.find('account-1201')).toContainText('active');

  await app.find('add-subaccount').dblclick();
  await expect(page.getByText('Subaccount created')).toBeVisible();
  await expect(app.find('account-1202')).toBeVisible();
  expect(params(ADD)).toHaveLength(1);

  await swipeOpen(1202);
  await app.press('edit-account-1202');
  await app.find('nickname').fill('secure_trades');
  await app.find('setting.submit').dblclick();
  await expect(page.getByText('changed the nickname of subaccount user_1201_1 to secure_trades')).toBeVisible();
  await expect(details).toHaveCount(0);
  await expect(app.find('account-1202')).toContainText('secure_trades');
  expect(params(RENAME)).toEqual([{ sid: 1202, name: 'secure_trades' }]);

  // Its value changes while the user is in another app
  for (const [amount, value] of [
    [5000, /\$[45],/],
    [0, '$0'],
  ] as const) {
    await app.goToBackground();
    control.setBalance({ account: 'secure_trades', currency: 'USDC', amount });
    await app.comeBack();
    await expect(app.find('account-1202')).toContainText(value);
  }

  for (const [id, username] of [
    [1202, 'secure_trades'],
    [1201, 'secure_user'],
  ] as const) {
    await app.find(`account-${id}`).click({ position: { x: 60, y: 20 } });
    await app.find('switch-to-account').dblclick();
    await expect(app.find('account-switcher')).toHaveText(username);
    await app.isReady();
    await app.goTo('Menu');
    await app.open('SubaccountsScreen');
    await expect(app.find(`account-${id}`)).toContainText('active');
    // Only the main account manages the others
    await expect(app.find('add-subaccount')).toHaveCount(id === 1201 ? 1 : 0);
  }
  expect(params('public/exchange_token')).toHaveLength(2);

  await swipeOpen(1202);
  await app.find('remove-account-1202').dblclick();
  await app.find('SecurityKeyModal.code').fill(totpCode(tfaSecret, Date.now()));
  await app.press('SecurityKeyModal.accept');
  await expect(page.getByText('Subaccount secure_trades removed')).toBeVisible();
  await expect(app.find('account-1202')).toHaveCount(0);
  const removal = { subaccount_id: 1202 };
  expect(params(REMOVE)).toEqual([removal, { ...removal, challenge: '***', authorization_data: '***' }]);
});

test('a subaccount is listed even if the answer was lost, none is added late, and the user is told what failed', async ({
  app,
  page,
  exchange,
  console,
}) => {
  console.allowed.push(CONNECTION_LOST, /^exchange token failed/);
  await app.start({ as: 'trader' });
  await app.goTo('Menu');
  await app.open('SubaccountsScreen');
  exchange.control.addFault({ method: ADD, isLost: true, once: true });
  await app.press('add-subaccount');
  await expect.poll(() => app.sent(ADD).length).toBe(1);
  exchange.control.dropConnections();
  await expect(page.getByText('No answer came to your request.')).toBeVisible();
  await expect(app.find('account-1004')).toBeVisible();
  await page.getByRole('button', { name: 'Close' }).press('Enter');

  await app.disconnect();
  await app.press('add-subaccount');
  await expect(page.getByText('There seems to be an issue with your internet connection').first()).toBeVisible();
  const loads = () => app.sent('private/get_account_summaries').length;
  const before = loads();
  await app.reconnect();
  await expect.poll(loads).toBeGreaterThan(before);

  await app.find('account-1002').click({ position: { x: 60, y: 20 } });
  exchange.control.addFault({ method: 'public/exchange_token', error: { code: 11051, message: 'maintenance' } });
  await app.press('switch-to-account');
  await expect(page.getByText('Your request was not carried out. Please try again.')).toBeVisible();
  await expect(app.find('switch-to-account')).toBeEnabled();
  await app.press('close-account-details');
  await expect(app.find('close-account-details')).toHaveCount(0);

  // Refused because the subaccount still holds funds
  await app.swipe(app.find('account-1002'), { x: 250, y: 20 }, { x: -200 });
  await app.press('remove-account-1002');
  await expect(page.getByText('Subaccount has not been removed due to non-zero equity.')).toBeVisible();
  await expect(app.find('account-1002')).toBeVisible();
  expect(app.sent(ADD)).toHaveLength(1);
});
