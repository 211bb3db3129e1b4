import { test as base, expect } from '@playwright/test';
import { type RunningExchange, startExchange } from '../local-exchange/server.ts';
import { App } from './App.ts';
import { expectAccessible } from './expectAccessible.ts';
import { skipPrompts } from './skipPrompts.ts';

/** Allowed in the console of a flow that breaks the connection, which makes pending requests fail. */
export const CONNECTION_LOST = /WebSocket|connection_lost/;

/** A flow with an exchange of its own. */
export const exchangeTest = base.extend<{ exchange: RunningExchange }>({
  // biome-ignore lint/correctness/noEmptyPattern: Playwright reads the fixtures that are wanted from this pattern
  exchange: async ({}, use) => {
    const exchange = await startExchange();
    await use(exchange);
    await exchange.close();
  },
});

/**
 * A browser flow with an exchange of its own. It fails if there are errors in the browser's console, or if the screen
 * that it ends on isn't accessible.
 */
export const test = exchangeTest.extend<{ app: App; console: { allowed: RegExp[] } }>({
  page: async ({ page }, use) => {
    // Other tabs stay rendered behind the visible one, which is all that a user reads
    const getByText = page.getByText.bind(page);
    page.getByText = (...wanted) => getByText(...wanted).filter({ visible: true });
    await use(page);
  },
  app: async ({ page, exchange }, use) => use(new App(page, exchange)),
  baseURL: async ({ exchange }, use) => use(`http://localhost:${exchange.port}`),
  console: [
    async ({ page }, use, info) => {
      const said: string[] = [];
      const allowed: RegExp[] = [];
      page.on('console', (message) => {
        if (['error', 'warning'].includes(message.type())) said.push(message.text());
      });
      page.on('pageerror', (error) => said.push(String(error)));
      await skipPrompts(page);
      await use({ allowed });
      if (info.status === info.expectedStatus) await expectAccessible(page);
      expect(said.filter((text) => !allowed.some((pattern) => pattern.test(text)))).toEqual([]);
    },
    { auto: true },
  ],
});

export { expect };
