import type { Locator, Page } from '@playwright/test';
import type { RunningExchange } from '../local-exchange/server.ts';
import { expect, test } from './flow.ts';
import { show } from './foreground.ts';

const noConnection = 'There seems to be an issue with your internet connection.';

async function start(page: Page, exchange: RunningExchange) {
  await page.goto('/');
  await expect(page.getByTestId('tab-HomeStack')).toBeVisible();
  await expect.poll(() => exchange.control.requests({ method: 'public/get_instruments' }).length).toBeTruthy();
}

/** Comes back to the app until it shows something: each return makes it try to connect without a pause. */
const comeBackFor = (page: Page, wanted: Locator) =>
  expect(async () => {
    await show(page, 'hidden');
    await show(page, 'visible');
    await expect(wanted).toBeVisible({ timeout: 1000 });
  }).toPass();

test('a lost line shows after seven seconds, with its reason, until the exchange is back', async ({
  page,
  exchange,
  console,
}) => {
  const home = page.getByTestId('tab-HomeStack');
  await start(page, exchange);
  console.allowed.push(/WebSocket/, /status of 503/);
  exchange.control.refuse();
  exchange.control.drop();
  const lostAt = Date.now();
  await expect(page.getByText(noConnection)).toBeVisible();
  expect(Date.now() - lostAt).toBeGreaterThan(6900);
  await expect(home).toHaveCount(0);
  // The servers still answer over HTTP
  await expect(page.getByText(/^\d+ms$/)).toHaveCount(2);

  exchange.control.answerProbe({ status: 503, body: '<h1>Back soon</h1>' });
  await comeBackFor(page, page.getByText('Zolvant is currently under maintenance'));
  await expect(page.getByText('Switch to Testnet')).toBeVisible();

  exchange.control.lift();
  await comeBackFor(page, home);
});

test('two quick presses switch the region once, and the app starts there', async ({ page, exchange, console }) => {
  await start(page, exchange);
  console.allowed.push(/WebSocket/);
  exchange.control.refuse();
  exchange.control.drop();
  await page.getByText('Switch to Asia server').dblclick();
  exchange.control.lift();
  await expect(page.getByTestId('tab-HomeStack')).toBeVisible();
  const region = await page.evaluate(() => {
    return Object.entries(localStorage).find(([key]) => key.endsWith('zolvant.region'))?.[1];
  });
  expect(region).toBe('ASIA');
});
