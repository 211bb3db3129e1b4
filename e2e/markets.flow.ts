import type { Locator, Page } from '@playwright/test';
import type { RunningExchange } from '../local-exchange/server.ts';
import type { App } from './App.ts';
import { findInstrumentNames } from './findInstrumentNames.ts';
import { expect, test } from './flow.ts';
import { swipe } from './swipe.ts';

/** The rows in view from top to bottom, each with the numbers that it shows. */
const rowsOf = (page: Page) =>
  page.evaluate(() => {
    const isInView = ({ top, bottom, left, right }: DOMRect) =>
      bottom > 0 && top < window.innerHeight && right > 0 && left < window.innerWidth;
    return [...document.querySelectorAll<HTMLElement>('[data-testid^="row-"]')]
      .filter((row) => !row.closest('[aria-hidden="true"]'))
      .map((row) => ({ row, box: row.getBoundingClientRect() }))
      .filter(({ box }) => isInView(box))
      .sort((a, b) => a.box.top - b.box.top)
      .map(({ row }) => ({
        name: row.dataset.testid?.replace('row-', '') ?? '',
        numbers: [...row.querySelectorAll('div[dir]')].map((text) => Number(text.textContent.replace(/[^\d.-]/g, ''))),
      }));
  });

/** Leaves out the pager's pages that are out of view. */
const reachable = (page: Page, found: Locator) => found.and(page.locator(':not([inert] *)'));
const shown = (page: Page, text: string) => reachable(page, page.getByText(text, { exact: true }));
const choosePerpetuals = (page: Page) => reachable(page, page.getByRole('tab', { name: 'Perpetuals' })).click();

const openMarkets = async (app: App, page: Page) => {
  await app.start();
  await app.goTo('Futures');
  await expect(page.getByRole('tab', { name: 'Futures', selected: true })).toBeVisible();
  await expect(app.find('row-BTC-PERPETUAL')).toBeVisible();
};

const chooseCoin = async (page: Page, from: string, to: string) => {
  await shown(page, from).last().click();
  await page.getByText(to, { exact: true }).click();
};

const openInstrument = async (app: App) => {
  const { name, params } = await app.route();
  return name === 'InstrumentScreen' && params;
};

const markPrice = async ({ port }: RunningExchange, name: string) => {
  const answer = await fetch(`http://localhost:${port}/api/v2/public/ticker?instrument_name=${name}`);
  const { result } = (await answer.json()) as { result: { mark_price: number } };
  return result.mark_price;
};

/** Names of rows that don't show the price of their own instrument. The market has to be frozen. */
const wrongRows = async (page: Page, exchange: RunningExchange) => {
  const wrong: string[] = [];
  for (const { name, numbers } of await rowsOf(page)) {
    const price = await markPrice(exchange, name);
    if (!numbers.some((number) => Math.abs(number / price - 1) < 1e-5)) wrong.push(`${name}: ${numbers}, not ${price}`);
  }
  return wrong;
};

test('futures show live prices, can be sorted and filtered, and each row opens its own instrument', async ({
  app,
  page,
  exchange,
}) => {
  await openMarkets(app, page);
  exchange.control.freeze();
  exchange.control.setPrice({ name: 'BTC-PERPETUAL', price: 91234.5 });
  await expect(app.find('row-BTC-PERPETUAL')).toContainText('$91,234.5');

  const pricesInOrder = async () =>
    Promise.all((await rowsOf(page)).map(async ({ name }) => await markPrice(exchange, name)));
  for (const direction of [-1, 1]) {
    await shown(page, 'Price').click();
    await expect
      .poll(async () => {
        const prices = await pricesInOrder();
        return (
          prices.length > 5 && prices.every((price, i) => i === 0 || (price - (prices[i - 1] ?? 0)) * direction >= 0)
        );
      })
      .toBe(true);
  }

  await chooseCoin(page, 'All coins', 'USD Coin');
  await choosePerpetuals(page);
  await expect
    .poll(async () => (await rowsOf(page)).map(({ name }) => name).sort())
    .toEqual((await findInstrumentNames(exchange, /_USDC-PERPETUAL$/)).sort());

  const row = app.find('row-SOL_USDC-PERPETUAL');
  await app.swipe(row, { x: 200, y: 20 }, { y: -60 });
  await app.swipe(row, { x: 60, y: 20 }, { x: 280 });
  await expect(page.getByRole('tab', { name: 'Spot', selected: true })).toBeVisible();
  await page.getByRole('tab', { name: 'Futures' }).click();
  expect(await openInstrument(app)).toBe(false);
  await row.click();
  await expect.poll(() => openInstrument(app)).toEqual({ instrumentName: 'SOL_USDC-PERPETUAL' });
});

test('after quick changes on a busy market, nothing of the previous choice shows', async ({ app, page, exchange }) => {
  await openMarkets(app, page);
  exchange.control.driveTickers({ perSecond: 500 });
  await chooseCoin(page, 'All coins', 'Bitcoin');
  await chooseCoin(page, 'BTC', 'USD Coin');
  for (const title of ['Name', 'Price', 'Name', '24h Volume', 'Name']) await shown(page, title).click();
  for (const tab of ['Spreads', 'Spot', 'Futures']) await page.getByRole('tab', { name: tab }).click();
  await chooseCoin(page, 'USDC', 'Ethereum');
  await swipe(page, { x: 200, y: 600 }, { y: -300 });
  exchange.control.freeze();
  await expect.poll(() => wrongRows(page, exchange)).toEqual([]);
  const names = (await rowsOf(page)).map(({ name }) => name);
  expect(names.length).toBeGreaterThan(5);
  expect(names.filter((name) => !name.includes('ETH'))).toEqual([]);
});

test('spreads show bid and ask, or the mark price, for the chosen expiry', async ({ app, page, exchange }) => {
  await openMarkets(app, page);
  await page.getByRole('tab', { name: 'Spreads' }).click();
  exchange.control.freeze();
  const spread = app.find(/^row-BTC-FS-.*_PERP$/).first();
  await expect(spread).toContainText('BTC-PERPETUAL');
  await shown(page, 'Bid | Ask (Amount)').click();
  await expect.poll(() => wrongRows(page, exchange)).toEqual([]);

  await choosePerpetuals(page);
  await expect.poll(async () => (await rowsOf(page)).every(({ name }) => name.endsWith('_PERP'))).toBe(true);
  const name = (await spread.getAttribute('data-testid'))?.replace('row-', '');
  await spread.click();
  await expect.poll(() => openInstrument(app)).toEqual({ instrumentName: name });
});

test('a search finds futures, pairs and spreads, and is still there on return from a result', async ({ app, page }) => {
  await openMarkets(app, page);
  await page.getByRole('button', { name: 'Search...' }).click();
  const field = page.getByPlaceholder('Search...');
  await expect(field).toBeFocused();
  await expect(page.getByText('Start typing to search')).toBeVisible();

  await page.keyboard.type('eth_usdc');
  const names = async () => (await rowsOf(page)).map(({ name }) => name.replace(/\d+[A-Z]{3}\d+/, 'DATE'));
  await expect
    .poll(names)
    .toEqual(['ETH_USDC', 'STETH_USDC', 'ETH_USDC-PERPETUAL', 'ETH_USDC-DATE', 'ETH_USDC-FS-DATE_PERP']);
  await page.getByRole('radio', { name: 'Spot' }).click();
  await expect.poll(names).toEqual(['ETH_USDC', 'STETH_USDC']);

  await app.find('row-STETH_USDC').last().click();
  await expect.poll(() => openInstrument(app)).toEqual({ instrumentName: 'STETH_USDC' });
  await app.goBack();
  await expect(field).toHaveValue('eth_usdc');
  await expect.poll(names).toEqual(['ETH_USDC', 'STETH_USDC']);
  await field.fill('eth_usdc!');
  await expect(page.getByText('No matching results')).toBeVisible();
});
