import type { Page } from '@playwright/test';
import { totpCode } from '../local-exchange/accounts/totp.ts';
import type { RunningExchange } from '../local-exchange/server.ts';
import { addAuthenticator } from './authenticator.ts';
import { expect, test } from './flow.ts';

declare const appNavigation: { navigate: (name: string, params?: object) => void };

const REFUSALS = [
  /Failed to load resource/,
  /^Login with a password/,
  /^No answer from a passkey/,
  /^(API key|OAuth) login failed/,
];

const REFUSED = 'Wrong username, password, 2FA or the account has not been activated yet.';
const OFFLINE = 'There seems to be an issue with your internet connection';

async function openLogin(page: Page, params: object = {}) {
  await page.goto('/');
  await expect(page.getByTestId('index-price')).toHaveText(/\d/);
  await page.evaluate((params) => appNavigation.navigate('LoginStack', { screen: 'LoginModal', params }), params);
  await expect(page.getByTestId('LoginModal.input.email')).toBeVisible();
}

async function fillIn(page: Page, email: string, password: string) {
  await page.getByTestId('LoginModal.input.email').fill(email);
  await page.getByTestId('LoginModal.input.password').fill(password);
}

const logIn = (page: Page) => page.getByTestId('LoginModal.button.logIn');

async function expectWelcome(page: Page, username: string) {
  await expect(page.getByText(`Welcome back, ${username}!`)).toBeVisible();
  await expect(page.getByTestId('login-stack')).toHaveCount(0);
  await expect(page.getByText('Connecting...')).toHaveCount(0);
}

test('a password that was refused has to change before the next try, a lost line does not count', async ({
  page,
  exchange,
  console,
}) => {
  console.allowed.push(...REFUSALS);
  await openLogin(page);
  await fillIn(page, 'trader@zolvant.example', 'wrong');
  await logIn(page).click();
  await expect(page.getByText(REFUSED)).toBeVisible();
  await expect(logIn(page)).toBeDisabled();
  await page.getByTestId('LoginModal.switch.tfa').click();
  await expect(logIn(page)).toBeDisabled();
  await page.getByTestId('LoginModal.switch.tfa').click();

  await fillIn(page, 'trader@zolvant.example', 'Trader-demo-1');
  await page.route('**/api/v2', (route) => route.abort(), { times: 1 });
  await logIn(page).click();
  await expect(page.getByText(OFFLINE)).toBeVisible();

  exchange.control.forgetRequests();
  await logIn(page).dblclick();
  await expectWelcome(page, 'trader');
  // One login has two steps
  expect(exchange.control.requests({ method: 'public/login' })).toHaveLength(2);
});

test('a code or a passkey proves an account with a second factor', async ({ page, console }) => {
  console.allowed.push(...REFUSALS);
  const authenticator = await addAuthenticator(page);
  await openLogin(page);
  await fillIn(page, 'secure@zolvant.example', 'Secure-demo-1');
  await page.getByTestId('LoginModal.switch.tfa').click();
  await authenticator.refuse();
  await logIn(page).click();
  await expect(page.getByText(REFUSED)).toBeVisible();
  // The user may have cancelled the prompt
  await expect(logIn(page)).toBeEnabled();
  await authenticator.refuse(false);
  await logIn(page).click();
  await expectWelcome(page, 'secure_user');

  await page.context().clearCookies();
  await page.evaluate(() => localStorage.clear());
  await openLogin(page);
  await fillIn(page, 'secure@zolvant.example', 'Secure-demo-1');
  await page.getByTestId('LoginModal.switch.tfa').click();
  await page.getByText('2FA Code', { exact: true }).click();
  const code = page.getByTestId('LoginModal.input.tfa');
  await code.fill('000');
  await logIn(page).click();
  await expect(page.getByText(REFUSED)).toBeVisible();
  await code.fill(totpCode('JBSWY3DPEHPK3PXP', Date.now()));
  await logIn(page).click();
  await expectWelcome(page, 'secure_user');
});

const keyLogins = (exchange: RunningExchange) => exchange.control.requests({ method: 'public/auth' });

test('an API key logs in, typed or read from a QR code', async ({ page, exchange, console }) => {
  console.allowed.push(...REFUSALS);
  await openLogin(page);
  await page.getByTestId('login-by-api').click();
  await page.getByTestId('loginByAPI.clientId').fill(' demo-read');
  await page.getByTestId('loginByAPI.clientSecret').fill('wrong');
  await page.getByTestId('loginByAPI.logIn').click();
  await expect(page.getByText('Wrong API credentials')).toBeVisible();
  await page.getByTestId('loginByAPI.clientSecret').fill('demo-read-secret ');
  await page.getByTestId('loginByAPI.logIn').click();
  await expectWelcome(page, 'trader');

  await page.evaluate(() => localStorage.clear());
  await openLogin(page);
  await page.getByTestId('login-by-api').click();
  await page.getByTestId('loginByAPI.scan').click();
  const camera = page.getByTestId('camera-stand-in');
  exchange.control.forgetRequests();
  await camera.fill('demo-full');
  await camera.press('Enter');
  await expect(page.getByText('Invalid QR-code.')).toBeVisible();
  expect(keyLogins(exchange)).toEqual([]);
  await page.getByTestId('loginByQR.tryAgain').click();
  await camera.fill('demo-full:demo-full-secret:more');
  // A camera reports a code for as long as it sees it
  await page.keyboard.press('Enter');
  await page.keyboard.press('Enter');
  await expectWelcome(page, 'trader');
  expect(keyLogins(exchange)).toHaveLength(1);
});

test('a Google account without a second factor gets one, and logs in with it', async ({ page, exchange, console }) => {
  console.allowed.push(...REFUSALS);
  await addAuthenticator(page, { isEmpty: true });
  await page.addInitScript(() => {
    let codes = 0;
    const google = { isAvailable: async () => true, readCode: async () => `newcomer@zolvant.example#${++codes}` };
    Object.assign(window, { socialLoginStandIn: { google } });
  });
  await openLogin(page, { virtualIsTest: true });
  await expect(page.getByTestId('login-by-google')).toHaveCount(0);
  await page.getByTestId('login-env-switch').click();
  const google = page.getByTestId('login-by-google');
  await google.click();
  await page.getByTestId('AddKeySection.passkey').click();
  await page.getByTestId('AddTfaDrawer.continue').click();
  await expect(page.getByText('Security key was successfully added. Please log in')).toBeVisible();
  exchange.control.forgetRequests();
  await google.dblclick();
  await page.getByTestId('SecurityKeyModal.confirmWithPasskey').click();
  await expect(page.getByTestId('login-stack')).toHaveCount(0);
  // The demand for the second factor, and its answer
  expect(exchange.control.requests({ method: 'public/get_oauth_token' })).toHaveLength(2);
});

test('a login that ran out on the test network starts the app anew there', async ({ page, exchange }) => {
  await openLogin(page, { expiredEmail: 'trader@zolvant.example', virtualIsTest: true });
  await expect(page.getByText('Your session has expired.')).toBeVisible();
  await expect(page.getByTestId('LoginModal.input.email')).toHaveValue('trader@zolvant.example');
  await expect(page.getByText('Switch to Mainnet')).toBeVisible();
  await page.getByTestId('login-by-api').click();
  await page.getByTestId('loginByAPI.clientId').fill('demo-full');
  await page.getByTestId('loginByAPI.clientSecret').fill('demo-full-secret');
  const restart = page.waitForEvent('domcontentloaded');
  await page.getByTestId('loginByAPI.logIn').click();
  await restart;
  exchange.control.forgetRequests();
  await expect.poll(() => exchange.control.requests({ method: 'private/get_account_summaries' }).length).toBeTruthy();
  await expect(page.getByText('Connecting...')).toHaveCount(0);
  await page.evaluate(() => appNavigation.navigate('LoginStack'));
  await expect(page.getByText('Switch to Mainnet')).toBeVisible();
});

test('a login lasts over a restart, and so does a logout', async ({ page }) => {
  await page.goto('/');
  await page.getByText('Log in', { exact: true }).click();
  await fillIn(page, 'trader@zolvant.example', 'Trader-demo-1');
  await logIn(page).click();
  await expectWelcome(page, 'trader');
  await page.reload();
  await page.getByText('Log out').click();
  await expect(page.getByText('Welcome to Zolvant')).toBeVisible();
  await page.reload();
  await expect(page.getByTestId('connection-state')).toHaveText('connected');
  await expect(page.getByText('Welcome to Zolvant')).toBeVisible();
});
