import type { Page } from '@playwright/test';
import { DEMO_LOGINS } from '../local-exchange/accounts/demoLogins.ts';
import { totpCode } from '../local-exchange/accounts/totp.ts';
import { addressFor } from '../local-exchange/wallet/addresses.ts';
import type { App } from './App.ts';
import { expect, test } from './flow.ts';

const BETWEEN_OWN = 'private/submit_transfer_between_subaccounts';
const { tfaSecret = '' } = DEMO_LOGINS.find(({ username }) => username === 'secure_user') ?? {};

/** Chooses an option in the sheet of a field. */
const choose = async (app: App, page: Page, field: string, option: string) => {
  await app.press(field);
  await page.getByText(option, { exact: true }).last().click();
  await expect(app.find(field)).toContainText(option);
};
const paramsOf = (app: App, method: string) => app.sent(method).map(({ params }) => params);

test('funds and fee balance are transferred to a subaccount, funds also back, and the history lists each with its note', async ({
  app,
  page,
  exchange,
}) => {
  exchange.control.setFeeBalance({ account: 'trader', currency: 'USDT', amount: 5 });
  const amount = app.find('amount');
  await app.start({ as: 'trader' });
  await app.open('TransferScreen', { currency: 'USDT' });
  await expect(amount).toHaveCount(0);
  await choose(app, page, 'transfer.source', 'trader');
  await choose(app, page, 'transfer.destination', 'trader_hedge');
  // A 0 typed before "2,505" removes the separator
  await amount.fill('2505');
  await amount.press('Home');
  await page.keyboard.type('0.');
  await expect(amount).toHaveValue('0.2505');
  await amount.fill('250,5');
  await app.find('transfer.submit').dblclick();
  await expect(page.getByText('Transferred 250.5 USDT')).toBeVisible();
  await expect(amount).toHaveValue('');

  await choose(app, page, 'transfer.type', 'Fee balance to subaccount');
  await app.press('amount.max');
  await expect(amount).toHaveValue('5.000000');
  await app.press('transfer.submit');
  await expect(page.getByText('Transferred 5 USDT')).toBeVisible();

  await app.start({ as: 'trader_hedge' });
  await app.open('TransferScreen', { currency: 'USDT' });
  await expect(app.find('transfer.source')).toContainText('trader_hedge');
  await amount.pressSequentially('1000');
  await expect(amount).toHaveValue('250.500000');
  await app.press('transfer.submit');
  await expect(page.getByText('Transferred 250.5 USDT')).toBeVisible();

  const [trader, hedge] = ['trader', 'trader_hedge'].map(
    (account) => exchange.control.startSession({ account, name: 'other' }).userId,
  );
  const there = { currency: 'USDT', source: trader, destination: hedge };
  expect(paramsOf(app, BETWEEN_OWN)).toEqual([
    { ...there, amount: 250.5 },
    { currency: 'USDT', amount: 250.5, source: hedge, destination: trader },
  ]);
  expect(paramsOf(app, 'private/transfer_fee_balance')).toEqual([{ ...there, amount: 5 }]);

  await app.press('transfer.history');
  await page.getByText('Payment: trader', { exact: true }).click();
  await expect(app.find('transfer-details.source')).toHaveValue('trader_hedge');
  await app.press('add-note');
  await app.find('note-editor').fill('Given back');
  await app.press('save-note');
  await expect(page.getByText('Note has been successfully changed')).toBeVisible();
  await app.press('cancel-note');
  await page.getByText('Payment: trader', { exact: true }).click();
  await expect(app.find('note')).toHaveValue('Given back');
  await page.keyboard.press('Escape');
  await page.getByRole('radio', { name: 'Fee to subaccount' }).click();
  await page.getByText('Income: trader', { exact: true }).click();
  await expect(app.find('transfer-details.source')).toHaveValue('trader');
});

test('a press that changes the amount, or during which it falls with the balance, only shows the new one', async ({
  app,
  page,
  exchange,
}) => {
  // After 450 ms a touch presses nothing, and a busy machine needs longer
  await page.addInitScript(() => {
    const start = globalThis.setTimeout;
    globalThis.setTimeout = ((call: () => void, ms?: number) =>
      start(call, ms === 450 ? 600_000 : ms)) as typeof setTimeout;
  });
  await app.start({ as: 'trader' });
  await app.open('TransferScreen', { currency: 'USDT' });
  await choose(app, page, 'transfer.source', 'trader');
  await choose(app, page, 'transfer.destination', 'trader_hedge');
  const amount = app.find('amount');
  // May have been meant as 500000
  await amount.pressSequentially('500,000');
  await app.find('transfer.submit').dblclick();
  await expect(amount).toHaveValue('500');

  await amount.fill('9000.50');
  await app.find('transfer.submit').hover();
  await page.mouse.down();
  exchange.control.setBalance({ account: 'trader', currency: 'USDT', amount: 20 });
  await expect(amount).toHaveValue('20.000000');
  await page.mouse.up();

  await amount.fill('7.50');
  await expect(async () => {
    await app.press('transfer.submit');
    await expect(page.getByText('Transferred 7.5 USDT')).toBeVisible({ timeout: 1000 });
  }).toPass();
  expect(paramsOf(app, BETWEEN_OWN)).toMatchObject([{ amount: 7.5 }]);
});

test('funds are transferred to another user with a second factor', async ({ app, page }) => {
  const destination = addressFor('BTC', '1101');
  await app.start({ as: 'secure_user' });
  await app.open('TransferScreen', { currency: 'BTC' });
  await choose(app, page, 'transfer.type', 'Funds to other Zolvant account');
  await app.find('amount').fill('0.125');
  await expect(app.find('transfer.submit')).toBeDisabled();
  await app.press('recipient');
  await app.press('address.A colleague');
  await app.find('transfer.submit').dblclick();
  await app.find('SecurityKeyModal.code').fill(totpCode(tfaSecret, Date.now()));
  await app.press('SecurityKeyModal.accept');
  await expect(page.getByText('0.125 BTC has been transferred successfully to srp_user')).toBeVisible();
  const order = { currency: 'BTC', amount: 0.125, destination };
  expect(paramsOf(app, 'private/submit_transfer_to_user')).toEqual([
    order,
    { ...order, challenge: '***', authorization_data: '***' },
  ]);
});
