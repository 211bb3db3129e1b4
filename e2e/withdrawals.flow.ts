import type { Page } from '@playwright/test';
import { DEMO_LOGINS } from '../local-exchange/accounts/demoLogins.ts';
import { totpCode } from '../local-exchange/accounts/totp.ts';
import { addressFor } from '../local-exchange/wallet/addresses.ts';
import type { App } from './App.ts';
import { CONNECTION_LOST, expect, test } from './flow.ts';

const WITHDRAW = 'private/withdraw';
const ANSWER_MAIL = 'public/confirm_withdrawal';
const { tfaSecret = '' } = DEMO_LOGINS.find(({ username }) => username === 'secure_user') ?? {};

/** Follows a link in the open app, as when a phone opens it from a mail. */
const followLink = (page: Page, link: string | undefined) =>
  page.evaluate((link) => {
    window.history.replaceState(null, '', link);
    window.postMessage('');
  }, link);

const choose = async (app: App, label: string) => {
  await app.press('recipient');
  await app.press(`address.${label}`);
  await expect(app.find('recipient')).toContainText(label);
};

test('a withdrawal to a new address is sent as the screen shows it, with a second factor and the link in a mail', async ({
  app,
  page,
  exchange,
}) => {
  const account = 'secure_user';
  const address = addressFor('BTC', 'friend');
  const enterCode = async () => {
    await app.find('SecurityKeyModal.code').fill(totpCode(tfaSecret, Date.now()));
    await app.press('SecurityKeyModal.accept');
  };
  await app.start({ as: account });
  await app.open('WithdrawScreen', { currency: 'BTC' });
  await app.press('recipient');
  await app.press('address-book.add');
  await app.find('address-form.label').fill('A friend');
  await app.find('address-form.address').fill(address);
  await app.press('address-form.personal.true');
  await app.press('address-form.consent');
  await app.press('address-form.submit');
  await enterCode();
  await expect(app.find('address-form.label')).toHaveCount(0);

  // It can be chosen once its time has come
  exchange.control.setAddress({ account, address, status: 'ready' });
  await app.press('withdraw.history');
  await app.goBack();
  await choose(app, 'A friend');
  const amount = app.find('amount');
  await amount.fill('0,25');
  await amount.press('9');
  await amount.press('e');
  // May stand for 1.125, and is more than the balance otherwise
  await amount.fill('1,125');
  await app.press('fee.priority');
  await expect(amount).toHaveValue('0.259');
  await expect(app.find('fee')).toHaveValue('0.00005000');
  await expect(app.find('withdraw.total')).toContainText('0.25905000');

  exchange.control.askSecondFactorTwice({ account });
  await app.find('withdraw.submit').dblclick();
  await expect(app.find('SecurityKeyModal.code')).toBeVisible();
  await app.goToBackground();
  await app.comeBack();
  await enterCode();
  await expect(page.getByText('Your request was not carried out. Please try again.')).toBeVisible();
  await expect(amount).toHaveValue('0.259');

  exchange.control.forgetRequests();
  await app.press('withdraw.submit');
  await enterCode();
  await expect(app.find('check-your-email')).toBeVisible();
  const order = { currency: 'BTC', address, amount: 0.259, priority: 'low' };
  expect(app.sent(WITHDRAW).map(({ params }) => params)).toEqual([
    order,
    { ...order, challenge: '***', authorization_data: '***' },
  ]);

  const mail = exchange.control.mails({ to: 'secure@zolvant.example' }).at(-1);
  await followLink(page, mail?.link);
  await expect(app.find('mail.recipient')).toHaveText(`A friend${address}`);
  await expect(app.find('mail.amounts')).toContainText('0.25905000');
  await app.find('mail.confirm').dblclick();
  await expect(app.find('withdrawal-confirmed')).toBeVisible();
  await expect(app.find('check-your-email')).toHaveCount(0);
  await app.press('withdrawal-confirmed.button');
  await expect(amount).toHaveValue('');
  expect(app.sent(ANSWER_MAIL).map(({ params }) => params)).toEqual([{ code: '***', approve: true }]);

  // Locked by the exchange since it was chosen
  exchange.control.setAddress({ account, address, status: 'admin_locked' });
  await amount.fill('0.1');
  await app.press('withdraw.submit');
  await enterCode();
  await expect(app.find('recipient')).toContainText('Select Address');
});

test('a withdrawal keeps its coin, is never sent late or twice, and a mailed link cancels it once the app is unlocked', async ({
  app,
  page,
  exchange,
  console,
}) => {
  console.allowed.push(CONNECTION_LOST);
  const amount = app.find('amount');
  const submit = app.find('withdraw.submit');
  const chooseCoin = async (name: string) => {
    await app.press('currency-card');
    await page.getByText(name, { exact: true }).last().click();
  };
  await app.start({ as: 'trader' });
  await app.open('WithdrawScreen', { currency: 'BTC' });
  await choose(app, 'Cold storage');
  await amount.fill('0.5');
  await expect(submit).toBeEnabled();

  const book = { method: 'private/get_address_book' };
  exchange.control.addFault({ ...book, isHeld: true });
  await chooseCoin('Ethereum');
  await expect(amount).toHaveValue('');
  await expect(app.find('recipient')).toContainText('Select Address');
  await chooseCoin('Bitcoin');
  await chooseCoin('Ethereum');
  exchange.control.clearFaults(book);
  await choose(app, 'Cold storage');
  await expect(app.find('recipient')).toContainText(addressFor('ETH', 'Cold storage'));

  await app.disconnect();
  await amount.fill('0.5');
  await submit.click();
  await expect(page.getByText('There seems to be an issue with your internet connection.')).toBeVisible();
  await app.reconnect();
  // After leaving the app, the user finds an empty form
  await expect(amount).toHaveValue('');
  expect(app.sent(WITHDRAW)).toEqual([]);

  await amount.fill('0.5');
  exchange.control.addFault({ method: WITHDRAW, isLost: true, once: true });
  await submit.click();
  await expect.poll(() => app.sent(WITHDRAW).length).toBe(1);
  exchange.control.dropConnections();
  await expect(page.getByText('No answer came to your request.')).toBeVisible();
  // The toast covers the button
  await app.find('toast.close').dblclick();
  await expect(app.find('toast.close')).toHaveCount(0);
  await expect(amount).toHaveValue('');
  expect(app.sent(WITHDRAW)).toHaveLength(1);

  exchange.control.addFault({ method: WITHDRAW, isHeld: true });
  await amount.fill('0.5');
  await submit.click();
  await expect.poll(() => app.sent(WITHDRAW).length).toBe(2);
  await app.goBack();
  await expect(amount).toHaveCount(0);
  exchange.control.clearFaults({ method: WITHDRAW });
  await expect(page.getByText('Check your email to verify the withdrawal')).toBeVisible();

  const mail = exchange.control.mails({ to: 'trader@zolvant.example' }).at(-1);
  // Not set earlier: on a busy machine a long break would then lock the form
  await app.setPin('1234');
  await app.goToBackground();
  await followLink(page, mail?.refusalLink);
  await app.comeBack(5);
  await expect(app.find('pin-code')).toBeVisible();
  expect(app.sent(ANSWER_MAIL)).toEqual([]);
  await app.find('pin-code').fill('1234');
  await expect(app.find('withdrawal-cancelled')).toBeVisible();
  expect(app.sent(ANSWER_MAIL).map(({ params }) => params)).toEqual([{ code: '***', approve: false }]);

  // The link that opens the app is followed once, whenever it is unlocked
  const reads = () => app.sent('public/get_withdrawal').length;
  await page.goto(mail?.link ?? '');
  await expect(app.find('pin-code')).toBeVisible();
  expect(reads()).toBe(0);
  await app.find('pin-code').fill('1234');
  const cancelled = page.getByText('Cancelled', { exact: true });
  await expect(cancelled).toBeVisible();
  await expect(app.find('mail.confirm')).toHaveCount(0);
  await expect(cancelled).toHaveCount(0);
  await app.goToBackground();
  await app.comeBack(5);
  await app.find('pin-code').fill('1234');
  await expect(app.find('pin-code')).toHaveCount(0);
  await followLink(page, '/?action=withdraw&code=unknown');
  await expect(page.getByText('invalid_code')).toBeVisible();
  expect(await cancelled.count()).toBe(0);
});
