import type { Page } from '@playwright/test';
import { CONNECTION_LOST, expect, test } from './flow.ts';
import { storeLogin } from './storeLogin.ts';

declare const openPrompt: () => Promise<boolean>;

/** Turns on the lock by biometrics. Returns the prompts that the app opens, to be answered by the flow. */
async function lockByBiometrics(page: Page) {
  const prompts: { answer: (isRight: boolean) => void }[] = [];
  await page.exposeFunction('openPrompt', () => new Promise<boolean>((answer) => prompts.push({ answer })));
  await page.addInitScript(() => {
    localStorage.setItem('mmkv.default\\zolvant.biometricAuthEnabled', 'true');
    const prompt = async () => ({ success: await openPrompt() });
    Object.assign(window, { biometricsStandIn: { readMethods: async () => ['facial'], prompt } });
  });
  return prompts;
}

test('a PIN locks the app after five minutes away, and three wrong ones end the login', async ({
  app,
  page,
  exchange,
}) => {
  const goAway = async (minutes: number) => {
    await app.goToBackground();
    await app.comeBack(minutes);
  };
  await app.start({ as: 'trader' });
  const home = app.find('tab-HomeStack');
  const pin = app.find('pin-code');
  await app.setPin('1234');

  await goAway(4);
  await expect(home).toBeVisible();
  await expect(pin).toHaveCount(0);
  await goAway(5);
  // The back button doesn't get past the lock
  await expect.poll(() => page.evaluate(() => history.state?.entry)).toBe(3);
  await page.goBack();
  await expect.poll(() => page.evaluate(() => history.state?.entry)).toBe(3);
  await pin.fill('1234');
  await expect(pin).toHaveCount(0);
  await expect(home).toBeVisible();

  // An hour later, when the phone's clock was set to two minutes after leaving
  exchange.control.addFault({ method: 'public/get_time', result: Date.now() + 60 * 60_000 });
  await goAway(2);
  await pin.fill('1234');
  await expect(pin).toHaveCount(0);
  exchange.control.clearFaults();

  await page.reload();
  for (const wrong of ['0000', '1111']) {
    await pin.fill(wrong);
    await expect(pin).toHaveValue('');
  }
  const reloaded = page.waitForEvent('load');
  await pin.fill('2222');
  await reloaded;
  await expect(page.getByText('You have entered the wrong PIN three times.')).toBeVisible();
  await expect(pin).toHaveCount(0);
  await expect(home).toBeVisible();
  expect(app.sent('private/logout')).toHaveLength(1);

  exchange.control.forgetRequests();
  await page.reload();
  await expect(home).toBeVisible();
  await expect(pin).toHaveCount(0);
  expect(app.sent('private/get_account_summaries')).toEqual([]);
});

test('a login that is answered after the app has locked leaves it locked', async ({ app, exchange }) => {
  await app.start({ as: 'trader' });
  await app.setPin('1234');
  await app.open('LoginStack');
  await app.find('LoginModal.input.email').fill('newcomer@zolvant.example');
  await app.find('LoginModal.input.password').fill('Newcomer-demo-1');
  exchange.control.addFault({ method: 'public/login', isHeld: true });
  await app.press('LoginModal.button.logIn');
  await expect.poll(() => app.sent('public/login').length).toBe(1);
  await app.goToBackground();
  await app.comeBack(5);
  await expect(app.find('pin-code')).toBeVisible();
  exchange.control.clearFaults();
  await expect(app.find('login-stack')).toHaveCount(0);
  await app.find('pin-code').fill('1234');
  await expect(app.find('pin-code')).toHaveCount(0);
  await expect(app.find('tab-HomeStack')).toBeVisible();
});

test('a login saved in another tab is locked in this one, even after a wrong password', async ({
  app,
  page,
  exchange,
  console,
}) => {
  console.allowed.push(/Failed to load resource/);
  await app.start({ as: 'trader' });
  await app.setPin('1234');
  await app.logOut();
  await page.reload();
  await app.isReady();
  await app.open('LoginStack');
  await app.find('LoginModal.input.email').fill('newcomer@zolvant.example');
  await app.find('LoginModal.input.password').fill('wrong');
  await app.press('LoginModal.button.logIn');
  await expect(page.getByText('Wrong username, password')).toBeVisible();

  await storeLogin(await page.context().newPage(), exchange, 'trader');
  await expect(app.find('pin-code')).toBeVisible();
});

test('biometrics lock the app without a PIN, and a refused prompt opens again on return', async ({ app, page }) => {
  const prompts = await lockByBiometrics(page);
  await app.start({ as: 'trader' });
  const cover = app.find('app-cover');
  await expect(cover).toBeVisible();
  for (let press = 0; press < 3; press++) {
    await page.keyboard.press('Tab');
    await expect(page.locator(':focus')).toHaveCount(0);
  }

  await expect.poll(() => prompts.length).toBe(1);
  prompts[0]?.answer(false);
  // The first return may come before the app has handled the refusal
  await expect(async () => {
    await app.goToBackground();
    await app.comeBack(1);
    expect(prompts).toHaveLength(2);
  }).toPass();
  await expect(cover).toBeVisible();
  prompts[1]?.answer(true);
  await expect(cover).toHaveCount(0);
  await app.goTo('Menu');
});

test('a saved login stays locked when nobody is logged in any more', async ({ app, page, exchange, console }) => {
  console.allowed.push(CONNECTION_LOST);
  const prompts = await lockByBiometrics(page);
  const cover = app.find('app-cover');
  await app.start({ as: 'trader' });
  await expect.poll(() => prompts.length).toBe(1);
  prompts[0]?.answer(true);
  await app.setPin('1234');

  exchange.control.refuseConnections();
  exchange.control.dropConnections();
  const reloaded = page.waitForEvent('load');
  await page.getByText('Switch to Asia server').click();
  await reloaded;
  exchange.control.clearFaults();
  await expect.poll(() => prompts.length).toBe(2);
  await expect(cover).toBeVisible();
  prompts[1]?.answer(false);
  await app.find('pin-code').fill('1234');
  await expect(cover).toHaveCount(0);
  await expect(app.find('HomeScreen')).toContainText('Welcome to Zolvant');
});
