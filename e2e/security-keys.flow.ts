import type { Locator, Page } from '@playwright/test';
import { DEMO_LOGINS } from '../local-exchange/accounts/demoLogins.ts';
import { totpCode } from '../local-exchange/accounts/totp.ts';
import { type Authenticator, addAuthenticator } from './authenticator.ts';
import { expect, test } from './flow.ts';
import { storeLogin } from './storedLogin.ts';
import { swipe } from './swipe.ts';

declare const appNavigation: { navigate: (name: string) => void };

const REMOVAL = 'private/deactivate_security_key';

const cards = (page: Page) => page.locator('[data-testid^="SecurityKey."]:not([data-testid$=".remove"])');
const codeField = (page: Page) => page.getByTestId('SecurityKeyModal.code');

let authenticator: Authenticator;

async function openKeys(page: Page) {
  await expect(page.getByTestId('index-price')).toHaveText(/\d/);
  await page.evaluate(() => appNavigation.navigate('SecurityKeysScreen'));
  await expect(page.getByTestId('AddKeySection.otp')).toBeVisible();
}

/** Slides a card aside and presses the button behind it. */
async function remove(page: Page, card: Locator) {
  await expect(page.getByLabel('Bottom sheet backdrop')).toHaveCount(0);
  // Away from the toasts
  await card.evaluate((element) => element.scrollIntoView({ block: 'center' }));
  const box = await card.boundingBox();
  if (!box) throw new Error('The card is not on the page');
  await swipe(page, { x: box.x + box.width - 30, y: box.y + 20 }, { x: -120 });
  await card.getByRole('button').click();
}

test.beforeEach(async ({ page }) => {
  authenticator = await addAuthenticator(page);
});

test('an account gets its first authenticator app, then a passkey, and loses the app again', async ({
  page,
  exchange,
  console,
}) => {
  console.allowed.push(/^No passkey was added/);
  await storeLogin(page, exchange);
  await page.goto('/');
  await openKeys(page);
  const next = page.getByTestId('AddTfaDrawer.continue');
  const name = page.getByTestId('AddTfaDrawer.name');
  const secretText = page.getByTestId('ActivationCode.secret');

  await page.getByTestId('AddKeySection.otp').click();
  await name.fill('My app');
  await expect(next).toBeDisabled();
  await name.fill('App');
  await next.click();
  const secret = (await secretText.textContent()) ?? '';
  await page.keyboard.type('000000');
  await next.click();
  await expect(page.getByText('The 6 digit code is invalid, please try again')).toBeVisible();
  // The sheet that was left is still sliding away
  await expect(secretText).toHaveCount(1);
  await expect(secretText).toHaveText(secret);
  await page.keyboard.type(totpCode(secret, Date.now()));
  await next.click();
  await expect(page.getByText('Security key was successfully added')).toBeVisible();
  await expect(cards(page)).toHaveText([/^2FAApp/]);

  await page.getByTestId('AddKeySection.passkey').click();
  await name.fill('App');
  await expect(page.getByTestId('AddTfaDrawer.hint')).toHaveText('Security key with specified name already exists');
  await name.fill('Phone');
  exchange.control.addFault({
    method: 'private/activate_security_key',
    error: { code: 13020, message: 'no' },
    once: true,
  });
  await next.click();
  await expect(page.getByText('Adding new key failed.')).toBeVisible();
  await expect(name).toHaveValue('Phone');
  await next.click();
  await codeField(page).fill(totpCode(secret, Date.now()));
  await page.getByTestId('SecurityKeyModal.accept').click();
  await expect(cards(page)).toHaveText([/^PasskeyPhone/, /^2FAApp/]);

  await remove(page, page.getByTestId('SecurityKey.App'));
  await page.getByTestId('SecurityKeyModal.confirmWithPasskey').click();
  await expect(page.getByText('Security key has been removed')).toBeVisible();
  await expect(cards(page)).toHaveText([/^PasskeyPhone/]);
});

test('a code can be corrected and pasted, and after five minutes the setup ends', async ({ page, exchange }) => {
  await page.clock.install();
  await storeLogin(page, exchange);
  await page.goto('/');
  await openKeys(page);
  await page.getByTestId('AddKeySection.otp').click();
  await page.getByTestId('AddTfaDrawer.name').fill('App');
  await page.getByTestId('AddTfaDrawer.continue').click();

  const fields = page.getByTestId(/^OtpCodeInput/);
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
  await page.getByTestId('AddKeySection.otp').click();
  await expect(page.getByTestId('AddTfaDrawer.name')).toHaveValue('');
});

test('a removal that was confirmed goes out once, whatever is pressed meanwhile', async ({
  page,
  exchange,
  console,
}) => {
  console.allowed.push(/^No answer from a passkey/);
  const { email, password, tfaSecret = '' } = DEMO_LOGINS.find(({ username }) => username === 'secure_user') ?? {};
  await page.goto('/');
  await expect(page.getByTestId('index-price')).toHaveText(/\d/);
  await page.evaluate(() => appNavigation.navigate('LoginStack'));
  await page.getByTestId('LoginModal.input.email').fill(email ?? '');
  await page.getByTestId('LoginModal.input.password').fill(password ?? '');
  await page.getByTestId('LoginModal.switch.tfa').click();
  await page.getByTestId('LoginModal.button.logIn').click();
  await expect(page.getByTestId('login-stack')).toHaveCount(0);
  await openKeys(page);
  await expect(cards(page)).toHaveText([/^PasskeyPasskey/, /^2FAAuthenticator/]);

  const card = page.getByTestId('SecurityKey.Passkey');
  const accept = page.getByTestId('SecurityKeyModal.accept');
  const passkey = page.getByTestId('SecurityKeyModal.confirmWithPasskey');
  const removed = page.getByText('Security key has been removed');

  await test.step('a cancelled passkey prompt leaves the choice, a second demand is no success', async () => {
    await remove(page, card);
    await authenticator.refuse();
    await passkey.click();
    await expect(passkey).toBeEnabled();
    expect(exchange.control.requests({ method: REMOVAL })).toHaveLength(1);
    exchange.control.demandAgain({ account: 'secure_user' });
    await codeField(page).fill(totpCode(tfaSecret, Date.now()));
    await accept.click();
    await expect(codeField(page)).toHaveCount(0);
    await expect(card).toBeVisible();
    await expect(removed).toHaveCount(0);
  });

  await test.step('nothing can be pressed until the answer', async () => {
    exchange.control.forgetRequests();
    await card.getByRole('button').click();
    await expect(codeField(page)).toHaveValue('');
    await codeField(page).fill(totpCode(tfaSecret, Date.now()));
    exchange.control.addFault({ method: REMOVAL, isHeld: true });
    await accept.dblclick();
    await page.getByTestId('SecurityKeyModal.cancel').click({ force: true });
    await page.getByTestId('SecurityKeyModal.close').click({ force: true });
    await page.mouse.click(200, 20);
    await page.keyboard.press('Escape');
    await expect(codeField(page)).toBeVisible();
    exchange.control.lift({ method: REMOVAL });
    await expect(removed).toBeVisible();
    expect(exchange.control.requests({ method: REMOVAL })).toHaveLength(2);
    await expect(cards(page)).toHaveText([/^2FAAuthenticator/]);
  });

  await test.step('a session is forgotten without a second factor', async () => {
    await remove(page, page.getByTestId('TrustedSession.device-1'));
    await expect(page.getByTestId('TrustedSession.device-1')).toHaveCount(0);
    await expect(page.getByTestId('TrustedSession.device-2')).toBeVisible();
  });
});
