import { expect, test } from './flow.ts';

test('a PIN locks the app after five minutes away', async ({ phone }) => {
  await phone.start({ as: 'trader' });
  await phone.setPin('1234');

  await phone.goToBackground();
  await phone.comeBack(4);
  expect(await phone.read('Enter your PIN to log in.')).toBeUndefined();
  await phone.goToBackground();
  await phone.comeBack(5);
  await phone.waitFor('Enter your PIN to log in.');
  // The third wrong PIN would log the user out, so each has to be heard
  const warnings = () => phone.announcements.filter((text) => text === 'Invalid PIN. Please try again.').length;
  await phone.type('0000');
  await expect.poll(warnings).toBe(1);
  await phone.type('1111');
  await expect.poll(warnings).toBe(2);
  await phone.type('1234');
  await phone.waitUntilGone('Invalid PIN. Please try again.');
  await phone.goTo('Home');
  await phone.waitFor('Account Summary');
});

test("below the lock, Android's back button and a connected keyboard do nothing", async ({ phone, system }) => {
  test.skip(system === 'ios', 'There, keys press what a touch at the same place would');
  await phone.start({ as: 'trader' });
  await phone.setPin('1234');
  await phone.open('InstrumentScreen', { instrumentName: 'BTC-PERPETUAL' });
  await phone.waitFor('orderForm.buy');
  await phone.goToBackground();
  await phone.comeBack(5);
  await phone.waitFor('Enter your PIN to log in.');

  await phone.pressBack();
  await phone.pressByKey('tab-HomeStack');
  await phone.pressByKey('orderForm.buy');
  await phone.pressByKey('orderForm.limitPrice');
  // The field of the lock has got the focus back
  await phone.type('1234');
  await phone.waitUntilGone('Enter your PIN to log in.');
  expect(await phone.route()).toBe('InstrumentScreen');
  expect(await phone.read('ProcessOrder.create')).toBeUndefined();
  await phone.pressByKey('orderForm.buy');
  await phone.waitFor('ProcessOrder.create');
});
