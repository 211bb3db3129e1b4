import type { Page } from '@playwright/test';
import type { RunningExchange } from '../local-exchange/server.ts';
import type { InstrumentRecord, TickerRecord } from '../src/api-client/types/instruments.ts';
import type { App } from './App.ts';
import { callExchange } from './callExchange.ts';
import { expect, test } from './flow.ts';

/** The options in view from top to bottom, each with the texts that it shows. */
const optionsOf = (page: Page) =>
  page.evaluate(() =>
    [...document.querySelectorAll<HTMLElement>('[data-testid$="-C"], [data-testid$="-P"]')]
      .filter((cell) => !cell.closest('[aria-hidden="true"]'))
      .map((cell) => ({ cell, box: cell.getBoundingClientRect() }))
      .filter(({ box }) => box.bottom > 0 && box.top < window.innerHeight)
      .sort((a, b) => a.box.top - b.box.top || a.box.left - b.box.left)
      .map(({ cell }) => ({
        name: cell.dataset.testid ?? '',
        texts: [...cell.querySelectorAll('div[dir]')].map((text) => text.textContent),
      })),
  );

const strikesOf = async (page: Page) => (await optionsOf(page)).map(({ name }) => Number(name.split('-')[2]));

/** Options that don't show their own prices. The market has to be frozen. */
const wrongOptions = async (page: Page, exchange: RunningExchange) => {
  const wrong: string[] = [];
  for (const { name, texts } of await optionsOf(page)) {
    const answer = await fetch(`http://localhost:${exchange.port}/api/v2/public/ticker?instrument_name=${name}`);
    const { result } = (await answer.json()) as { result: TickerRecord };
    const prices = [
      result.best_bid_amount ? result.best_bid_price : '-',
      result.best_ask_amount ? result.best_ask_price : '-',
    ];
    const isShown = prices.every((price) => texts.some((text) => text === price || Number(text) === price));
    if (!isShown) wrong.push(`${name}: ${texts}, not ${prices}`);
  }
  return wrong;
};

const openChain = async (app: App, page: Page) => {
  await app.start();
  await app.goTo('Options');
  await expect.poll(async () => (await optionsOf(page)).length).toBeGreaterThan(10);
};

const chooseCurrency = async (page: Page, name: string) => {
  await page.getByTestId('chain-index').click();
  await page.getByText(name, { exact: true }).click();
};

const expiry = (page: Page, number: number) =>
  page
    .getByRole('tab')
    .filter({ hasText: /^\d+ [A-Z]/ })
    .nth(number);

test('the option chain follows the market, and a press opens the option', async ({ app, page, exchange }) => {
  await openChain(app, page);
  exchange.control.freeze();
  // Within the listed strikes, even if the first expiry is only an hour away
  exchange.control.setPrice({ name: 'btc_usd', price: 99905 });
  await expect(app.find('ExpectedMoveIndicator')).toContainText(/^99,9[01]\d$/);
  await expect.poll(() => wrongOptions(page, exchange)).toEqual([]);

  const ascending = await strikesOf(page);
  expect(ascending).toEqual(ascending.toSorted((a, b) => a - b));
  await app.press('strike-order');
  await expect.poll(() => strikesOf(page)).toEqual(ascending.toReversed());
  await openChain(app, page);
  expect(await strikesOf(page)).toEqual(ascending.toReversed());

  await app.press('chain-settings');
  await page.getByRole('switch', { name: 'Around ATM (At-The-Money)' }).click();
  await page.getByRole('button', { name: 'Fewer strikes' }).click();
  await page.getByText('Close', { exact: true }).click();
  // Three strikes on each side, with a call and a put each
  await expect.poll(async () => (await strikesOf(page)).length).toBe(12);

  const { name = '' } = (await optionsOf(page))[0] ?? {};
  await app.find(name).click();
  await expect.poll(() => app.route()).toMatchObject({ name: 'InstrumentScreen', params: { instrumentName: name } });
});

test('after quick changes on a busy market, nothing of the previous choice shows', async ({ app, page, exchange }) => {
  await openChain(app, page);
  exchange.control.driveTickers({ perSecond: 500 });
  await expect(app.find('ExpectedMoveIndicator')).toContainText(/^\d{2,3},\d{3}$/);

  // Collects prices beside the wrong currency in every frame, until the market is frozen
  const mixedUp = page.evaluate(async () => {
    const found = new Set<string>();
    const numberIn = (id: string) =>
      Number(document.querySelector(`[data-testid="${id}"]`)?.textContent.replace(/[^\d.]/g, ''));
    while (!document.title.includes('done')) {
      await new Promise(requestAnimationFrame);
      const currency = document.querySelector('[data-testid="chain-index"]')?.parentElement?.textContent.slice(0, 3);
      for (const id of ['chain-index', 'ExpectedMoveIndicator']) {
        if (numberIn(id) && numberIn(id) > 20_000 !== (currency === 'BTC')) found.add(`${currency} ${numberIn(id)}`);
      }
    }
    return [...found];
  });
  await chooseCurrency(page, 'Ethereum');
  const chains = page.getByRole('tablist').filter({ hasText: 'Calls' });
  for (const tab of ['Calls', 'Puts']) await chains.getByRole('tab', { name: tab }).click();
  for (const number of [2, 1, 3]) await expiry(page, number).click();
  await chooseCurrency(page, 'Bitcoin');
  await chains.getByRole('tab', { name: 'Options' }).click();
  await chooseCurrency(page, 'Ethereum');
  await expiry(page, 1).click();
  const chosen = (await expiry(page, 1).textContent()) ?? '';

  exchange.control.freeze();
  await expect.poll(() => wrongOptions(page, exchange)).toEqual([]);
  await page.evaluate(() => {
    document.title = 'done';
  });
  expect(await mixedUp).toEqual([]);
  const [, day, month] = /^(\d+) ([A-Z][a-z]{2})/.exec(chosen) ?? [];
  const names = (await optionsOf(page)).map(({ name }) => name);
  expect(names.length).toBeGreaterThan(10);
  expect(names.filter((name) => !name.startsWith(`ETH-${day}${month?.toUpperCase()}`))).toEqual([]);
});

test('when the last options of a currency close, another currency can be chosen', async ({ app, page, exchange }) => {
  await openChain(app, page);
  await chooseCurrency(page, 'Solana-USDC');
  await expect.poll(async () => (await optionsOf(page))[0]?.name).toMatch(/^SOL/);
  const options = await callExchange<InstrumentRecord[]>(exchange, 'get_instruments', {
    currency: 'any',
    kind: 'option',
  });
  for (const { instrument_name, base_currency } of options) {
    if (base_currency !== 'SOL') continue;
    exchange.control.notify({ channel: 'instrument.state.any.any', data: { instrument_name, state: 'closed' } });
  }
  await expect(page.getByText('Nothing here...')).toBeVisible();
  await chooseCurrency(page, 'Ethereum');
  await expect.poll(async () => (await optionsOf(page))[0]?.name).toMatch(/^ETH/);
});
