import type { Page } from '@playwright/test';
import { totpCode } from '../local-exchange/accounts/totp.ts';
import type { RunningExchange } from '../local-exchange/server.ts';
import { BREACHED_PASSWORDS } from '../local-exchange/services/breachedPasswords.ts';
import { addAuthenticator } from './authenticator.ts';
import { expect, test } from './flow.ts';

declare const appNavigation: { navigate: (name: string, params?: object) => void };

const LEAKED = /^This password appears in a public lists/;
const [leaked = ''] = BREACHED_PASSWORDS;

async function openLogin(page: Page, screen: string) {
  await page.goto('/');
  await expect(page.getByTestId('index-price')).toHaveText(/\d/);
  await page.evaluate((screen) => appNavigation.navigate('LoginStack', { screen }), screen);
}

async function logIn(page: Page, email: string, password: string) {
  await page.getByTestId('LoginModal.input.email').fill(email);
  await page.getByTestId('LoginModal.input.password').fill(password);
  await page.getByTestId('LoginModal.button.logIn').click();
  await expect(page.getByTestId('login-stack')).toHaveCount(0);
}

async function chooseCountry(page: Page, name: string) {
  await page.getByText('Country of residence').locator('..').getByRole('button').click();
  await page.getByTestId('country-search').fill(name.toUpperCase());
  await page.getByRole('option', { name, exact: true }).click();
  await expect(page.getByTestId('country-search')).toHaveCount(0);
}

const sent = (exchange: RunningExchange, method: string) => exchange.control.requests({ method });

test('a new user signs up with a password that has not leaked, and logs in', async ({ page, exchange, console }) => {
  console.allowed.push(/^The password was not checked/, /status of 503/);
  const password = page.getByTestId('signup-password');
  const next = page.getByTestId('signup-continue');
  await openLogin(page, 'LoginModal');
  await page.getByTestId('login-sign-up').click();
  await next.click();
  await expect(page.getByText('The email provided is invalid.')).toBeVisible();
  await page.getByTestId('signup-email').fill(' New.User@Zolvant.example');
  await chooseCountry(page, 'North Korea');
  await page.getByRole('checkbox').click();
  await next.click();

  await page.getByTestId('signup-username').fill('newuser');
  await password.fill(leaked);
  await page.getByTestId('signup-confirm-password').fill(leaked);
  await expect(page.getByText(LEAKED)).toBeVisible();
  await next.click();

  // A check that failed clears no password, and is made again
  exchange.control.addFault({ method: 'breached-passwords', error: { code: 1, message: 'down' }, once: true });
  const checks = () => sent(exchange, 'breached-passwords').length;
  const before = checks();
  await password.fill('Never-leaked-1 ');
  await page.getByTestId('signup-confirm-password').fill('Never-leaked-1');
  await expect.poll(checks).toBe(before + 1);
  await next.click();
  await expect.poll(checks).toBe(before + 2);
  expect(sent(exchange, 'public/register')).toEqual([]);

  await expect(async () => {
    await next.click();
    await expect(page.getByText(/Residents from North Korea are not allowed/)).toBeVisible({ timeout: 500 });
  }).toPass();
  await expect(page.getByTestId('signup-email')).toHaveValue('new.user@zolvant.example');
  await expect(page.getByText('The email provided is invalid.')).toHaveCount(0);
  await chooseCountry(page, 'Iceland');
  await next.click();
  const errors = [
    ['username', 'already_taken'],
    ['email', 'max_accounts_per_mailbox'],
  ];
  const error = { code: 11049, message: 'bad_arguments', data: { errors } };
  exchange.control.addFault({ method: 'public/register', error, once: true });
  await next.click();
  await expect(page.getByText(/^The maximum number of accounts per mailbox/)).toBeVisible();
  await expect(page.getByText('This username is already taken.')).toHaveCount(0);
  await expect(page.getByTestId('signup-username')).toHaveValue('');
  await page.getByTestId('signup-username').fill('newuser');
  await next.dblclick();
  await expect(page.getByText('Thank you for registering with Zolvant!')).toBeVisible();
  expect(sent(exchange, 'public/final_register')).toHaveLength(1);

  const [mail] = exchange.control.mails({ to: 'new.user@zolvant.example' });
  await page.goto(mail?.link ?? '');
  await expect(page.getByText('Your account has been confirmed')).toBeVisible();
  await logIn(page, 'new.user@zolvant.example', 'Never-leaked-1');
});

test('a mailed link leads to a new password', async ({ page, exchange }) => {
  const email = 'srp@zolvant.example';
  const field = page.getByTestId('forgot-password-email');
  const submit = page.getByTestId('reset-password');
  await openLogin(page, 'LoginModal');
  await page.getByTestId('login-forgot-password').click();
  await field.fill(email);
  await field.fill('');
  await expect(page.getByTestId('forgot-password-send')).toBeDisabled();
  await field.fill(email);
  await page.getByTestId('forgot-password-send').dblclick();
  await expect(page.getByText('We sent an email to reset your password')).toBeVisible();
  await expect(page.getByTestId('LoginModal.input.email')).toBeVisible();
  const [mail, ...more] = exchange.control.mails({ to: email });
  expect(more).toEqual([]);

  await page.goto('/?action=reset_password_confirmation&code=old');
  await expect(page.getByText('Invalid or expired code.')).toBeVisible();
  await expect(page.getByTestId('LoginModal.input.email')).toBeVisible();

  await page.goto(mail?.link ?? '');
  await page.getByTestId('new-password').fill(leaked);
  await page.getByTestId('repeated-password').fill(leaked);
  await expect(page.getByText(LEAKED)).toBeVisible();
  await expect(submit).toBeDisabled();
  await page.getByTestId('new-password').fill('My-new-password-1 ');
  await expect(submit).toBeDisabled();
  await page.getByTestId('repeated-password').fill('My-new-password-1');
  await submit.dblclick();
  await expect(page.getByText('The password has been changed.')).toBeVisible();
  expect(sent(exchange, 'public/reset_password')).toHaveLength(1);
  await logIn(page, email, 'My-new-password-1');
});

test('a new password waits for the second factor, and a further demand for one is no success', async ({
  page,
  exchange,
}) => {
  const email = 'secure@zolvant.example';
  const submit = page.getByTestId('reset-password');
  const confirm = async () => {
    await submit.click();
    await page.getByTestId('SecurityKeyModal.code').fill(totpCode('JBSWY3DPEHPK3PXP', Date.now()));
    await page.getByTestId('SecurityKeyModal.accept').click();
    await expect(page.getByTestId('SecurityKeyModal.code')).toHaveCount(0);
  };
  await fetch(`${exchange.url}/api/v2/public/ask_for_password_reset?email=${email}`);
  const [mail] = exchange.control.mails({ to: email });
  const validation = { method: 'public/reset_password_code_validation' };
  exchange.control.addFault({ ...validation, error: { code: 10028, message: 'busy' }, once: true });
  await page.goto(mail?.link ?? '');
  await page.getByTestId('new-password').fill('My-new-password-1');
  await page.getByTestId('repeated-password').fill('My-new-password-1');
  // A code that could not be checked is checked again
  await submit.click();
  await expect.poll(() => sent(exchange, validation.method).length).toBe(2);
  exchange.control.demandAgain({ account: email });
  await confirm();
  await expect(submit).toBeEnabled();
  await expect(page.getByText('The password has been changed.')).toHaveCount(0);
  await confirm();
  await expect(page.getByText('The password has been changed.')).toBeVisible();
});

test('a sign-up through Google needs a code of Google, and ends with a passkey', async ({ page, exchange }) => {
  await page.addInitScript(() => {
    const codes = [undefined, undefined, 'fresh@zolvant.example#1', 'fresh@zolvant.example#2'];
    const google = { isAvailable: async () => true, readCode: async () => codes.shift() };
    Object.assign(window, { socialLoginStandIn: { google } });
  });
  const authenticator = await addAuthenticator(page, { isEmpty: true });
  const next = page.getByTestId('signup-continue');
  await openLogin(page, 'SignupModal');
  await page.getByTestId('signup-google').click();
  await page.getByTestId('signup-username').fill('trader');
  await chooseCountry(page, 'Iceland');
  await page.getByRole('checkbox').click();
  await next.dblclick();
  await next.click();
  await expect(page.getByText('This username is already taken.')).toBeVisible();

  await page.getByTestId('signup-username').fill('fresh');
  await next.click();
  await page.getByTestId('setup-passkey').click();
  await page.getByTestId('AddTfaDrawer.continue').click();
  await expect(page.getByText('Security key was successfully added. Please log in')).toBeVisible();
  await expect(page.getByTestId('login-stack')).toHaveCount(0);
  expect(await authenticator.countPasskeys()).toBe(1);
  expect(sent(exchange, 'public/register')).toEqual([]);
  expect(sent(exchange, 'public/register_via_oauth')).toHaveLength(2);
});
