import { expect, test } from './flow.ts';

test('a link waits for the PIN, is then followed, and not again after a reload', async ({ app, page, exchange }) => {
  const pin = app.find('pin-code');
  const home = app.find('tab-HomeStack');
  const activations = () => app.sent('public/activate_account').length;
  await app.start({ as: 'trader' });
  await app.setPin('1234');

  const to = 'trader@zolvant.example';
  await fetch(`${exchange.url}/api/v2/public/ask_for_password_reset?email=${to}`);
  const [mail] = exchange.control.mails({ to });
  if (!mail) throw new Error('No mail was sent');
  exchange.control.forgetRequests();
  await page.goto(mail.link);
  await expect(pin).toBeVisible();
  await page.evaluate(() => {
    window.history.replaceState(null, '', '/?action=confirm_account&code=old');
    window.postMessage('');
  });
  // This request is the last one when a user's data load
  await expect.poll(() => app.sent('private/get_account_summaries').length).toBeTruthy();
  expect(activations()).toBe(0);
  expect(await app.route()).toMatchObject({ name: 'HomeScreen' });

  await pin.fill('1234');
  const route = { name: 'PasswordReset', params: { code: mail.code } };
  await expect.poll(() => app.route()).toMatchObject(route);
  await expect(page.getByText('This activation link has expired')).toBeVisible();
  expect(activations()).toBe(1);

  await page.reload();
  await pin.fill('1234');
  await expect(pin).toHaveCount(0);
  await expect(home).toBeVisible();
  expect(await app.route()).toMatchObject({ name: 'HomeScreen' });
  expect(activations()).toBe(1);

  const open = (code: string) =>
    page.evaluate((code) => {
      window.history.replaceState(null, '', `/?action=confirm_account&code=${code}`);
      window.postMessage('');
    }, code);
  await open('new');
  await expect.poll(activations).toBe(2);

  // A link that brings the app back after a long time
  await app.goToBackground();
  await open('late');
  await app.comeBack(5);
  await expect(pin).toBeVisible();
  expect(activations()).toBe(2);
  await pin.fill('1234');
  await expect.poll(activations).toBe(3);
});
