import { CONNECTION_LOST } from '../e2e/flow.ts';
import { expect, test } from './flow.ts';

test('a long break covers the sheet of an order, which ignores Back and can be confirmed afterwards', async ({
  phone,
  exchange,
  system,
}) => {
  // A busy machine may also take too long to answer the app's question for the status
  phone.allowedErrors.push(CONNECTION_LOST, /Asking for the status failed/);
  await phone.start({ as: 'trader' });
  await phone.open('InstrumentScreen', { instrumentName: 'BTC-PERPETUAL' });
  await phone.fill('orderForm.limitPrice', '50000');
  await phone.press('orderForm.buy');
  await phone.waitFor('ProcessOrder.create');

  exchange.control.refuseConnections();
  exchange.control.dropConnections();
  await phone.waitFor('Reconnecting');
  if (system === 'android') await phone.pressBack();
  // No finger reaches it before the cover has gone
  const isPressed = phone.press('ProcessOrder.create');
  exchange.control.clearFaults();
  await isPressed;
  await phone.waitUntilGone('ProcessOrder.create');
  expect(phone.sent('private/buy').map(({ params }) => params)).toMatchObject([{ price: 50_000 }]);
});
