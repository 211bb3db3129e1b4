import { expect, test } from './flow.ts';

const LOADS = ['public/get_*', 'private/get_*', 'private/list_*', 'private/account_settings'];
const BUSY = { code: 10028, message: 'too_many_requests' };

for (const [name, fault] of [
  ['answered by null', { result: null }],
  ['refused', { error: BUSY }],
] as const) {
  test(`with all background loads ${name} a login lets the app be used, and what is missing follows`, async ({
    page,
    exchange,
    console,
  }) => {
    console.allowed.push(/failed: /, /^No quotes of Block RFQs/, /^Account after the login/);
    for (const method of LOADS) exchange.control.addFault({ method, ...fault });
    await page.goto('/');
    const price = page.getByTestId('index-price');
    await expect(price).toHaveText(/\d/);
    await page.getByText('Log in', { exact: true }).click();
    await page.getByTestId('LoginModal.input.email').fill('trader@zolvant.example');
    await page.getByTestId('LoginModal.input.password').fill('Trader-demo-1');
    await page.getByTestId('LoginModal.button.logIn').click();
    await expect(page.getByTestId('login-stack')).toHaveCount(0);
    await expect(page.getByText('Connecting...')).toHaveCount(0);

    exchange.control.setPrice({ name: 'btc_usd', price: 123456 });
    await expect(price).toHaveText(/123,4\d\d/);
    await page.getByTestId('tab-FuturesStack').click();
    await expect(page.getByRole('tab', { name: 'Futures', selected: true })).toBeVisible();
    await expect(page.getByTestId('row-BTC-PERPETUAL')).toHaveCount(0);

    exchange.control.lift();
    await expect(page.getByTestId('row-BTC-PERPETUAL')).toBeVisible();
    await page.getByTestId('tab-HomeStack').click();
    await page.getByText('Log out').click();
    await expect(page.getByText('Welcome to Zolvant')).toBeVisible();
  });
}
