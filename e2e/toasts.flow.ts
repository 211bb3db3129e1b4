import { expect, test } from './gallery.ts';

test('four toasts show at a time, disappear by themselves or by a swipe, and make room for the next', async ({
  page,
}) => {
  await page.clock.install();
  await page.goto('/?page=toasts');
  const toast = (number: number) => page.getByText(`Toast ${number}`, { exact: true });
  const swipe = async (number: number, distance: number) => {
    const { x, y } = (await toast(number).boundingBox()) ?? { x: 0, y: 0 };
    await page.mouse.move(x + 5, y + 5);
    await page.mouse.down();
    await page.mouse.move(x + 5 + distance, y + 5, { steps: 5 });
    await page.mouse.up();
  };

  const opener = page.getByText('Show one');
  await expect(opener).toBeVisible();
  await page.clock.pauseAt(Date.now() + 60_000);
  for (let count = 0; count < 6; count++) await opener.click();
  await page.clock.runFor(500);
  await expect(toast(4)).toBeInViewport({ ratio: 1 });
  await expect(toast(5)).toHaveCount(0);

  await swipe(2, 45);
  await page.clock.runFor(1000);
  await expect(toast(2)).toBeInViewport({ ratio: 1 });
  await expect(toast(5)).toHaveCount(0);

  await swipe(2, -90);
  await page.clock.runFor(300);
  await expect(toast(2)).toHaveCount(0);
  await expect(toast(5)).toHaveCount(1);

  // The fifth shows for as long as the others did, counted from now
  await page.clock.runFor(4000);
  await expect(toast(1)).toHaveCount(0);
  await expect(toast(5)).toHaveCount(1);
  await expect(toast(6)).toHaveCount(1);
  await page.clock.runFor(1300);
  await expect(toast(5)).toHaveCount(0);

  await page.getByText('Keep one open').click();
  await page.clock.runFor(3_600_000);
  const closer = page.getByTestId('toast.close');
  await expect(closer).toBeInViewport({ ratio: 1 });
  await closer.click();
  await page.clock.runFor(600);
  await expect(closer).toHaveCount(0);
});
