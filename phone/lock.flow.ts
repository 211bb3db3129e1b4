import { expect, test } from './flow.ts';

test('a PIN locks the app after five minutes away', async ({ phone }) => {
  await phone.start({ as: 'trader' });
  await phone.open('PinCodeScreen', { setPinCodeMode: true });
  await phone.sees('Set up your PIN');
  await phone.type('1234');
  await phone.sees('Please confirm your new PIN.');
  await phone.type('1234');
  await phone.press('Confirm');
  await phone.misses('Confirm');

  await phone.goToBackground();
  await phone.comeBack(4);
  expect(await phone.read('Enter your PIN to log in.')).toBeUndefined();
  await phone.goToBackground();
  await phone.comeBack(5);
  await phone.sees('Enter your PIN to log in.');
  await phone.type('1234');
  await phone.misses('Enter your PIN to log in.');
  await phone.goTo('Home');
  await phone.sees('Account Summary');
});
