import { expect, test } from './flow.ts';

test('a PIN locks the app after five minutes away, and three wrong ones end the login', async ({
  app,
  page,
  exchange,
}) => {
  const goAway = async (minutes: number) => {
    await app.goToBackground();
    await app.comeBack(minutes);
  };
  await app.start({ as: 'trader' });
  const home = app.find('tab-HomeStack');
  const pin = app.find('pin-code');
  await app.setPin('1234');

  await goAway(4);
  await expect(home).toBeVisible();
  await expect(pin).toHaveCount(0);
  await goAway(5);
  await pin.fill('1234');
  await expect(pin).toHaveCount(0);
  await expect(home).toBeVisible();

  await page.reload();
  for (const wrong of ['0000', '1111']) {
    await pin.fill(wrong);
    await expect(pin).toHaveValue('');
  }
  const startsAgain = page.waitForEvent('load');
  await pin.fill('2222');
  await startsAgain;
  await expect(page.getByText('You have entered the wrong PIN three times.')).toBeVisible();
  await expect(pin).toHaveCount(0);
  await expect(home).toBeVisible();
  expect(app.sent('private/logout')).toHaveLength(1);

  exchange.control.forgetRequests();
  await page.reload();
  await expect(home).toBeVisible();
  await expect(pin).toHaveCount(0);
  expect(app.sent('private/get_account_summaries')).toEqual([]);
});
