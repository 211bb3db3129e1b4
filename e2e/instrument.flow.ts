import type { Page } from '@playwright/test';
import type { TickerRecord } from '../src/api-client/types/instruments.ts';
import type { App } from './App.ts';
import { callExchange } from './callExchange.ts';
import { findInstrumentNames } from './findInstrumentNames.ts';
import { expect, test } from './flow.ts';

const openInstrument = (app: App, instrumentName: string) => app.open('InstrumentScreen', { instrumentName });
const shownInstrument = async (app: App) => (await app.route()).params;

const chartOf = (page: Page) => page.frameLocator('[data-testid="chart-page"]');
const chartFrame = async (page: Page) => {
  const frame = await (await page.getByTestId('chart-page').elementHandle())?.contentFrame();
  if (!frame) throw new Error('No chart');
  return frame;
};

test('every kind of instrument opens with its tabs; futures of a coin also get their expiries and a chart', async ({
  app,
  page,
  exchange,
}) => {
  await app.start();
  const kinds: { kind: RegExp; title?: string | RegExp; hasChart?: boolean }[] = [
    { kind: /^ETH-/, hasChart: true },
    { kind: /^SOL_USDC-/ },
    { kind: /^ETH_BTC/, title: 'ETH/BTC' },
    { kind: /^BTC-FS-.*PERP/, title: /\+1\s\d\d[A-Z]{3}\d\d\s\/ -1\sPERP/ },
    { kind: /^BTC-CS-/ },
    { kind: /^BTC_USDC-.*-C$/ },
  ];
  for (const { kind, title, hasChart } of kinds) {
    const [name = ''] = await findInstrumentNames(exchange, kind);
    await openInstrument(app, name);
    await expect(app.find('instrument-header')).toContainText(title ?? name);
    await expect(app.find('chart-button')).toHaveCount(hasChart ? 1 : 0);
    for (const tab of ['Info', 'Recent trades', 'Trade']) {
      await page.getByRole('tab', { name: tab, exact: true }).click();
      await expect(page.getByRole('tab', { name: tab, selected: true, exact: true })).toBeVisible();
    }
  }
});

test("the chart's drawer stays open and shows the next expiry that is chosen", async ({ app, page, exchange }) => {
  await app.start();
  const [, later = ''] = await findInstrumentNames(exchange, /^BTC-[^-]+$/);
  await openInstrument(app, 'BTC-PERPETUAL');
  await page.getByRole('tab', { name: 'Info' }).click();
  await app.press('chart-button');
  const chart = chartOf(page);
  await expect(chart.getByTestId('chart-query')).toContainText('symbol: BTC-PERPETUAL, currency: BTC, env: live');
  await chart.getByTestId('chart-settings').click();
  await chart.getByTestId('chart-interval').click();

  await openInstrument(app, later);
  await expect(chart.getByTestId('chart-query')).toContainText(`symbol: ${later},`);
  await expect(chart.getByTestId('chart-received')).toContainText(/"candles".*"chartInterval": "15"/s);
  await expect(page.getByText(`Chart (${later})`)).toBeInViewport();
  await page.getByRole('tab', { name: 'Perpetual', exact: true }).click();
  await expect(chart.getByTestId('chart-query')).toContainText('symbol: BTC-PERPETUAL,');
  await expect(app.find('chart-button')).toHaveAttribute('aria-expanded', 'true');

  const closings = [() => app.press('chart-button'), () => page.keyboard.press('Escape'), () => page.goBack()];
  for (const [index, close] of closings.entries()) {
    if (index) await app.press('chart-button');
    await expect(page.getByText('Chart (BTC-PERPETUAL)')).toBeInViewport();
    await close();
    await expect(page.getByText('Chart (BTC-PERPETUAL)')).not.toBeInViewport();
    await expect(page.getByRole('tab', { name: 'Info', selected: true })).toBeVisible();
  }
});

test('an order can be cancelled from the chart, but not from a page of another origin', async ({
  app,
  page,
  exchange,
  console,
}) => {
  await app.start({ as: 'trader' });
  await openInstrument(app, 'BTC-PERPETUAL');
  await app.press('chart-button');
  const chart = chartOf(page);
  const cancels = chart.getByTestId(/^chart-cancel-/);
  await expect(cancels.nth(1)).toBeVisible();
  const [first, second, ...others] = await cancels.evaluateAll((buttons) =>
    buttons.map(({ dataset }) => dataset.testid?.replace('chart-cancel-', '')),
  );

  // The browser logs messages that it doesn't deliver, as the page has another origin
  console.allowed.push(/target origin provided/);
  const frame = await chartFrame(page);
  await frame.goto(`http://other.localhost:${exchange.port}/chart/index.html`);
  await expect(chart.getByTestId('chart-received')).toBeAttached();
  await frame.evaluate(
    (order_id) => parent.postMessage(JSON.stringify({ type: 'cancel', order: { order_id } }), '*'),
    first,
  );
  await expect(chart.getByTestId('chart-received')).toHaveText('');

  const [, later = ''] = await findInstrumentNames(exchange, /^BTC-[^-]+$/);
  await openInstrument(app, later);
  await openInstrument(app, 'BTC-PERPETUAL');
  await chart.getByTestId(`chart-cancel-${second}`).click();
  await expect(cancels).toHaveCount(1 + others.length);
  await expect(chart.getByTestId(`chart-cancel-${first}`)).toBeVisible();
  expect(app.sent('private/cancel').map(({ params }) => params)).toMatchObject([{ order_id: second }]);
});

test('after quick changes between expiries, nothing of the previous one shows, even if its answers arrive late', async ({
  app,
  page,
  exchange,
}) => {
  await app.start();
  const names = await findInstrumentNames(exchange, /^BTC-[^-]+$/);
  exchange.control.driveTickers({ perSecond: 300 });
  await openInstrument(app, 'BTC-PERPETUAL');
  // Half the price of the other expiries
  const oldPrices = page.getByText(/(?<![\d,])[45]\d,\d{3}\.\d/);
  exchange.control.setPrice({ name: 'BTC-PERPETUAL', price: 50000 });
  await expect(app.find('instrument-header')).toContainText(/-[45]\d\.\d\d%/);
  await expect(oldPrices.first()).toBeVisible();

  for (const method of ['public/subscribe', 'public/get_last_trades_by_instrument']) {
    exchange.control.addFault({ method, isHeld: true });
  }
  for (const name of [...names, 'BTC-PERPETUAL', ...names.toReversed().slice(0, 3)]) await openInstrument(app, name);
  const last = names.at(-3) ?? '';
  expect(await shownInstrument(app)).toEqual({ instrumentName: last });
  await expect(oldPrices).toHaveCount(0);
  exchange.control.clearFaults();
  exchange.control.freeze();
  const { stats } = await callExchange<TickerRecord>(exchange, 'ticker', { instrument_name: last });
  await expect(app.find('instrument-header')).toHaveText(`${last}+${stats?.price_change?.toFixed(2)}%`);
  await expect(
    app
      .find('InstrumentScreen')
      .getByText(/^\$?\d{2,3},\d{3}\.\d/)
      .first(),
  ).toBeVisible();
  await expect(oldPrices).toHaveCount(0);
});

test('an expired instrument leads to another one or back, but none does while the instruments are still loading', async ({
  app,
  page,
  exchange,
}) => {
  const warning = page.getByText('This instrument has expired or does not exist.');
  exchange.control.addFault({ method: 'public/get_instruments', isHeld: true });
  await page.goto('/');
  await expect(app.find('tab-HomeStack')).toBeVisible();
  await openInstrument(app, 'BTC-PERPETUAL');
  await expect.poll(() => app.sent('public/get_instruments').length).toBeGreaterThan(0);
  await expect(app.find('instrument-header')).toContainText('BTC-PERPETUAL');
  exchange.control.clearFaults();
  await expect(app.find('chart-button')).toBeVisible();
  await expect(warning).toHaveCount(0);

  await openInstrument(app, 'ETH-1JAN20');
  await expect(warning).toBeVisible();
  await expect.poll(() => shownInstrument(app)).toEqual({ instrumentName: 'ETH-PERPETUAL' });
  await openInstrument(app, 'ETH-1JAN20-100-C');
  await expect.poll(async () => (await app.route()).name).toBe('HomeScreen');
});
