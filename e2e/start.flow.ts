import type { Page } from '@playwright/test';
import { EXAMPLE_RFQ } from './exampleRfq.ts';
import { CONNECTION_LOST, expect, test } from './flow.ts';
import { storeLogin } from './storeLogin.ts';

type Route = { name: string; params?: object; state?: { routeNames: string[]; routes: Route[]; index: number } };

declare const appNavigation: {
  navigate: (name: string, params?: object) => void;
  getCurrentRoute: () => Route;
  getRootState: () => Route['state'];
};

const GONE_ORDER = { order_id: '1', instrument_name: 'BTC-PERPETUAL' };

const params: Record<string, object> = {
  Announcement: { announcementId: 1 },
  BlockRFQSelectMakersScreen: EXAMPLE_RFQ,
  BlockRFQSelectTakersScreen: EXAMPLE_RFQ,
  DepositMissingInfoScreen: {
    currency: 'BTC',
    deposit: { currency: 'BTC', address: '1', transaction_id: '1', amount: 1 },
  },
  EditOrder: { order: GONE_ORDER },
  EditTriggerOrder: { order: GONE_ORDER },
  InstrumentScreen: { instrumentName: 'BTC-PERPETUAL' },
  PasswordReset: { code: '1234' },
  ...Object.fromEntries(
    ['Deposit', 'DepositHistory', 'Withdraw', 'WithdrawHistory', 'Transfer', 'TransferHistory', 'AddAddress'].map(
      (name) => [`${name}Screen`, { currency: 'BTC' }],
    ),
  ),
};

const TABS = ['Home', 'Futures', 'Options', 'Blocks', 'Menu'] as const;

/** Opens each route of the current stack, and returns those that did not open. */
const findClosed = (page: Page) =>
  page.evaluate(async (params) => {
    let state = appNavigation.getRootState();
    for (let inner = state; inner; inner = inner.routes[inner.index]?.state) state = inner;
    const closed: string[] = [];
    const rendered = () => new Promise((done) => requestAnimationFrame(() => setTimeout(done)));
    for (const name of state?.routeNames ?? []) {
      const before = appNavigation.getRootState();
      appNavigation.navigate(name, params[name]);
      const isUnderWay = () => appNavigation.getRootState() === before && appNavigation.getCurrentRoute().name !== name;
      for (let frames = 0; frames < 300 && isUnderWay(); frames++) await rendered();
      await rendered();
      if (appNavigation.getCurrentRoute().name !== name) closed.push(name);
    }
    return closed;
  }, params);

test('the first start leads to the tabs, and every route opens', async ({ app, page, exchange }) => {
  await page.goto('/', { waitUntil: 'commit' });
  await expect(app.find('splash')).toBeVisible();
  await expect(app.find('splash')).toHaveCount(0);
  await expect(app.find('total-volume')).toHaveText(/[1-9]/);

  for (const tab of TABS) {
    await app.goTo(tab);
    expect(await findClosed(page)).toEqual([]);
  }
  // Refused, the invalid code of the password reset would lead back to the login
  exchange.control.addFault({ method: 'public/reset_password_code_validation', isLost: true });
  await app.open('LoginStack');
  await expect(app.find('login-stack')).toBeVisible();
  expect(await findClosed(page)).toEqual([]);
});

test('without an exchange the app opens after seven seconds', async ({ app, page, exchange, console }) => {
  console.allowed.push(CONNECTION_LOST);
  exchange.control.refuseConnections();
  await page.clock.install();
  await page.goto('/');
  await expect(async () => {
    await page.clock.runFor(1000);
    await expect(app.find('HomeScreen')).toBeVisible({ timeout: 200 });
  }).toPass();
  expect(await page.evaluate(() => performance.now())).toBeGreaterThan(7000);
});

test('a user with a saved login is not taken for a visitor while the exchange is slow or closed', async ({
  app,
  page,
  exchange,
  console,
}) => {
  console.allowed.push(CONNECTION_LOST, /Failed to load resource/);
  const home = app.find('HomeScreen');
  await storeLogin(page, exchange, 'trader');
  exchange.control.addFault({ method: 'private/get_account_summaries', isHeld: true });
  await page.goto('/');
  await expect(home.getByText('Connecting to your account…')).toBeVisible();
  await expect(home.getByText('Log in', { exact: true })).toBeVisible();
  await app.goTo('Blocks');
  await expect(page.getByText('Connecting to your account…')).toBeVisible();
  await app.open('InstrumentScreen', { instrumentName: 'BTC-PERPETUAL' });
  await expect(app.find('order-form')).toContainText('Connecting to your account…');
  await app.goTo('Home');
  exchange.control.clearFaults();
  await expect(app.find('portfolio-value').first()).toBeVisible();

  exchange.control.answerProbe({ status: 503, body: {} });
  exchange.control.refuseConnections();
  await page.goto('/');
  await expect(home).toContainText('Zolvant is currently under maintenance');
  exchange.control.clearFaults();
  await expect(app.find('portfolio-value').first()).toBeVisible();
});
