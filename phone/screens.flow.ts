import { mergeTests } from '@playwright/test';
import { test as browserTest } from '../e2e/flow.ts';
import { listScreens, type ScreenToOpen } from '../e2e/screens.ts';
import { isUnexpectedDifference } from './accepted.ts';
import { compareTexts } from './compareTexts.ts';
import { expect, test as phoneTest } from './flow.ts';
import { readPage } from './readPage.ts';

const test = mergeTests(browserTest, phoneTest);

/** All faults of a group in one run, each after this time. */
const expectAll = expect.configure({ soft: true, timeout: 10_000 });

const groups = {
  login: undefined,
  trading: 'trader',
  wallet: 'trader',
  blocks: 'trader',
  menu: 'trader',
  verification: 'trader',
} as const;

for (const [group, username] of Object.entries(groups)) {
  test(`the screens for ${group} are those of the browser`, async ({ phone, app, page, exchange }) => {
    exchange.control.freeze();
    const screens: Record<string, ScreenToOpen[]> = await listScreens(exchange);
    await Promise.all([phone.start({ as: username }), app.start({ as: username })]);

    for (const { title, screen, route, params } of screens[group] ?? []) {
      await test.step(title, async () => {
        await Promise.all([phone.open(route, params), app.open(route, params)]);
        let last = '';
        const findFaults = async () => {
          const [seen, texts] = await Promise.all([phone.readScreen(), readPage(page)]);
          const routes = [await phone.route(), (await app.route()).name];
          const view = JSON.stringify([seen, texts]);
          const isAtRest = view === last;
          last = view;
          if (routes.some((name) => name !== screen)) return [`opens ${routes.join(' and ')}`];
          const faults = [
            ...seen.sizeless.map((part) => `no size: ${part}`),
            ...compareTexts(seen.texts, texts),
          ].filter((fault) => isUnexpectedDifference(`${title}: ${fault}`));
          return faults.length || isAtRest ? faults : ['still changes'];
        };
        await expectAll.poll(findFaults, title).toEqual([]);
      });
    }
  });
}
