import { findCalls } from '../e2e/findCalls.ts';
import { expect, test } from './flow.ts';

test('an RFQ is sent as its sheet shows it', async ({ phone, exchange }) => {
  exchange.control.freeze();
  const [call = '', next = ''] = await findCalls(exchange);
  await phone.start({ as: 'trader' });
  await phone.open('InstrumentScreen', { instrumentName: call });
  await phone.press('rfq-button');
  await phone.press('leg-0.strike');
  await phone.press(`wheel.${next.split('-')[2]}`);
  await phone.press('wheel-confirm');
  await phone.waitUntilGone('wheel-confirm');
  await phone.fill('leg-0.amount', '25.5');
  await phone.press('rfq-continue');
  await phone.press('submit-rfq');
  await phone.waitFor('rfq-confirmation');
  await phone.press('confirm-rfq');
  await phone.waitUntilGone('submit-rfq');
  const leg = { instrument_name: next, direction: 'buy', amount: 25.5 };
  expect(phone.sent('private/create_block_rfq').map(({ params }) => params)).toMatchObject([{ legs: [leg] }]);
});
