import type { Page } from '@playwright/test';
import { expect, test } from './flow.ts';
import { comeBack, show } from './foreground.ts';
import { setPin } from './setPin.ts';
import { storeLogin } from './storedLogin.ts';

async function goAway(page: Page, minutes: number) {
  await show(page, 'hidden');
  await comeBack(page, minutes);
}

test('a PIN locks the app after five minutes away, and three wrong ones end the login', async ({ page, exchange }) => {
  await storeLogin(page, exchange);
  await page.goto('/');
  await expect.poll(() => exchange.control.requests({ method: 'private/get_account_summaries' }).length).toBeTruthy();
  const home = page.getByTestId('tab-HomeStack');
  const pin = page.getByTestId('pin-code');
  await expect(home).toBeVisible();

  await setPin(page, '1234');

  await goAway(page, 4);
  await expect(home).toBeVisible();
  await expect(pin).toHaveCount(0);
  await goAway(page, 5);
  await pin.fill('1234');
  await expect(pin).toHaveCount(0);
  await expect(home).toBeVisible();

  await page.reload();
  for (const wrong of ['0000', '1111']) {
    await pin.fill(wrong);
    await expect(pin).toHaveValue('');
  }
  await pin.fill('2222');
  await expect(page.getByText('You have entered the wrong PIN three times.')).toBeVisible();
  await expect(pin).toHaveCount(0);
  await expect(home).toBeVisible();
  expect(exchange.control.requests({ method: 'private/logout' })).toHaveLength(1);

  exchange.control.forgetRequests();
  await page.reload();
  await expect(home).toBeVisible();
  await expect(pin).toHaveCount(0);
  expect(exchange.control.requests({ method: 'private/get_account_summaries' })).toEqual([]);
});
