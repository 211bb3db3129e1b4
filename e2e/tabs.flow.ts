import type { Page } from '@playwright/test';
import { boxAtRest } from './boxAtRest.ts';
import { expect, test } from './gallery.ts';
import { swipe } from './swipe.ts';

const selected = (page: Page) => page.getByRole('tab', { selected: true });

/** Expects the line or pill at the selected tab, apart from rounding to whole pixels and the pill's padding. */
const expectIndicatorAt = async (page: Page, name: string, padding = 0) => {
  await expect(selected(page)).toContainText(name);
  await expect
    .poll(async () => {
      const tab = await selected(page).boundingBox();
      const indicator = await page.getByTestId('tab-indicator').boundingBox();
      if (!tab || !indicator) return Number.NaN;
      return Math.max(Math.abs(tab.x - padding - indicator.x), Math.abs(tab.width + 2 * padding - indicator.width));
    })
    .toBeLessThan(1.5);
};

test('tabs follow presses and swipes', async ({ page }) => {
  await page.goto('/?page=tabs');
  const changes = page.getByTestId('changes');
  await expectIndicatorAt(page, 'History');
  const first = page.getByText('Order 1 was filled');
  await expect(first).toBeInViewport({ ratio: 1 });
  // As browsers scroll to a search result or a focused element
  await page.getByText('Nobody traded').evaluate((text) => text.scrollIntoView());
  await expect(first).toBeInViewport({ ratio: 1 });

  await page.getByRole('tab', { name: 'Recent trades' }).click();
  await page.getByRole('tab', { name: 'Recent trades' }).click();
  await expect(page.getByText('Nobody traded')).toBeInViewport({ ratio: 1 });
  await expectIndicatorAt(page, 'Recent trades');
  await expect(changes).toHaveText('2');

  await swipe(page, { x: 60, y: 300 }, { x: 280 });
  await expectIndicatorAt(page, 'History');
  await swipe(page, { x: 200, y: 300 }, { x: 60, y: -200 });
  await expectIndicatorAt(page, 'History');

  await page.mouse.move(60, 300);
  await page.mouse.down();
  await page.mouse.move(340, 300, { steps: 10 });
  await page.mouse.up();
  await expectIndicatorAt(page, 'Open');
  await expect(page.getByText('Order 1, 0 presses')).toBeInViewport({ ratio: 1 });
  await expect(changes).toHaveText('2 1 0');

  await swipe(page, { x: 300, y: 300 }, { x: -100 }, 2000);
  await swipe(page, { x: 300, y: 300 }, { x: -170 }, 2000);
  await expectIndicatorAt(page, 'History');
  await expect(changes).toHaveText('2 1 0 1');
});

for (const { form, padding } of [
  { form: 'Plain', padding: 0 },
  { form: 'Scrolling', padding: 0 },
  { form: 'Header', padding: 12 },
]) {
  test(`the selected tab stays marked when others disappear, appear and grow: ${form}`, async ({ page }) => {
    await page.goto('/?page=tabs');
    await page.getByRole('radio', { name: form }).click();
    await page.getByRole('tab', { name: 'Recent trades' }).click();
    await expectIndicatorAt(page, 'Recent trades', padding);
    for (const change of ['Log out', 'Another count', 'Log in', 'Another count']) {
      await page.getByText(change, { exact: true }).click();
      await expectIndicatorAt(page, 'Recent trades', padding);
      await expect(page.getByText('Nobody traded')).toBeInViewport({ ratio: 1 });
    }
    await page.getByRole('tab', { name: 'History' }).click();
    await page.getByText('Log out').click();
    await expectIndicatorAt(page, 'Recent trades', padding);
    await expect(page.getByText('Nobody traded')).toBeInViewport({ ratio: 1 });
    await expect(page.getByTestId('changes')).toHaveText('2 1 2 1');
  });
}

test('a row can be swiped open and closed without moving the list or the tabs', async ({ page }) => {
  await page.goto('/?page=tabs');
  await page.getByRole('tab', { name: 'Open' }).click();
  const row = page.getByText('Order 2, 0 presses');
  await expect(row).toBeInViewport({ ratio: 1 });
  const { x, y } = await boxAtRest(row);
  const finger = { x: x + 200, y };

  for (const { by, isOpen } of [
    { by: -15, isOpen: false },
    { by: -60, isOpen: true },
    { by: 95, isOpen: false },
    { by: 100, isOpen: false },
    { by: -300, isOpen: true },
  ]) {
    await swipe(page, finger, { x: by });
    await expect.poll(async () => (await row.boundingBox())?.x).toBe(isOpen ? x - 100 : x);
  }
  await expect(page.getByText('Cancel Order 2', { exact: true })).toBeInViewport({ ratio: 1 });

  await page.mouse.move(finger.x, y);
  await page.mouse.down();
  await page.mouse.move(finger.x + 150, y, { steps: 10 });
  await page.mouse.up();
  await expect.poll(async () => (await row.boundingBox())?.x).toBe(x);
  await expect(selected(page)).toContainText('Open');

  const pointedAt = page.getByText('Cancel Order 1', { exact: true });
  await page.getByText('Point', { exact: true }).click();
  await expect(pointedAt).toBeInViewport({ ratio: 1 });
  await page.getByText('Point', { exact: true }).click();
  await expect(pointedAt).not.toBeInViewport();

  // For the keyboard and screen readers
  await page.getByRole('button', { name: 'More actions' }).first().press('Enter');
  await expect(pointedAt).toBeInViewport({ ratio: 1 });

  await swipe(page, { x: 200, y: 600 }, { y: -400 });
  await expect(row).not.toBeInViewport();
});

test('pulling to refresh reports if data of the screen could not be loaded', async ({ page, console }) => {
  console.allowed.push(/^Refreshing failed: Error: fetchPositions failed$/);
  await page.goto('/?page=long-list');
  await expect(page.getByText('BTC-1', { exact: true })).toBeVisible();
  const spinner = page.getByRole('progressbar');
  const failure = page.getByText('Something went wrong when refreshing');
  const pull = () => swipe(page, { x: 200, y: 300 }, { y: 200 });

  await pull();
  await expect(spinner).toHaveCount(1);
  await expect(spinner).toHaveCount(0);
  await expect(failure).toHaveCount(0);

  await page.getByText('All data loads').click();
  await pull();
  await expect(failure).toBeVisible();
  await expect(spinner).toHaveCount(0);
});

test('the top bar chooses what the screen shows', async ({ page }) => {
  await page.goto('/?page=top-bar');
  await expect(selected(page)).toHaveText('Open Orders14');
  await page.getByRole('tab', { name: 'Spot' }).click();
  await expect(page.getByText('No open orders')).toBeVisible();
  await page.getByRole('tab', { name: 'Combos' }).dispatchEvent('click');
  await page.getByRole('tab', { name: 'Futures' }).click();
  await expect(page.getByText('future 1', { exact: true })).toBeVisible();
  await expect(selected(page)).toHaveText('Futures9');
});
