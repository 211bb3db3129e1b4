import type { Page } from '@playwright/test';
import { totpCode } from '../local-exchange/accounts/totp.ts';
import { BREACHED_PASSWORDS } from '../local-exchange/services/breachedPasswords.ts';
import type { App } from './App.ts';
import { addAuthenticator } from './authenticator.ts';
import { expect, test } from './flow.ts';

const LEAKED = /^This password appears in a public lists/;
const [leaked = ''] = BREACHED_PASSWORDS;

async function openLogin(app: App, screen: string) {
  await app.start();
  await app.open('LoginStack', { screen });
}

async function chooseCountry(page: Page, name: string) {
  await page.getByText('Country of residence').locator('..').getByRole('button').click();
  await page.getByTestId('country-search').fill(name.toUpperCase());
  await page.getByRole('radio', { name, exact: true }).click();
  await expect(page.getByTestId('country-search')).toHaveCount(0);
}

test('a new user signs up with a password that has not leaked, and logs in', async ({
  app,
  page,
  exchange,
  console,
}) => {
  console.allowed.push(/^The password was not checked/, /status of 503/);
  const password = app.find('signup-password');
  const next = app.find('signup-continue');
  await openLogin(app, 'LoginModal');
  await app.press('login-sign-up');
  await next.click();
  await expect(page.getByText('The email provided is invalid.')).toBeVisible();
  await app.find('signup-email').fill(' New.User@Zolvant.example');
  await chooseCountry(page, 'North Korea');
  await page.getByRole('checkbox').click();
  await next.click();

  await app.find('signup-username').fill('newuser');
  await password.fill(leaked);
  await app.find('signup-confirm-password').fill(leaked);
  await expect(page.getByText(LEAKED)).toBeVisible();
  await next.click();

  const check = { method: 'breached-passwords' };
  const choosePassword = async (text: string) => {
    await password.fill(`${text} `);
    await app.find('signup-confirm-password').fill(text);
    await next.click();
  };
  // A sign-up that still waits for the check isn't sent once the user corrects something
  for (const [index, correct] of [
    () => app.find('signup-username').fill('newuser1'),
    () => app.press('title-back'),
  ].entries()) {
    exchange.control.addFault({ ...check, isHeld: true });
    await choosePassword(`Not-yet-checked-${index}`);
    await expect(next).toBeDisabled();
    await correct();
    exchange.control.clearFaults();
    await expect(next).toBeEnabled();
  }
  await next.click();

  exchange.control.addFault({ ...check, error: { code: 1, message: 'down' } });
  await choosePassword('Never-leaked-1');
  await expect(page.getByText('Your password could not be checked')).toBeVisible();
  expect(app.sent('public/register')).toEqual([]);
  exchange.control.clearFaults();
  await next.click();
  await expect(page.getByText(/Residents from North Korea are not allowed/)).toBeVisible();
  await expect(app.find('signup-email')).toHaveValue('new.user@zolvant.example');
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
  await expect(app.find('signup-username')).toHaveValue('');
  await app.find('signup-username').fill('newuser');
  await next.dblclick();
  await expect(page.getByText('Thank you for registering with Zolvant!')).toBeVisible();
  expect(app.sent('public/final_register')).toHaveLength(1);

  const [mail] = exchange.control.mails({ to: 'new.user@zolvant.example' });
  await page.goto(mail?.link ?? '');
  await expect(page.getByText('Your account has been confirmed')).toBeVisible();
  await app.logIn({ email: 'new.user@zolvant.example', password: 'Never-leaked-1' });
});

test('a mailed link lets the user set a new password', async ({ app, page, exchange }) => {
  const email = 'srp@zolvant.example';
  const field = app.find('forgot-password-email');
  const submit = app.find('reset-password');
  await openLogin(app, 'LoginModal');
  await app.press('login-forgot-password');
  await field.fill(email);
  await field.fill('');
  await expect(app.find('forgot-password-send')).toBeDisabled();
  await field.fill(email);
  await app.find('forgot-password-send').dblclick();
  await expect(page.getByText('We sent an email to reset your password')).toBeVisible();
  await expect(app.find('LoginModal.input.email')).toBeVisible();
  const [mail, ...more] = exchange.control.mails({ to: email });
  expect(more).toEqual([]);

  await page.goto('/?action=reset_password_confirmation&code=old');
  await expect(page.getByText('Invalid or expired code.')).toBeVisible();
  await expect(app.find('LoginModal.input.email')).toBeVisible();

  await page.goto(mail?.link ?? '');
  await app.find('new-password').fill(leaked);
  await app.find('repeated-password').fill(leaked);
  await expect(page.getByText(LEAKED)).toBeVisible();
  await expect(submit).toBeDisabled();
  await app.find('new-password').fill('My-new-password-1 ');
  await expect(submit).toBeDisabled();
  await app.find('repeated-password').fill('My-new-password-1');
  await submit.dblclick();
  await expect(page.getByText('The password has been changed.')).toBeVisible();
  expect(app.sent('public/reset_password')).toHaveLength(1);
  await app.logIn({ email, password: 'My-new-password-1' });
});

test('a new password waits for the second factor, and being asked for one again is no success', async ({
  app,
  page,
  exchange,
}) => {
  const email = 'secure@zolvant.example';
  const submit = app.find('reset-password');
  const confirm = async () => {
    await submit.click();
    await app.find('SecurityKeyModal.code').fill(totpCode('JBSWY3DPEHPK3PXP', Date.now()));
    await app.press('SecurityKeyModal.accept');
    await expect(app.find('SecurityKeyModal.code')).toHaveCount(0);
  };
  await fetch(`${exchange.url}/api/v2/public/ask_for_password_reset?email=${email}`);
  const [mail] = exchange.control.mails({ to: email });
  const validation = { method: 'public/reset_password_code_validation' };
  exchange.control.addFault({ ...validation, error: { code: 11049, message: 'bad_arguments' }, once: true });
  await page.goto(mail?.link ?? '');
  await expect(page.getByText('Your request was not carried out.')).toBeVisible();
  await app.find('new-password').fill('My-new-password-1');
  await app.find('repeated-password').fill('My-new-password-1');
  exchange.control.askSecondFactorTwice({ account: email });
  await confirm();
  // The code could not be checked at first
  expect(app.sent(validation.method)).toHaveLength(2);
  await expect(submit).toBeEnabled();
  await expect(page.getByText('The password has been changed.')).toHaveCount(0);
  await confirm();
  await expect(page.getByText('The password has been changed.')).toBeVisible();
});

test('a sign-up through Google is sent only with a code from Google, and ends with a passkey', async ({
  app,
  page,
}) => {
  await page.addInitScript(() => {
    const codes = [undefined, undefined, 'fresh@zolvant.example#1', 'fresh@zolvant.example#2'];
    const google = { isAvailable: async () => true, readCode: async () => codes.shift() };
    Object.assign(window, { socialLoginStandIn: { google } });
  });
  const authenticator = await addAuthenticator(page, { isEmpty: true });
  const next = app.find('signup-continue');
  await openLogin(app, 'SignupModal');
  await app.press('signup-google');
  await app.find('signup-username').fill('trader');
  await chooseCountry(page, 'Iceland');
  await page.getByRole('checkbox').click();
  await next.dblclick();
  await next.click();
  await expect(page.getByText('This username is already taken.')).toBeVisible();

  await app.find('signup-username').fill('fresh');
  await next.click();
  await app.press('setup-passkey');
  await app.press('AddTfaDrawer.continue');
  await expect(page.getByText('Security key was successfully added. Please log in')).toBeVisible();
  await expect(app.find('login-stack')).toHaveCount(0);
  expect(await authenticator.countPasskeys()).toBe(1);
  expect(app.sent('public/register')).toEqual([]);
  expect(app.sent('public/register_via_oauth')).toHaveLength(2);
});
