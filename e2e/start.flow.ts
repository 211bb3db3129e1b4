import type { Page } from '@playwright/test';
import { expect, test } from './flow.ts';

type Route = { name: string; params?: object; state?: { routeNames: string[]; routes: Route[]; index: number } };

declare const appNavigation: {
  navigate: (name: string, params?: object) => void;
  getCurrentRoute: () => Route;
  getRootState: () => Route['state'];
};

const params: Record<string, object> = {
  Announcement: { announcementId: 1 },
  InstrumentScreen: { instrumentName: 'BTC-PERPETUAL' },
  PasswordReset: { code: '1234' },
  ...Object.fromEntries(
    ['Deposit', 'DepositHistory', 'Withdraw', 'WithdrawHistory', 'Transfer', 'TransferHistory', 'AddAddress'].map(
      (name) => [`${name}Screen`, { currency: 'BTC' }],
    ),
  ),
};

const ROUTES = [
  ['Home', 33],
  ['Futures', 13],
  ['Options', 11],
  ['Blocks', 6],
  ['Menu', 27],
] as const;

/** Opens each route of the stack that is open now, and gives those that opened. */
const openAll = (page: Page) =>
  page.evaluate(async (params) => {
    let state = appNavigation.getRootState();
    for (let inner = state; inner; inner = inner.routes[inner.index]?.state) state = inner;
    const opened: string[] = [];
    const drawn = () => new Promise((done) => requestAnimationFrame(() => setTimeout(done)));
    for (const name of state?.routeNames ?? []) {
      const before = appNavigation.getRootState();
      appNavigation.navigate(name, params[name]);
      const isUnderWay = () => appNavigation.getRootState() === before && appNavigation.getCurrentRoute().name !== name;
      for (let frames = 0; frames < 300 && isUnderWay(); frames++) await drawn();
      await drawn();
      if (appNavigation.getCurrentRoute().name === name) opened.push(name);
    }
    return opened;
  }, params);

test('a first start ends at the tabs, and every route opens', async ({ app, page, exchange }) => {
  await page.goto('/', { waitUntil: 'commit' });
  await expect(app.find('splash')).toBeVisible();
  await expect(app.find('splash')).toHaveCount(0);
  await expect(app.find('index-price')).toHaveText(/\d/);

  for (const [tab, routes] of ROUTES) {
    await app.goTo(tab);
    expect(await openAll(page)).toHaveLength(routes);
  }
  // The made-up code of a password reset would lead back to the login
  exchange.control.addFault({ method: 'public/reset_password_code_validation', isLost: true });
  await app.open('LoginStack');
  await expect(app.find('login-stack')).toBeVisible();
  expect(await openAll(page)).toHaveLength(6);
});

test('without an exchange the app opens after seven seconds', async ({ app, page, exchange, console }) => {
  console.allowed.push(/WebSocket/);
  exchange.control.refuse();
  await page.clock.install();
  await page.goto('/');
  await expect(async () => {
    await page.clock.runFor(1000);
    await expect(app.find('connection-state')).toHaveText('connecting', { timeout: 200 });
  }).toPass();
  expect(await page.evaluate(() => performance.now())).toBeGreaterThan(7000);
});
