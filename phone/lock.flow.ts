import { expect, test } from './flow.ts';

test('a PIN locks the app after five minutes away', async ({ phone }) => {
  await phone.start({ as: 'trader' });
  await phone.open('PinCodeScreen', { setPinCodeMode: true });
  await phone.waitFor('Set up your PIN');
  await phone.type('1234');
  await phone.waitFor('Please confirm your new PIN.');
  await phone.type('1234');
  await phone.press('Confirm');
  await phone.waitUntilGone('Confirm');

  await phone.goToBackground();
  await phone.comeBack(4);
  expect(await phone.read('Enter your PIN to log in.')).toBeUndefined();
  await phone.goToBackground();
  await phone.comeBack(5);
  await phone.waitFor('Enter your PIN to log in.');
  await phone.type('1234');
  await phone.waitUntilGone('Enter your PIN to log in.');
  await phone.goTo('Home');
  await phone.waitFor('Account Summary');
});
