import type { Page } from '@playwright/test';
import type { InstrumentRecord } from '../src/api-client/types/instruments.ts';
import type { PublicTradeRecord } from '../src/api-client/types/orders.ts';
import type { App } from './App.ts';
import { callExchange } from './callExchange.ts';
import { expect, test } from './flow.ts';

const METHOD = 'public/get_last_trades_by_instrument';
const DAY = 24 * 60 * 60 * 1000;
const LIST_MIDDLE = { x: 200, y: 400 };

const openTrades = async (app: App, page: Page, instrumentName: string) => {
  await app.open('InstrumentScreen', { instrumentName });
  await page.getByRole('tab', { name: 'Recent trades' }).click();
};

/** The ids of the rows that are rendered, the newest first. */
const renderedIds = (page: Page) =>
  page.getByTestId(/^recent-trade-/).evaluateAll((rows) =>
    rows
      .map((row) => ({ id: row.dataset.testid?.replace('recent-trade-', ''), y: row.getBoundingClientRect().y }))
      .sort((a, b) => a.y - b.y)
      .map(({ id }) => id),
  );

const wheel = async (page: Page, y: number) => {
  await page.mouse.move(LIST_MIDDLE.x, LIST_MIDDLE.y);
  await page.mouse.wheel(0, y);
};

test('recent trades load back to older ones, even after a failed page and while new ones arrive', async ({
  app,
  page,
  exchange,
  console,
}) => {
  await app.start();
  exchange.control.freeze();
  const instruments = await callExchange<InstrumentRecord[]>(exchange, 'get_instruments', {
    currency: 'BTC',
    kind: 'option',
  });
  const option = instruments.find(({ expiration_timestamp }) => expiration_timestamp > Date.now() + DAY);
  const name = option?.instrument_name ?? '';
  // Options trade rarely, so this many trades reach back further than the last day
  const params = { instrument_name: name, count: '200', historical: 'true' };
  const { trades } = await callExchange<{ trades: PublicTradeRecord[] }>(
    exchange,
    'get_last_trades_by_instrument',
    params,
  );
  expect(trades.at(-1)?.timestamp).toBeLessThan(Date.now() - DAY);
  const ids = trades.map(({ trade_id }) => trade_id);

  await openTrades(app, page, name);
  await expect.poll(async () => (await renderedIds(page)).slice(0, 10)).toEqual(ids.slice(0, 10));

  console.allowed.push(/The trades were not loaded/);
  exchange.control.addFault({ method: METHOD, error: { code: 10040, message: 'retry' }, once: true });
  const requests = app.sent(METHOD).length;
  await wheel(page, 100_000);
  await expect.poll(() => app.sent(METHOD).length).toBeGreaterThan(requests);
  await wheel(page, -100_000);

  const seen = new Set<string | undefined>();
  let step = 300;
  const reachOldest = async () => {
    const rendered = await renderedIds(page);
    for (const id of rendered) seen.add(id);
    // A busy page may skip rows, which show on the way back
    if (rendered.includes(ids.at(-1))) step = -300;
    if (rendered.includes(ids[0])) step = 300;
    await wheel(page, step);
    return ids.every((id) => seen.has(id));
  };
  await expect.poll(reachOldest, { intervals: [50], timeout: 30_000 }).toBe(true);
  // Rows can render late, so their order is only right once the list has stopped changing
  const inTheirOrder = async () => {
    const rendered = await renderedIds(page);
    const known = ids.filter((id) => rendered.includes(id));
    return known.length > 3 && String(rendered.filter((id) => id && ids.includes(id))) === String(known);
  };
  await expect.poll(inTheirOrder).toBe(true);

  const rowInView = async () => {
    const found = await page.getByTestId(/^recent-trade-/).evaluateAll((rows) =>
      rows
        .map((row) => ({ id: row.dataset.testid, y: Math.round(row.getBoundingClientRect().y) }))
        .filter(({ y }) => y > 300 && y < 400)
        .sort((a, b) => a.y - b.y),
    );
    return found[0];
  };
  const list = app.find('recent-trades');
  const offset = () => list.evaluate((element) => element.scrollTop);
  const [before, row] = [await offset(), await rowInView()];
  const [newest] = trades;
  const next = { ...newest, trade_id: 'next', trade_seq: (newest?.trade_seq ?? 0) + 1 };
  exchange.control.notify({ channel: `trades.${name}.100ms`, data: [next] });
  await expect.poll(offset).toBeGreaterThan(before);
  expect(await rowInView()).toEqual(row);
  await wheel(page, -100_000);
  await expect(app.find('recent-trade-next')).toBeInViewport();
});

test('an instrument never shows the trades of the previous one', async ({ app, page, exchange }) => {
  await app.start();
  await openTrades(app, page, 'BTC-PERPETUAL');
  await expect(app.find(/^recent-trade-BTC-PERPETUAL/).first()).toBeVisible();
  exchange.control.addFault({ method: METHOD, isHeld: true });
  const requests = app.sent(METHOD).length;
  await wheel(page, 2000);
  await expect.poll(() => app.sent(METHOD).length).toBeGreaterThan(requests);

  await openTrades(app, page, 'ETH-PERPETUAL');
  await expect(app.find(/^recent-trade-BTC-PERPETUAL/)).toHaveCount(0);
  exchange.control.clearFaults();
  await expect(app.find(/^recent-trade-ETH-PERPETUAL/).nth(10)).toBeVisible();
  await expect(app.find(/^recent-trade-BTC-PERPETUAL/)).toHaveCount(0);
});
