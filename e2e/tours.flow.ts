import { expect, test } from './flow.ts';

test('a guided tour blocks other touches, points at visible elements and ends with its screen', async ({
  app,
  page,
}) => {
  await page.addInitScript(() => {
    if (parent === window) localStorage.removeItem('mmkv.default\\zolvant.onboardingCompletionState');
  });
  const tour = app.find('tour');
  const title = tour.getByRole('heading');
  await app.start({ as: 'trader' });
  await expect(title).toHaveText('1/4 Welcome to Zolvant!');
  await app.find('tab-FuturesStack').click({ force: true });
  await app.press('tour-next');
  await expect(title).toHaveText(/^2\/4 Manage your Logins/);
  expect(await app.route()).toMatchObject({ name: 'HomeScreen' });

  await app.open('InstrumentScreen', { instrumentName: 'BTC-PERPETUAL' });
  for (const step of [
    /^1\/5 Swipe the screen/,
    /^2\/5 Quick-fill/,
    /^3\/5 Calculate/,
    /^4\/5 Take Profit/,
    /^5\/5 Not sure/,
  ]) {
    await expect(title).toHaveText(step);
    await expect(tour.getByText(step)).toBeInViewport({ ratio: 1 });
    await app.press('tour-next');
  }
  await expect(tour).toHaveCount(0);

  // A tour starts again unless it was seen to its end
  await app.goBack();
  await expect(title).toHaveText('1/4 Welcome to Zolvant!');
  await app.press('tour-skip');
  await expect(tour).toHaveCount(0);

  await test.step('over a sheet that it points into', async () => {
    await app.open('LoginStack');
    await app.logIn({ email: 'newcomer@zolvant.example', password: 'Newcomer-demo-1' });
    await app.press('account-switcher');
    await app.press('SwitchAccountDrawer.toggle');
    await expect(title).toHaveText('1/1 Swipe to remove a login');
    await app.press('tour-next');
    await expect(tour).toHaveCount(0);
    await expect(page.getByRole('dialog')).toContainText('newcomer');
  });

  await test.step('over the menu', async () => {
    await app.press('SwitchAccountDrawer.close');
    await app.goTo('Menu');
    await expect(title).toHaveText('1/2 This is your User ID');
    await app.press('tour-next');
    await expect(title).toHaveText('2/2 Your Wallet');
    await app.press('tour-next');
    await expect(tour).toHaveCount(0);
  });
});
