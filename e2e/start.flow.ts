import type { Page } from '@playwright/test';
import { expect, test } from './flow.ts';

type Route = { name: string; params?: object; state?: { routeNames: string[]; routes: Route[]; index: number } };

declare const appNavigation: {
  navigate: (name: string, params?: object) => void;
  getCurrentRoute: () => Route;
  getRootState: () => Route['state'];
};

/** The names of the open stack's routes. */
const routesOfStack = (page: Page) =>
  page.evaluate(() => {
    let state = appNavigation.getRootState();
    for (let inner = state; inner; inner = inner.routes[inner.index]?.state) state = inner;
    return state?.routeNames ?? [];
  });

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

test('a first start ends at the tabs, and every route opens', async ({ page }) => {
  await page.goto('/');
  await expect(page.getByTestId('splash')).toBeVisible();
  await expect(page.getByTestId('splash')).toHaveCount(0);
  await expect(page.getByTestId('index-price')).toHaveText(/\d/);

  const opened = new Set<string>();
  const openAll = async (stack: string) => {
    for (const name of await routesOfStack(page)) {
      await page.evaluate(([name, params]) => appNavigation.navigate(name, params), [name, params[name]] as const);
      expect(await page.evaluate(() => appNavigation.getCurrentRoute().name)).toBe(name);
      opened.add(`${stack}/${name}`);
    }
  };

  for (const tab of ['Home', 'Futures', 'Options', 'Blocks', 'Menu']) {
    const button = page.getByTestId(`tab-${tab}Stack`);
    await button.click();
    await expect(button).toHaveAttribute('aria-selected', 'true');
    await openAll(tab);
  }
  await page.evaluate(() => appNavigation.navigate('LoginStack'));
  await expect(page.getByTestId('login-stack')).toBeVisible();
  await openAll('Login');
  expect(opened.size).toBe(33 + 13 + 11 + 6 + 27 + 6);
});
