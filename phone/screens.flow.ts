import { setTimeout as sleep } from 'node:timers/promises';
import { mergeTests } from '@playwright/test';
import { test as browserTest } from '../e2e/flow.ts';
import { listScreens, type ScreenToOpen } from '../e2e/screens.ts';
import { isUnexpectedDifference } from './accepted.ts';
import { compareTexts } from './compareTexts.ts';
import { expect, test as phoneTest } from './flow.ts';
import { readPage } from './readPage.ts';

const test = mergeTests(browserTest, phoneTest);

const POLL_MS = 100;
/** Faults have to last this long, as content may load late. */
const TIMEOUT_MS = 8000;

const groups = {
  login: undefined,
  trading: 'trader',
  sheets: 'trader',
  wallet: 'trader',
  blocks: 'trader',
  menu: 'trader',
  verification: 'trader',
} as const;

/** Waits until there are no faults, or until they have stayed the same for `TIMEOUT_MS`, and returns them. */
async function findLastingFaults(look: () => Promise<{ view: string; faults: string[] }>): Promise<string[]> {
  let last = await look();
  let sinceMs = performance.now();
  for (;;) {
    await sleep(POLL_MS);
    const next = await look();
    const isAtRest = next.view === last.view;
    if (isAtRest && !next.faults.length) return [];
    if (String(next.faults) !== String(last.faults)) sinceMs = performance.now();
    if (performance.now() - sinceMs > TIMEOUT_MS)
      return isAtRest ? next.faults : ['never stops changing', ...next.faults];
    last = next;
  }
}

for (const [group, username] of Object.entries(groups)) {
  test(`${group}: a phone shows what the browser shows`, async ({ phone, app, page, exchange }) => {
    exchange.control.freeze();
    const screens: Record<string, ScreenToOpen[]> = await listScreens(exchange);
    const start = () => Promise.all([phone.start({ as: username }), app.start({ as: username })]);
    await start();

    for (const { title, screen, route, params, presses = [] } of screens[group] ?? []) {
      await test.step(title, async () => {
        // The sheet of the previous entry may still be open
        if (presses.length) await start();
        await Promise.all([phone.open(route, params), app.open(route, params)]);
        for (const button of presses) await Promise.all([phone.press(button), app.press(button)]);
        const faults = await findLastingFaults(async () => {
          const [seen, texts] = await Promise.all([phone.readScreen(), readPage(page)]);
          const routes = [await phone.route(), (await app.route()).name];
          const found = [
            ...routes.filter((name) => name !== screen).map((name) => `opens ${name}`),
            ...seen.sizeless.map((part) => `no size: ${part}`),
            ...seen.unheard.map((control) => `for screen readers: ${control}`),
            ...compareTexts(seen.texts, texts),
          ];
          const faults = found.filter((fault) => isUnexpectedDifference(`${title}: ${fault}`));
          return { view: JSON.stringify([seen, texts]), faults };
        });
        expect.soft(faults, title).toEqual([]);
      });
    }
  });
}
