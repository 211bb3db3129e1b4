import type { Page } from '@playwright/test';
import type { RunningExchange } from '../local-exchange/server.ts';
import { App } from './App.ts';
import { expect } from './flow.ts';
import { storeLogin } from './storeLogin.ts';

/** Opens another tab beside a page, in a login of its own, which is the device's current one from then on. */
export async function openTab(beside: Page, exchange: RunningExchange, username: string, pin?: string) {
  const page = await beside.context().newPage();
  await storeLogin(page, exchange, username, username);
  const app = new App(page, exchange);
  await page.goto('/');
  if (pin) await app.find('pin-code').fill(pin);
  await app.isReady();
  await expect(app.find('account-switcher')).toHaveText(username);
  return { page, app };
}
