import { expect, test } from './flow.ts';

test('while the PIN can’t be read nobody is asked for it, and it still guards the saved logins later', async ({
  app,
  page,
  console,
}) => {
  console.allowed.push(/This browser keeps no keys/);
  await app.start({ as: 'trader' });
  await app.setPin('1234');
  await page.addInitScript(() => {
    if (sessionStorage.getItem('isBroken') !== 'true') return;
    IDBFactory.prototype.open = () => {
      throw new Error('Internal error opening backing store');
    };
  });
  await page.evaluate(() => sessionStorage.setItem('isBroken', 'true'));
  await page.reload();
  await app.isReady();
  await expect(app.find('HomeScreen')).toContainText('Welcome to Zolvant');

  const logIn = async () => {
    await app.open('LoginStack');
    await app.logIn({ email: 'newcomer@zolvant.example', password: 'Newcomer-demo-1' });
    await expect(app.find('account-switcher')).toHaveText('newcomer');
  };
  const returnAfterRestart = async () => {
    const restarted = page.waitForEvent('load');
    await app.goToBackground();
    await app.comeBack(5);
    await restarted;
  };
  await logIn();
  await returnAfterRestart();
  await app.isReady();
  await expect(app.find('HomeScreen')).toContainText('Welcome to Zolvant');

  await logIn();
  await app.goTo('Menu');
  await app.open('SettingsScreen');
  await page.getByRole('switch', { name: 'PIN Authentication' }).click();
  await expect(page.getByText('Your request was not carried out.')).toBeVisible();
  await page.evaluate(() => sessionStorage.removeItem('isBroken'));
  await returnAfterRestart();
  await app.find('pin-code').fill('1234');
  await app.isReady();
  await expect(app.find('account-switcher')).toHaveText('trader');
});
