import type { Page } from '@playwright/test';
import { totpCode } from '../local-exchange/accounts/totp.ts';
import type { App } from './App.ts';
import { addAuthenticator } from './authenticator.ts';
import { expect, test } from './flow.ts';

const REFUSALS = [
  /Failed to load resource/,
  /^Login with a password/,
  /^No answer from a passkey/,
  /^(API key|OAuth) login failed/,
];

const REFUSED = 'Wrong username, password, 2FA or the account has not been activated yet.';
const OFFLINE = 'There seems to be an issue with your internet connection';

async function openLogin(app: App, params: object = {}) {
  await app.start();
  await app.open('LoginStack', { screen: 'LoginModal', params });
  await expect(app.find('LoginModal.input.email')).toBeVisible();
}

async function fillIn(app: App, email: string, password: string) {
  await app.find('LoginModal.input.email').fill(email);
  await app.find('LoginModal.input.password').fill(password);
}

const logIn = (app: App) => app.find('LoginModal.button.logIn');

async function expectWelcome(page: Page, username: string) {
  await expect(page.getByText(`Welcome back, ${username}!`)).toBeVisible();
  await expect(page.getByTestId('login-stack')).toHaveCount(0);
  await expect(page.getByText('Connecting...')).toHaveCount(0);
}

test('a refused password has to be changed before the next attempt, but not after a lost connection', async ({
  app,
  page,
  console,
  exchange,
}) => {
  console.allowed.push(...REFUSALS);
  await openLogin(app);
  await fillIn(app, 'trader@zolvant.example', 'wrong');
  await logIn(app).click();
  await expect(page.getByText(REFUSED)).toBeVisible();
  await expect(logIn(app)).toBeDisabled();
  await app.press('LoginModal.switch.tfa');
  await expect(logIn(app)).toBeDisabled();
  await app.press('LoginModal.switch.tfa');

  await fillIn(app, 'trader@zolvant.example', 'Trader-demo-1');
  await page.route('**/api/v2', (route) => route.abort(), { times: 1 });
  await logIn(app).click();
  await expect(page.getByText(OFFLINE)).toBeVisible();

  exchange.control.forgetRequests();
  await logIn(app).dblclick();
  await expectWelcome(page, 'trader');
  // One login takes two requests
  expect(app.sent('public/login')).toHaveLength(2);
});

test('a code or a passkey proves an account with a second factor', async ({ app, page, console }) => {
  console.allowed.push(...REFUSALS);
  const authenticator = await addAuthenticator(page);
  await openLogin(app);
  await fillIn(app, 'secure@zolvant.example', 'Secure-demo-1');
  await app.press('LoginModal.switch.tfa');
  await authenticator.refuse();
  await logIn(app).click();
  await expect(page.getByText(REFUSED)).toBeVisible();
  // The user may have cancelled the prompt
  await expect(logIn(app)).toBeEnabled();
  await authenticator.refuse(false);
  await logIn(app).click();
  await expectWelcome(page, 'secure_user');

  await page.context().clearCookies();
  await page.evaluate(() => localStorage.clear());
  await openLogin(app);
  await fillIn(app, 'secure@zolvant.example', 'Secure-demo-1');
  await app.press('LoginModal.switch.tfa');
  await page.getByText('2FA Code', { exact: true }).click();
  const code = app.find('LoginModal.input.tfa');
  await code.fill('000');
  await logIn(app).click();
  await expect(page.getByText(REFUSED)).toBeVisible();
  await code.fill(totpCode('JBSWY3DPEHPK3PXP', Date.now()));
  await logIn(app).click();
  await expectWelcome(page, 'secure_user');
});

test('an API key logs in, typed or read from a QR code', async ({ app, page, exchange, console }) => {
  console.allowed.push(...REFUSALS);
  await openLogin(app);
  await app.press('login-by-api');
  await app.find('loginByAPI.clientId').fill(' demo-read');
  await app.find('loginByAPI.clientSecret').fill('wrong');
  await app.press('loginByAPI.logIn');
  await expect(page.getByText('Wrong API credentials')).toBeVisible();
  await app.find('loginByAPI.clientSecret').fill('demo-read-secret ');
  await app.press('loginByAPI.logIn');
  await expectWelcome(page, 'trader');

  await page.evaluate(() => localStorage.clear());
  await openLogin(app);
  await app.press('login-by-api');
  await app.press('loginByAPI.scan');
  const camera = app.find('camera-stand-in');
  exchange.control.forgetRequests();
  await camera.fill('demo-full');
  await camera.press('Enter');
  await expect(page.getByText('Invalid QR-code.')).toBeVisible();
  expect(app.sent('public/auth')).toEqual([]);
  await app.press('loginByQR.tryAgain');
  await camera.fill('demo-full:demo-full-secret:more');
  // A camera reports a code for as long as it sees it
  await page.keyboard.press('Enter');
  await page.keyboard.press('Enter');
  await expectWelcome(page, 'trader');
  expect(app.sent('public/auth')).toHaveLength(1);
});

test('a Google account without a second factor gets one, and logs in with it', async ({
  app,
  page,
  exchange,
  console,
}) => {
  console.allowed.push(...REFUSALS);
  await addAuthenticator(page, { isEmpty: true });
  await page.addInitScript(() => {
    let codes = 0;
    const google = { isAvailable: async () => true, readCode: async () => `newcomer@zolvant.example#${++codes}` };
    Object.assign(window, { socialLoginStandIn: { google } });
  });
  await openLogin(app, { virtualIsTest: true });
  await expect(app.find('login-by-google')).toHaveCount(0);
  await app.press('login-env-switch');
  const google = app.find('login-by-google');
  await google.click();
  await app.press('AddKeySection.passkey');
  await app.press('AddTfaDrawer.continue');
  await expect(page.getByText('Security key was successfully added. Please log in')).toBeVisible();
  exchange.control.forgetRequests();
  await google.dblclick();
  await app.press('SecurityKeyModal.confirmWithPasskey');
  await expect(app.find('login-stack')).toHaveCount(0);
  // The first is answered with a request for the second factor, which the other one carries
  expect(app.sent('public/get_oauth_token')).toHaveLength(2);
});

test('a login that has expired on the test network restarts the app there', async ({ app, page, exchange }) => {
  await openLogin(app, { expiredEmail: 'trader@zolvant.example', virtualIsTest: true });
  await expect(page.getByText('Your session has expired.')).toBeVisible();
  await expect(app.find('LoginModal.input.email')).toHaveValue('trader@zolvant.example');
  await expect(page.getByText('Switch to Mainnet')).toBeVisible();
  await app.press('login-by-api');
  await app.find('loginByAPI.clientId').fill('demo-full');
  await app.find('loginByAPI.clientSecret').fill('demo-full-secret');
  const restart = page.waitForEvent('domcontentloaded');
  await app.press('loginByAPI.logIn');
  await restart;
  exchange.control.forgetRequests();
  await expect.poll(() => app.sent('private/get_account_summaries').length).toBeTruthy();
  await expect(page.getByText('Connecting...')).toHaveCount(0);
  await app.open('LoginStack');
  await expect(page.getByText('Switch to Mainnet')).toBeVisible();
});

test('a login survives a restart, and so does a logout', async ({ app, page }) => {
  await app.start();
  await page.getByText('Log in', { exact: true }).click();
  await app.find('LoginModal.input.email').fill('trader@zolvant.example');
  await page.keyboard.press('Enter');
  await page.keyboard.type('Trader-demo-1');
  await page.keyboard.press('Enter');
  await expectWelcome(page, 'trader');
  await page.reload();
  await app.logOut();
  await page.reload();
  await app.isReady();
  await expect(page.getByText('Welcome to Zolvant')).toBeVisible();
});

test('a double tap on the cross of the login only closes it', async ({ app }) => {
  await app.start();
  await app.open('LoginStack');
  await app.find('closeModalButton').dblclick();
  await expect(app.find('login-stack')).toHaveCount(0);
  // Not the announcements, whose button is below the cross
  expect((await app.route()).name).toBe('HomeScreen');
});
