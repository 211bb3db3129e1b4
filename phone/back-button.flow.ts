import { expect, test } from './flow.ts';

test.skip(({ system }) => system === 'ios', 'iPhones have no such button');

test("Android's back button closes an open sheet, and then the screen", async ({ phone }) => {
  await phone.start({ as: 'trader' });
  await phone.open('PositionsScreen');
  await phone.press('position-card-BTC-PERPETUAL');
  await phone.press('Market Close');
  await phone.waitFor('PositionCloseMarket.create');
  await phone.pressBack();
  await phone.waitUntilGone('PositionCloseMarket.create');
  expect(await phone.route()).toBe('PositionsScreen');
  await phone.pressBack();
  await phone.waitFor('Account Summary');
  expect(phone.sent('private/close_position')).toEqual([]);
});
