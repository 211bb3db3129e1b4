import type { Page } from '@playwright/test';
import type { RunningExchange } from '../local-exchange/server.ts';
import type { App } from './App.ts';
import { CONNECTION_LOST, expect, test } from './flow.ts';

type Fixtures = { app: App; page: Page; exchange: RunningExchange };

const CONDITIONS = ['connected', 'with a refused logout', 'without a connection'] as const;

/** Keys in the app's storage that belong to saved logins. */
const findLogins = (page: Page) =>
  page.evaluate(() => Object.keys(localStorage).filter((key) => /session(Data|Info)|currentSession|API_KEY/.test(key)));

/** Logs in on a device that gets notifications. */
async function logIn({ app, exchange }: Fixtures): Promise<void> {
  await app.start({ as: 'trader' });
  await expect.poll(() => exchange.control.pushTokens({ account: 'trader' })).toEqual(['this device']);
}

/** Makes the last press of a sign-out under one of the conditions, and checks that the login has ended. */
async function signOut(
  { app, page, exchange }: Fixtures,
  condition: (typeof CONDITIONS)[number],
  press: () => Promise<void>,
): Promise<void> {
  exchange.control.forgetRequests();
  if (condition === 'with a refused logout') {
    exchange.control.addFault({ method: 'private/logout', error: { code: 11051, message: 'maintenance' } });
  }
  if (condition === 'without a connection') await app.disconnect();
  await press();
  await expect.poll(() => findLogins(page)).toEqual([]);

  const isConnected = condition !== 'without a connection';
  if (!isConnected) await app.reconnect();
  exchange.control.clearFaults();
  expect(app.sent('private/logout').map(({ params }) => params)).toEqual(
    isConnected ? [{ session_names: ['stored'] }] : [],
  );
  // An exchange that can't be reached keeps the push token until the session expires
  expect(exchange.control.pushTokens({ account: 'trader' })).toEqual(isConnected ? [] : ['this device']);

  exchange.control.forgetRequests();
  await app.start();
  await expect(app.find('HomeScreen')).toContainText('Welcome to Zolvant');
  expect(app.sent('private/get_account_summaries')).toEqual([]);
}

test.beforeEach(async ({ page, console }) => {
  // The last pattern: a restart aborts what a visitor's screens had begun to load
  console.allowed.push(CONNECTION_LOST, /^Logout/, /not loaded: 1$/);
  await page.addInitScript(() => {
    Object.assign(window, {
      pushStandIn: {
        isPhysicalDevice: true,
        osVersion: '14',
        prepareChannel: async () => {},
        askPermission: async () => true,
        readToken: async () => 'this device',
        onTap: () => () => {},
      },
    });
  });
});

test("the user can log out, even if the exchange refuses or can't be reached", async ({ app, page, exchange }) => {
  for (const condition of CONDITIONS) {
    await test.step(condition, async () => {
      await logIn({ app, page, exchange });
      await app.goTo('Menu');
      await signOut({ app, page, exchange }, condition, () => app.press('log-out'));
    });
  }
});

const readSetting = (page: Page, name: string) =>
  page.evaluate((key) => localStorage.getItem(`mmkv.default\\zolvant.${key}`), name);

async function openReset({ app, page }: Fixtures, drawer: string): Promise<void> {
  await app.goTo('Menu');
  await app.press('menu-SettingsScreen');
  await app.find('settings-page').getByRole('switch', { name: 'Order Notifications' }).click();
  await expect.poll(() => readSetting(page, 'orderNotificationsEnabled')).toBe('false');
  await app.press(`open-${drawer}`);
  await expect(app.find('confirm-reset')).toBeVisible();
}

for (const [what, drawer, isKept] of [
  ['clears the sessions, and keeps the settings', 'ClearSessionsDrawer', true],
  ['clears all data of the app', 'AppResetDrawer', false],
] as const) {
  test(`the user ${what}, even if the exchange refuses the logout or can't be reached`, async ({
    app,
    page,
    exchange,
  }) => {
    for (const condition of CONDITIONS) {
      await test.step(condition, async () => {
        await logIn({ app, page, exchange });
        await openReset({ app, page, exchange }, drawer);
        await signOut({ app, page, exchange }, condition, async () => {
          const reloaded = page.waitForEvent('load');
          await app.press('confirm-reset');
          await reloaded;
        });
        expect(await readSetting(page, 'orderNotificationsEnabled')).toBe(isKept ? 'false' : null);
        await page.evaluate(() => localStorage.removeItem('mmkv.default\\zolvant.orderNotificationsEnabled'));
      });
    }
  });
}
