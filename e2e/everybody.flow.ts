import type { Page } from '@playwright/test';
import { expect, test } from './flow.ts';

const TRADER = { email: 'trader@zolvant.example', password: 'Trader-demo-1' };

/** The element that has the focus, and whether it is visible. */
const readFocus = (page: Page) =>
  page.evaluate(() => {
    const element = document.activeElement as HTMLElement;
    const { left, top, width, height } = element.getBoundingClientRect();
    const seen = document.elementFromPoint(left + width / 2, top + height / 2);
    return {
      name: element.getAttribute('aria-label') ?? element.textContent,
      testId: element.dataset.testid,
      isSeen: element === document.body || element.contains(seen) || Boolean(seen?.contains(element)),
    };
  });

/** Presses the Tab key until the wanted element has the focus. Each element on the way has to be visible. */
async function tabTo(page: Page, wanted: string | RegExp): Promise<void> {
  for (let presses = 0; presses < 80; presses++) {
    await page.keyboard.press('Tab');
    const { name, testId } = await readFocus(page);
    // A row or list may still be scrolling to it
    const isSeen = async () => (await readFocus(page)).isSeen;
    await expect.poll(isSeen, `${name} has the focus and can't be seen`).toBe(true);
    if (typeof wanted === 'string' ? [testId, name].includes(wanted) : wanted.test(name)) return;
  }
  throw new Error(`The Tab key doesn't lead to ${wanted}`);
}

async function pressByKey(page: Page, wanted: string | RegExp): Promise<void> {
  await tabTo(page, wanted);
  await page.keyboard.press('Enter');
}

test('a user can log in, filter a list, and open and close sheets and screens with the keyboard alone', async ({
  page,
  app,
}) => {
  await app.start();
  await pressByKey(page, 'Log in');
  await tabTo(page, 'LoginModal.input.email');
  await page.keyboard.type(TRADER.email);
  await tabTo(page, 'LoginModal.input.password');
  await page.keyboard.type(TRADER.password);
  await pressByKey(page, 'LoginModal.button.logIn');
  await expect(app.find('login-stack')).toHaveCount(0);

  await pressByKey(page, 'tab-FuturesStack');
  await expect(app.find('row-BTC-PERPETUAL')).toBeVisible();
  await pressByKey(page, 'All coins');
  await expect(page.getByRole('dialog')).toBeFocused();
  await page.keyboard.press('Escape');
  await expect.poll(() => readFocus(page)).toMatchObject({ name: 'All coins' });
  // The sheet can be opened again once it has closed completely
  await expect(page.getByRole('dialog')).toHaveCount(0);
  await page.keyboard.press('Enter');
  await expect(page.getByRole('radio', { name: /^Ethereum/ })).toBeInViewport({ ratio: 1 });
  await pressByKey(page, /^Ethereum/);
  await expect(app.find('row-BTC-PERPETUAL')).toHaveCount(0);
  await expect(page.getByRole('dialog')).toHaveCount(0);
  await pressByKey(page, /^Perpetuals/);
  await expect(app.find(/^row-ETH-\d/)).toHaveCount(0);

  await pressByKey(page, 'row-ETH-PERPETUAL');
  await expect.poll(() => app.route()).toMatchObject({ name: 'InstrumentScreen' });
  await pressByKey(page, 'Back');
  await expect.poll(() => app.route()).toMatchObject({ name: 'FuturesScreen' });
});

test('a user can do the same with the mouse alone', async ({ page, app }) => {
  await app.start();
  await page.getByRole('button', { name: 'Log in' }).click();
  await app.logIn(TRADER);
  await app.goTo('Options');

  const expiries = page.getByRole('tablist').filter({ has: page.getByRole('tab', { name: /^\d+ [A-Z]/ }) });
  const last = expiries.getByRole('tab', { name: /25 Jun/ });
  await test.step('the mouse wheel scrolls the expiries, and the chosen one scrolls into full view', async () => {
    await expiries.hover();
    await expect(async () => {
      await page.mouse.wheel(0, 200);
      await expect(last).toBeInViewport({ timeout: 500 });
    }).toPass();
    await last.click();
    await expect(last).toHaveAttribute('aria-selected', 'true');
    await expect(last).toBeInViewport({ ratio: 1 });
  });

  await test.step('dragging scrolls them as well, and chooses nothing', async () => {
    const box = await expiries.boundingBox();
    if (!box) throw new Error('There are no expiries');
    const y = box.y + box.height / 2;
    await page.mouse.move(box.x + 20, y);
    await page.mouse.down();
    await page.mouse.move(box.x + box.width, y, { steps: 5 });
    await page.mouse.up();
    await expect(last).not.toBeInViewport({ ratio: 1 });
    await expect(expiries.getByRole('tab', { selected: true })).toHaveText(/^25 Jun/);
  });

  await app.press('chain-settings');
  // A sheet that has just opened ignores presses
  await page.getByRole('dialog').click({ trial: true });
  await page.mouse.click(200, 40);
  await expect(page.getByRole('dialog')).toHaveCount(0);
  await app
    .find(/^BTC-25JUN27-\d+-C$/)
    .first()
    .click();
  await expect.poll(() => app.route()).toMatchObject({ name: 'InstrumentScreen' });
  await page.goBack();
  await expect.poll(() => app.route()).toMatchObject({ name: 'OptionsScreen' });
});
