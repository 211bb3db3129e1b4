import type { Locator, Page } from '@playwright/test';
import { DEMO_LOGINS } from '../local-exchange/accounts/demoLogins.ts';
import { totpCode } from '../local-exchange/accounts/totp.ts';
import type { App } from './App.ts';
import { type Authenticator, addAuthenticator } from './authenticator.ts';
import { expect, test } from './flow.ts';

const NOT_CARRIED_OUT = 'Your request was not carried out. Please try again.';
const REMOVAL = 'private/deactivate_security_key';

const cards = (page: Page) => page.locator('[data-testid^="SecurityKey."]:not([data-testid$=".remove"])');
const codeField = (page: Page) => page.getByTestId('SecurityKeyModal.code');

let authenticator: Authenticator;

async function openKeys(app: App) {
  await app.open('SecurityKeysScreen');
  await expect(app.find('AddKeySection.otp')).toBeVisible();
}

/** Swipes a card aside and presses the button behind it. */
async function remove(app: App, card: Locator) {
  await app.swipe(card, { x: 300, y: 20 }, { x: -120 });
  await card.getByRole('button', { name: 'Remove' }).click();
}

test.beforeEach(async ({ page }) => {
  authenticator = await addAuthenticator(page);
});

test('an account adds an authenticator app, then a passkey, and removes the app again', async ({
  app,
  page,
  exchange,
  console,
}) => {
  console.allowed.push(/^No passkey was added/);
  await app.start({ as: 'trader' });
  await openKeys(app);
  const next = app.find('AddTfaDrawer.continue');
  const name = app.find('AddTfaDrawer.name');
  const secretText = app.find('ActivationCode.secret');

  await app.press('AddKeySection.otp');
  await name.fill('My app');
  await expect(next).toBeDisabled();
  await name.fill('App');
  const activation = { method: 'private/get_security_key_activation_data', once: true };
  exchange.control.addFault({ ...activation, error: { code: 11049, message: 'bad_arguments' } });
  await next.click();
  await expect(page.getByText(NOT_CARRIED_OUT)).toBeVisible();
  await next.click();
  const secret = (await secretText.textContent()) ?? '';
  await page.keyboard.type('000000');
  await next.click();
  await expect(page.getByText('The 6 digit code is invalid, please try again')).toBeVisible();
  // The closed sheet is still sliding away
  await expect(secretText).toHaveCount(1);
  await expect(secretText).toHaveText(secret);
  await page.keyboard.type(totpCode(secret, Date.now()));
  await next.click();
  await expect(page.getByText('Security key was successfully added')).toBeVisible();
  await expect(cards(page)).toHaveText([/^2FAApp/]);

  await app.press('AddKeySection.passkey');
  await name.fill('App');
  await expect(app.find('AddTfaDrawer.hint')).toHaveText('Security key with specified name already exists');
  await name.fill('Phone');
  await expect(page.getByText(NOT_CARRIED_OUT)).toHaveCount(0);
  exchange.control.addFault({ ...activation, error: { code: 11049, message: 'bad_arguments' } });
  await next.click();
  await expect(page.getByText(NOT_CARRIED_OUT)).toBeVisible();
  await expect(name).toHaveCount(1);
  await expect(name).toHaveValue('Phone');
  await authenticator.refuse();
  await next.click();
  await expect(name).toHaveCount(0);
  await authenticator.refuse(false);
  await app.press('AddKeySection.passkey');
  await expect(next).toBeEnabled();
  await expect(name).toHaveValue('Phone');
  await expect(page.getByText('No answer came to your request.')).toHaveCount(0);
  exchange.control.addFault({
    method: 'private/activate_security_key',
    error: { code: 13020, message: 'no' },
    once: true,
  });
  await next.click();
  await expect(page.getByText('Adding new key failed.')).toBeVisible();
  await expect(name).toHaveCount(1);
  await expect(name).toHaveValue('Phone');
  await next.click();
  await codeField(page).fill(totpCode(secret, Date.now()));
  await app.press('SecurityKeyModal.accept');
  await expect(cards(page)).toHaveText([/^PasskeyPhone/, /^2FAApp/]);

  await remove(app, app.find('SecurityKey.App'));
  await app.press('SecurityKeyModal.confirmWithPasskey');
  await expect(page.getByText('Security key has been removed')).toBeVisible();
  await expect(cards(page)).toHaveText([/^PasskeyPhone/]);
});

test('a code can be corrected and pasted, and after five minutes the setup ends', async ({ app, page }) => {
  await page.clock.install();
  await app.start({ as: 'trader' });
  await openKeys(app);
  await app.press('AddKeySection.otp');
  await app.find('AddTfaDrawer.name').fill('App');
  await app.press('AddTfaDrawer.continue');

  const fields = app.find(/^OtpCodeInput/);
  const expectCode = (code: string) =>
    expect
      .poll(() => fields.evaluateAll((all: HTMLInputElement[]) => all.map(({ value }) => value).join('')))
      .toBe(code);
  await expect(fields.first()).toBeFocused();
  await page.keyboard.type('1234');
  await page.keyboard.press('Backspace');
  await page.keyboard.type('9');
  await expectCode('1239');
  await fields.nth(1).fill('654 321');
  await expectCode('654321');

  await page.clock.fastForward('05:01');
  await expect(page.getByText('The 2FA setup was not completed within the allowed time.')).toBeVisible();
  await expect(fields).toHaveCount(0);
  await app.press('AddKeySection.otp');
  await expect(app.find('AddTfaDrawer.name')).toHaveValue('');
});

test('a confirmed removal is sent once, whatever is pressed meanwhile', async ({ app, page, exchange, console }) => {
  console.allowed.push(/^No answer from a passkey/, /^The trusted sessions were not loaded/);
  const { email, password, tfaSecret = '' } = DEMO_LOGINS.find(({ username }) => username === 'secure_user') ?? {};
  await app.start();
  await app.open('LoginStack');
  await app.find('LoginModal.input.email').fill(email ?? '');
  await app.find('LoginModal.input.password').fill(password ?? '');
  await app.press('LoginModal.switch.tfa');
  await app.press('LoginModal.button.logIn');
  await expect(app.find('login-stack')).toHaveCount(0);
  const method = 'private/get_remembered_secure_devices';
  exchange.control.addFault({ method, error: { code: 10028, message: 'busy' } });
  await openKeys(app);
  await expect(cards(page)).toHaveText([/^PasskeyPasskey/, /^2FAAuthenticator/]);
  await expect(page.getByText('Something went wrong when refreshing')).toBeVisible();
  exchange.control.clearFaults({ method });

  const card = app.find('SecurityKey.Passkey');
  const accept = app.find('SecurityKeyModal.accept');
  const passkey = app.find('SecurityKeyModal.confirmWithPasskey');
  const removed = page.getByText('Security key has been removed');

  await test.step('a cancelled passkey prompt leaves the choice of keys open, and being asked for a key again is no success', async () => {
    await remove(app, card);
    await authenticator.refuse();
    await passkey.click();
    await expect(passkey).toBeEnabled();
    expect(app.sent(REMOVAL)).toHaveLength(1);
    exchange.control.askSecondFactorTwice({ account: 'secure_user' });
    await codeField(page).fill(totpCode(tfaSecret, Date.now()));
    await accept.click();
    await expect(codeField(page)).toHaveCount(0);
    await expect(card).toBeVisible();
    await expect(removed).toHaveCount(0);
  });

  await test.step('nothing can be pressed until the answer', async () => {
    exchange.control.forgetRequests();
    await card.getByRole('button', { name: 'Remove' }).click();
    await expect(codeField(page)).toHaveValue('');
    await codeField(page).fill(totpCode(tfaSecret, Date.now()));
    exchange.control.addFault({ method: REMOVAL, isHeld: true });
    await accept.dblclick();
    await app.find('SecurityKeyModal.cancel').click({ force: true });
    await app.find('SecurityKeyModal.close').click({ force: true });
    await page.mouse.click(200, 20);
    await page.keyboard.press('Escape');
    await expect(codeField(page)).toBeVisible();
    exchange.control.clearFaults({ method: REMOVAL });
    await expect(removed).toBeVisible();
    expect(app.sent(REMOVAL)).toHaveLength(2);
    await expect(cards(page)).toHaveText([/^2FAAuthenticator/]);
  });

  await test.step('a session is forgotten without a second factor', async () => {
    await remove(app, app.find('TrustedSession.device-1'));
    await expect(app.find('TrustedSession.device-1')).toHaveCount(0);
    await expect(app.find('TrustedSession.device-2')).toBeVisible();
  });

  await test.step('after a lost answer the list shows the outcome, and a message stays', async () => {
    const method = 'private/forget_secure_devices';
    exchange.control.addFault({ method, isLost: true });
    await remove(app, app.find('TrustedSession.device-2'));
    await expect.poll(() => exchange.control.requests({ method }).length).toBe(2);
    exchange.control.dropConnections();
    await expect(page.getByText('No answer came to your request.')).toBeVisible();
    await expect(app.find('TrustedSession.device-2')).toHaveCount(0);
    expect(exchange.control.requests({ method })).toHaveLength(2);
  });
});
