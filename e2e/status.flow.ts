import type { Locator } from '@playwright/test';
import type { App } from './App.ts';
import { CONNECTION_LOST, expect, test } from './flow.ts';

const noConnection = 'There seems to be an issue with your internet connection.';

/** Returns to the app until it shows `wanted`: each return makes it try to connect at once. */
const comeBackFor = (app: App, wanted: Locator) =>
  expect(async () => {
    await app.goToBackground();
    await app.comeBack();
    await expect(wanted).toBeVisible({ timeout: 1000 });
  }).toPass();

test('a lost connection shows after seven seconds, with its reason, until the exchange is back', async ({
  app,
  page,
  exchange,
  console,
}) => {
  const cover = app.find('app-cover');
  await app.start();
  console.allowed.push(CONNECTION_LOST, /status of 503/);
  exchange.control.refuseConnections();
  exchange.control.dropConnections();
  const lostAt = Date.now();
  await expect(page.getByText(noConnection)).toBeVisible();
  expect(Date.now() - lostAt).toBeGreaterThan(6900);
  // The servers still answer over HTTP
  await expect(page.getByText(/^\d+ms$/)).toHaveCount(2);

  exchange.control.answerProbe({ status: 503, body: '<h1>Back soon</h1>' });
  await comeBackFor(app, page.getByText('Zolvant is currently under maintenance'));
  await expect(page.getByText('Switch to Testnet')).toBeVisible();

  await app.reconnect();
  await expect(cover).toHaveCount(0);
});

test('a browser without any network says so', async ({ app, page, exchange, console }) => {
  const fetched = [/AppStatusScreen.*js/, /red-status-background/].map((file) => page.waitForResponse(file));
  await app.start();
  await Promise.all(fetched);
  console.allowed.push(CONNECTION_LOST, /ERR_INTERNET_DISCONNECTED|Failed to fetch|could not be loaded/);
  await page.context().setOffline(true);
  exchange.control.dropConnections();
  await expect(page.getByText(noConnection)).toBeVisible();
});

test('two quick presses switch the region once, and the app starts there', async ({ app, page, exchange, console }) => {
  await app.start();
  console.allowed.push(CONNECTION_LOST);
  exchange.control.refuseConnections();
  exchange.control.dropConnections();
  await page.getByText('Switch to Asia server').dblclick();
  exchange.control.clearFaults();
  await expect(app.find('tab-HomeStack')).toBeVisible();
  const region = await page.evaluate(() => {
    return Object.entries(localStorage).find(([key]) => key.endsWith('zolvant.region'))?.[1];
  });
  expect(region).toBe('ASIA');
});
