import type { Locator, Page } from '@playwright/test';
import { expect, test } from './flow.ts';

/** Presses a key until the element has the focus, from one nearby. */
async function goTo(page: Page, element: Locator, key: 'Tab' | 'Shift+Tab'): Promise<void> {
  await expect(async () => {
    await page.keyboard.press(key);
    await expect(element).toBeFocused({ timeout: 100 });
  }).toPass({ intervals: [0] });
}

test('the expiry that was chosen by key is the one that "Confirm" takes', async ({ app, page }) => {
  await app.start({ as: 'trader' });
  await app.open('CreateBlockRFQScreen', { strategy: 'Single Leg' });
  await app.find('leg-0.expiry').press('Enter');
  await expect(page.getByRole('dialog', { name: 'Expiry' })).toBeFocused();
  const last = page.getByRole('radio').last();
  const name = (await last.textContent()) ?? '';
  await last.press('Enter');
  await expect(last).toBeChecked();
  await goTo(page, app.find('wheel-confirm'), 'Shift+Tab');
  await page.keyboard.press('Enter');
  await expect(app.find('wheel-confirm')).toHaveCount(0);
  await expect(app.find('leg-0.expiry')).toContainText(name);
});

test('each question about an order is announced, and then the focus returns to "Buy"', async ({ app, page }) => {
  await app.start({ as: 'trader' });
  await app.open('InstrumentScreen', { instrumentName: 'BTC-PERPETUAL' });
  await app.find('orderForm.limitPrice').fill('120000');
  const buy = app.find('orderForm.buy');
  await buy.press('Enter');
  await expect(page.getByRole('dialog', { name: 'BTC-PERPETUAL' })).toBeFocused();
  await goTo(page, app.find('ProcessOrder.create'), 'Tab');
  await page.keyboard.press('Enter');
  await expect(page.getByRole('dialog', { name: 'Are you sure?' })).toBeFocused();
  await page.keyboard.press('Escape');
  await expect(buy).toBeFocused();
});

test('an open chart has the focus, and leaves none to the buttons behind it', async ({ app, page }) => {
  await app.start();
  await app.open('InstrumentScreen', { instrumentName: 'BTC-PERPETUAL' });
  const opener = app.find('chart-button');
  await opener.press('Enter');
  const chart = page.getByRole('dialog', { name: 'Chart' });
  await expect(chart).toBeFocused();
  // The order form is before the chart
  await page.keyboard.press('Shift+Tab');
  await expect(chart).toBeFocused();
  await page.keyboard.press('Escape');
  await expect(opener).toBeFocused();
});

test('a screen has the focus when it opens, and after a return it is back on what opened the other one', async ({
  app,
  page,
}) => {
  await app.start({ as: 'trader' });
  await app.find('OpenOrdersCount').press('Enter');
  await expect(page.getByRole('group', { name: 'Open Orders' })).toBeFocused();
  const card = page.getByRole('button', { name: /^ETH-PERPETUAL/ });
  await card.press('Enter');
  const sheet = page.getByRole('dialog', { name: 'ETH-PERPETUAL' });
  await expect(sheet).toBeFocused();
  await goTo(page, sheet.getByRole('button', { name: 'Edit' }), 'Tab');
  await page.keyboard.press('Enter');
  await expect(page.getByRole('group', { name: 'Edit Order' })).toBeFocused();
  await goTo(page, app.find('EditOrder.cancel'), 'Tab');
  await page.keyboard.press('Enter');
  await expect(card).toBeFocused();
});

test('a screen without a title is called by its search field, and Page Down scrolls a screen that was clicked', async ({
  app,
  page,
}) => {
  await app.start({ as: 'trader' });
  await app.goTo('Menu');
  await app.press('menu-TransactionLog');
  await expect(page.getByRole('group', { name: 'Search transaction' })).toBeFocused();
  await app.open('SettingsScreen');
  const title = page.getByText('App Security');
  await title.click();
  await page.keyboard.press('PageDown');
  await expect(title).not.toBeInViewport();
});
