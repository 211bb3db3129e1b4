import type { Page } from '@playwright/test';
import type { App } from './App.ts';
import { enableComboBooks } from './enableComboBooks.ts';
import { expect, test } from './flow.ts';
import { renderedCards } from './readList.ts';

const CARDS = /^combo-[A-Z_]+-[A-Z]/;

const openBooks = async (app: App, page: Page) => {
  await enableComboBooks(page);
  await app.start();
  await app.goTo('Options');
  await page.getByRole('tab', { name: /^Combos/ }).click();
  await expect(app.find(CARDS).first()).toBeVisible();
};

const choose = async (app: App, page: Page, field: 'category' | 'currency', option: string) => {
  await app.press(`combo-${field}`);
  await page.getByRole('dialog').getByText(option, { exact: true }).click();
  await expect(page.getByRole('dialog')).toHaveCount(0);
};

const openBook = async (app: App, id: string) => {
  await app.find(`combo-${id}`).getByTestId('full-view').click();
  await expect(app.find('combo-details')).toContainText(id);
};

const closeBook = async (page: Page) => {
  await page.getByRole('dialog').getByRole('button', { name: 'Close' }).click();
  await expect(page.getByRole('dialog')).toHaveCount(0);
};

const firstBook = async (app: App) => (await renderedCards(app.find(CARDS)))[0]?.slice('combo-'.length) ?? '';

test('combo books can be searched and filtered; each shows its prices and profit until it expires', async ({
  app,
  page,
  exchange,
}) => {
  await openBooks(app, page);
  await app.find('combo-search').fill('sTraddle');
  await expect.poll(() => firstBook(app)).toContain('BTC-STRD-');
  await app.find('combo-search').fill('');

  const strategies = {
    'Vertical Spread': 'BTC-CS',
    'Vertical Spread (Advanced)': 'BTC-CSR12',
    'Calendar Spread': 'BTC-CCAL',
    'Volatility Spread': 'BTC-STRD',
    'Neutral Spread': 'BTC-CBUT',
    'Interest Rate Spread': 'BTC-REV',
  };
  exchange.control.freeze();
  for (const [category, strategy] of Object.entries(strategies)) {
    await choose(app, page, 'category', category);
    await expect.poll(() => firstBook(app)).toContain(`${strategy}-`);
    const id = await firstBook(app);
    await openBook(app, id);
    const { best_bid_price, best_ask_price } = exchange.control.readInstrument({ name: id }).ticker;
    await expect(app.find('combo-book')).toContainText(best_bid_price.toFixed(4));
    await expect(app.find('combo-book')).toContainText(best_ask_price.toFixed(4));
    await expect(app.find('ComboPnlChart')).toContainText('BTC, PNL');
    await closeBook(page);
  }
  await choose(app, page, 'category', 'Future Spread');
  await expect(app.find('OptionsScreen').getByText('Nothing here...')).toBeVisible();
  await choose(app, page, 'category', 'All');

  await choose(app, page, 'currency', 'SOL_USDC');
  await expect.poll(() => firstBook(app)).toMatch(/^SOL_USDC-/);
  const id = await firstBook(app);
  await openBook(app, id);
  await expect(app.find('ComboPnlChart')).toContainText('USDC, PNL');
  await expect(app.find('combo-details').getByText('Net Delta')).toHaveCount(0);

  const delta = app.find('combo-details').getByText('Delta Δ').locator('..');
  await expect(delta).toContainText(/\d/);
  const { expiration_timestamp } = exchange.control.readInstrument({ name: id }).instrument;
  exchange.control.moveClock({ ms: expiration_timestamp - Date.now() + 1000 });
  await expect(app.find(`combo-${id}`)).toHaveCount(0);
  await expect(delta).toContainText('-');
  await expect(app.find('combo-book')).not.toContainText(/\d/);
  await expect(app.find('combo-details')).toContainText(id);
  await closeBook(page);
});

test('a combo book works without its chart, and never shows that of another one', async ({
  app,
  page,
  exchange,
  console,
}) => {
  await openBooks(app, page);
  exchange.control.freeze();
  const [first = '', second = ''] = (await renderedCards(app.find(CARDS))).map((id) => id.slice('combo-'.length));
  const line = () => app.find('ComboPnlChart').locator('path[stroke-dasharray]').getAttribute('d');
  await openBook(app, second);
  const own = await line();
  await closeBook(page);

  exchange.control.addFault({ method: 'public/ticker', isHeld: true });
  await openBook(app, first);
  await expect.poll(() => app.sent('public/ticker').length).toBe(3);
  await closeBook(page);
  await openBook(app, second);
  await expect.poll(() => app.sent('public/ticker').length).toBe(4);
  await expect(app.find('ComboPnlChart')).toHaveCount(0);
  exchange.control.clearFaults({ method: 'public/ticker' });
  await expect(app.find('ComboPnlChart')).toBeVisible();
  expect(await line()).toBe(own);
  await closeBook(page);

  console.allowed.push(/The profit of a combo was not computed/);
  const refused = page.waitForEvent('console', (message) => message.text().includes('was not computed'));
  exchange.control.addFault({ method: 'public/ticker', error: { code: 11051, message: 'maintenance' } });
  await openBook(app, first);
  await refused;
  await expect(app.find('combo-book')).toContainText(/\d\.\d{4}/);
  await expect(app.find('ComboPnlChart')).toHaveCount(0);
});
