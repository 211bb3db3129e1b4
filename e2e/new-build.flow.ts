import { cp, mkdtemp, readdir, readFile, rename, rm, writeFile } from 'node:fs/promises';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { startExchange } from '../local-exchange/server.ts';
import { App } from './App.ts';
import { expect, test as flow } from './flow.ts';
import { skipPrompts } from './skipPrompts.ts';

const SCRIPTS = '_expo/static/js/web';

/** With a copy of the web app, which a flow may replace by a newer build. */
const test = flow.extend<{ webFolder: string }>({
  // biome-ignore lint/correctness/noEmptyPattern: Playwright reads the fixtures that are wanted from this pattern
  webFolder: async ({}, use) => {
    const folder = await mkdtemp(join(tmpdir(), 'web-'));
    await cp('build/web', folder, { recursive: true, filter: (file) => !file.endsWith('.br') });
    await use(folder);
    await rm(folder, { recursive: true });
  },
  exchange: async ({ webFolder }, use) => {
    const exchange = await startExchange({ webFolder });
    await use(exchange);
    await exchange.close();
  },
});

/** Gives each script another hash, and the page and the scripts its new address. */
async function replaceBuild(folder: string) {
  const withNewHash = (text: string) => text.replace(/-([0-9a-f]{31})([0-9a-f])\.js/g, '-$2$1.js');
  const scripts = await readdir(join(folder, SCRIPTS));
  for (const path of ['index.html', ...scripts.map((name) => join(SCRIPTS, name))]) {
    const file = join(folder, path);
    await writeFile(file, withNewHash(await readFile(file, 'utf8')));
    await rename(file, join(folder, withNewHash(path)));
  }
}

test('for a screen that only the old build had, the app restarts with the new one, once an order is answered', async ({
  app,
  page,
  exchange,
  webFolder,
  console,
}) => {
  console.allowed.push(/status of 404|could not be loaded/);
  await app.start({ as: 'trader' });
  await app.setPin('1234');
  await app.open('InstrumentScreen', { instrumentName: 'BTC-PERPETUAL' });
  await app.find('orderForm.limitPrice').fill('50000');
  await replaceBuild(webFolder);
  exchange.control.addFault({ method: 'private/buy', isHeld: true });
  await app.press('orderForm.buy');
  await app.press('ProcessOrder.create');
  await expect.poll(() => app.sent('private/buy').length).toBe(1);

  let starts = 0;
  page.on('load', () => starts++);
  const isRefused = () => page.waitForResponse((response) => /OpenOrdersScreen/.test(response.url()) && !response.ok());
  const refused = isRefused();
  await app.open('OpenOrdersScreen');
  await refused;
  await isRefused();
  expect(starts).toBe(0);

  exchange.control.clearFaults();
  await app.find('pin-code').fill('1234');
  await expect(app.find('pin-code')).toHaveCount(0);
  await expect(app.find('OpenOrdersScreen')).toBeVisible();
  await page.goBack();
  await expect(app.find('orderForm.buy')).toBeVisible();
  expect(starts).toBe(1);
});

test('a tab restarts in its own account, also after another one has switched it and logged in', async ({
  app,
  page,
  exchange,
  webFolder,
  console,
}) => {
  console.allowed.push(/status of 404|could not be loaded/);
  await app.start({ as: 'trader' });
  const otherPage = await page.context().newPage();
  await skipPrompts(otherPage);
  const other = new App(otherPage, exchange);
  await other.start();
  await other.press('account-switcher');
  await otherPage.getByText('trader_hedge').click();
  await expect(other.find('account-switcher')).toHaveText('trader_hedge');
  await other.press('account-switcher');
  await other.press('SwitchAccountDrawer.toggle');
  await other.press('SwitchAccountListItem.addLogin');
  await other.logIn({ email: 'client@zolvant.example', password: 'Client-demo-1' });
  await expect(other.find('account-switcher')).toHaveText('client');
  await otherPage.close();

  await replaceBuild(webFolder);
  exchange.control.forgetRequests();
  await app.open('WalletScreen');
  await expect(app.find('WalletScreen')).toBeVisible();
  const loads = () => app.sent('private/get_account_summaries').map(({ account }) => account);
  await expect.poll(loads).toContain('trader');
  expect(new Set(loads())).toEqual(new Set(['trader']));
});
