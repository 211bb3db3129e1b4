import type { Locator } from '@playwright/test';
import { boxAtRest } from './boxAtRest.ts';
import { expect, test } from './gallery.ts';

const middleOf = async (element: Locator) => {
  const { x, y, width, height } = await boxAtRest(element);
  return { x: x + width / 2, y: y + height / 2 };
};

test.beforeEach(async ({ page }) => {
  await page.goto('/?page=sheets');
});

test('a sheet reports once that it was closed, unless its owner closed it', async ({ page }) => {
  const opener = page.getByTestId('open Plain');
  const content = page.getByTestId('close Plain');
  const endings: [string, () => Promise<void>, number][] = [
    ['the close button', () => page.getByTestId('sheet-close').click(), 1],
    ['a tap beside it', () => page.mouse.click(200, 50), 2],
    [
      'a swipe down',
      async () => {
        const { x, y } = await middleOf(page.getByText('As high as what is in it'));
        await page.mouse.move(x, y);
        await page.mouse.down();
        await page.mouse.move(x, y + 250, { steps: 8 });
        await page.mouse.up();
      },
      3,
    ],
    ['its owner', () => content.click(), 3],
  ];
  for (const [ending, close, dismissals] of endings) {
    await test.step(ending, async () => {
      await opener.click();
      await expect(content).toBeInViewport({ ratio: 1 });
      // A sheet that has just opened ignores presses
      await content.click({ trial: true });
      await close();
      await expect(content).toHaveCount(0);
      await expect(opener).toHaveText(`Plain, dismissed: ${dismissals}`);
    });
  }
});

test('a sheet closes with its screen', async ({ page }) => {
  await page.getByTestId('open Stacked').click();
  await page.getByTestId('open Second').click();
  await page.getByTestId('close Second').click();
  await page.getByText('Next screen').click();
  await expect(page.getByTestId('close Stacked')).toHaveCount(0);

  await page.getByTestId('open On the next screen').click();
  await page.getByText('Leave the screen').click();
  await expect(page.getByText('Dismissed with its screen')).toHaveCount(1);
  await expect(page.getByTestId('open Stacked')).toHaveText('Stacked, dismissed: 1');
});

test('stacked sheets close from the top, and toasts show above them all without covering their buttons', async ({
  page,
}) => {
  for (const name of ['Stacked', 'Second', 'Third']) await page.getByTestId(`open ${name}`).click();
  await expect(page.getByTestId('close Third')).toBeInViewport({ ratio: 1 });
  await page.getByTestId('close Third').click({ trial: true });
  await page.mouse.click(200, 50);
  await expect(page.getByTestId('close Third')).toHaveCount(0);
  await expect(page.getByTestId('open Third')).toHaveText('Third, dismissed: 1');
  await page.getByTestId('close Second').click({ trial: true });
  await page.mouse.click(200, 50);
  await expect(page.getByTestId('close Second')).toHaveCount(0);
  await expect(page.getByTestId('open Second')).toHaveText('Second, dismissed: 1');

  await page.getByText('Toast', { exact: true }).click();
  await page.getByText('Above the sheet').hover();
  await page.getByTestId('close Stacked').click({ position: { x: 20, y: 5 }, trial: true, timeout: 20_000 });
});

test('a double tap never reaches a confirm button', async ({ page }) => {
  await page.clock.install();
  await page.reload();
  const order = page.getByTestId('order');
  const confirm = page.getByTestId('confirm');
  await order.click();
  await expect(confirm).toBeInViewport({ ratio: 1 });
  const { x, y } = await middleOf(confirm);
  await page.clock.pauseAt(Date.now() + 60_000);

  await test.step('a double tap on the confirm button sends one order', async () => {
    await page.mouse.click(x, y, { clickCount: 2 });
    await page.clock.runFor(100);
    await page.mouse.click(x, y);
    await expect(order).toHaveText('Orders sent: 1');
  });

  await test.step('a press right after the sheet opens again is ignored, even while the previous one is still closing', async () => {
    await order.press('Enter');
    await expect(confirm).toHaveCount(2);
    // A slow double tap
    await page.clock.runFor(350);
    await page.mouse.click(x, y);
    await page.clock.runFor(100);
    await expect(order).toHaveText('Orders sent: 1');
    await page.mouse.click(x, y);
    await expect(order).toHaveText('Orders sent: 2');
  });
});

test('the buttons of a sheet never cover its content, however tall they are', async ({ page }) => {
  await page.getByTestId('open With a high button').click();
  await page.getByTestId('total').click({ trial: true });
});

test('a field in a sheet takes text at the cursor', async ({ page }) => {
  await page.getByTestId('open With a field').click();
  const field = page.getByTestId('nickname');
  await field.click();
  await page.keyboard.type('satsi');
  await page.keyboard.press('ArrowLeft');
  await page.keyboard.type('oh');
  await expect(page.getByTestId('typed')).toHaveText('Typed: satsohi');
  await page.mouse.click(200, 50);
  await expect(field).toHaveCount(0);
});

test('an open sheet keeps the keyboard focus, and returns it when it closes', async ({ page }) => {
  const opener = page.getByTestId('open Stacked');
  await opener.focus();
  await page.keyboard.press('Enter');
  const stacked = page.getByRole('dialog', { name: 'Stacked' });
  await expect(stacked).toBeFocused();
  await page.keyboard.press('Tab');
  await expect(page.getByTestId('open Second')).toBeFocused();
  await page.keyboard.press('Enter');
  const second = page.getByRole('dialog', { name: 'Second' });
  await expect(second).toBeFocused();
  await page.keyboard.press('Tab');
  await page.keyboard.press('Tab');
  await expect(page.getByTestId('close Second')).toBeFocused();

  await page.keyboard.press('Escape');
  await expect(page.getByTestId('open Second')).toBeFocused();
  await expect(second).toHaveCount(0);
  await page.keyboard.press('Escape');
  await expect(opener).toBeFocused();
  await expect(stacked).toHaveCount(0);
});

test('the back button closes sheets and screens one by one, and then leaves the page', async ({ page }) => {
  for (const name of ['text', 'sheets']) await page.goto(`/?page=${name}`);
  await page.getByTestId('open Stacked').click();
  await page.getByTestId('open Second').click();
  await expect(page.getByTestId('close Second')).toBeInViewport({ ratio: 1 });
  await page.goBack();
  await expect(page.getByTestId('close Second')).toHaveCount(0);
  await page.goBack();
  await expect(page.getByTestId('close Stacked')).toHaveCount(0);
  await expect(page.getByTestId('open Stacked')).toHaveText('Stacked, dismissed: 1');

  // Can't be closed while a request is pending
  await page.getByTestId('open Busy').click();
  await page.getByTestId('send').click();
  await expect(page.getByTestId('send')).toHaveText('Sending');
  await page.goBack();
  await page.keyboard.press('Escape');
  await page.keyboard.press('Enter');
  await page.mouse.click(200, 50);
  await expect.poll(() => page.evaluate(() => history.state?.entry)).toBeGreaterThan(0);
  await expect(page.getByTestId('send')).toHaveText('Sending');
  await page.evaluate(() => dispatchEvent(new Event('answer')));
  await expect(page.getByTestId('send')).toHaveText('Sent: 1');
  await page.goBack();
  await expect(page.getByTestId('send')).toHaveCount(0);
  await expect(page.getByTestId('open Busy')).toHaveText('Busy, dismissed: 1');

  // The back button skips sheets that were closed by other means
  for (const name of ['Plain', 'Stacked']) {
    await page.getByTestId(`open ${name}`).click();
    await page.getByTestId(`close ${name}`).click();
    await expect(page.getByTestId(`close ${name}`)).toHaveCount(0);
  }
  await page.goBack();
  await expect(page).toHaveURL('/?page=text');
});

test('a tall sheet keeps its header in view when the window shrinks, and grows with it again', async ({ page }) => {
  await page.goto('/?page=selects');
  await page.getByTestId('Country').click();
  const title = page.getByRole('dialog').getByText('Country', { exact: true });
  const top = async () => Math.round((await boxAtRest(title)).y);
  const before = await top();
  await page.setViewportSize({ width: 390, height: 500 });
  await expect(title).toBeInViewport({ ratio: 1 });
  await page.setViewportSize({ width: 390, height: 844 });
  await expect.poll(top).toBe(before);
});
