import { expect, test } from './flow.ts';

const LOADS = ['public/get_*', 'private/get_*', 'private/list_*', 'private/account_settings'];
const BUSY = { code: 10028, message: 'too_many_requests' };

for (const [name, fault] of [
  ['answered by null', { result: null }],
  ['refused', { error: BUSY }],
] as const) {
  test(`with all background loads ${name}, the app can be used after a login, and loads the missing data later`, async ({
    app,
    page,
    exchange,
    console,
  }) => {
    console.allowed.push(/failed: /, /(was|were) not loaded: /, /^No quotes of Block RFQs/, /^Account after the login/);
    for (const method of LOADS) exchange.control.addFault({ method, ...fault });
    await app.start();
    await page.getByText('Log in', { exact: true }).click();
    await app.logIn({ email: 'trader@zolvant.example', password: 'Trader-demo-1' });
    await expect(page.getByText('Connecting...')).toHaveCount(0);

    await expect(app.find(/^popular-/).first()).toBeVisible();
    await app.goTo('Futures');
    await expect(page.getByRole('tab', { name: 'Futures', selected: true })).toBeVisible();
    await expect(app.find('row-BTC-PERPETUAL')).toHaveCount(0);

    exchange.control.clearFaults();
    await expect(app.find('row-BTC-PERPETUAL')).toBeVisible();
    await app.logOut();
    await expect(app.find('AccountScreen').getByText('Welcome to Zolvant')).toBeVisible();
  });
}

test('positions and orders that have not loaded are not shown as none', async ({ app, page, exchange, console }) => {
  console.allowed.push(/failed: /);
  const lists = [
    { method: 'private/get_positions', count: 'PositionsCount', screen: 'PositionsScreen' },
    { method: 'private/get_open_orders', count: 'OpenOrdersCount', screen: 'OpenOrdersScreen' },
  ];
  for (const [fault, shown] of [
    [{ isHeld: true }, page.getByRole('progressbar')],
    [{ error: BUSY }, page.getByText('Something went wrong when refreshing')],
  ] as const) {
    for (const { method } of lists) exchange.control.addFault({ method, ...fault });
    await app.start({ as: 'trader' });
    for (const { count, screen } of lists) {
      await expect(app.find(count)).toHaveText(/^-/);
      await app.press(count);
      await expect(app.find(screen).filter({ has: shown })).toBeVisible();
      await app.goBack();
    }
    exchange.control.clearFaults();
    for (const { count } of lists) await expect(app.find(count)).toHaveText(/^[1-9]/);
  }
});
