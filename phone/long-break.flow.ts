import { expect, test } from './flow.ts';

test('a long break covers the sheet of an order, which takes no Back and is there again afterwards', async ({
  phone,
  exchange,
  system,
}) => {
  await phone.start({ as: 'trader' });
  await phone.open('InstrumentScreen', { instrumentName: 'BTC-PERPETUAL' });
  await phone.fill('orderForm.limitPrice', '50000');
  await phone.press('orderForm.buy');
  await phone.sees('ProcessOrder.create');

  exchange.control.refuse();
  exchange.control.drop();
  await phone.sees('Reconnecting');
  if (system === 'android') await phone.pressBack();
  // No finger reaches it before the cover has gone
  const isPressed = phone.press('ProcessOrder.create');
  exchange.control.lift();
  await isPressed;
  await phone.misses('ProcessOrder.create');
  expect(phone.sent('private/buy').map(({ params }) => params)).toMatchObject([{ price: 50_000 }]);
});
