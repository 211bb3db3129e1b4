import type { RunningExchange } from '../local-exchange/server.ts';
import type { BlockRfqRecord } from '../src/api-client/types/blockRfq.ts';
import type { App } from './App.ts';
import { findCalls } from './findCalls.ts';
import { expect, test } from './flow.ts';

/** Creates an RFQ of the user for a hedged spread, with fixed quotes. */
function sendSpread({ control }: RunningExchange, [bought = '', sold = '']: string[]): BlockRfqRecord {
  const { mark_price } = control.readInstrument({ name: 'BTC-PERPETUAL' }).ticker;
  const rfq = control.createBlockRfq({
    account: 'trader',
    legs: [
      { instrument_name: bought, direction: 'buy', amount: 25 },
      { instrument_name: sold, direction: 'sell', amount: 50 },
    ],
    hedge: { instrument_name: 'BTC-PERPETUAL', direction: 'sell', amount: 10_000, price: Math.round(mark_price) },
  });
  control.setBlockRfqQuotes({ block_rfq_id: rfq.block_rfq_id, bids: [0.01, 0.009], asks: [0.012, 0.013] });
  return rfq;
}

async function openDrawer(app: App, { block_rfq_id }: BlockRfqRecord) {
  await app.find(`rfq-card-${block_rfq_id}`).getByText('Mark Price').click();
  await expect(app.find('rfq-id')).toHaveText(String(block_rfq_id));
}

test('an RFQ is bought at the best ask, sold at the best bid, or waits for a trigger price until that is cancelled', async ({
  app,
  page,
  exchange,
}) => {
  exchange.control.freeze();
  const calls = await findCalls(exchange);
  const [first, second, third] = [0, 1, 2].map((index) => sendSpread(exchange, calls.slice(index))) as [
    BlockRfqRecord,
    BlockRfqRecord,
    BlockRfqRecord,
  ];
  const trades = () => app.sent('private/accept_block_rfq').map(({ params }) => params);
  const whole = ({ block_rfq_id, amount, legs, hedge }: BlockRfqRecord) => ({ block_rfq_id, amount, legs, hedge });
  const sheet = app.find('trade-confirmation');
  await app.start({ as: 'trader' });
  await app.goTo('Blocks');

  await openDrawer(app, first);
  await expect(app.find('rfq-price')).toHaveValue('0.012');
  await expect(app.find('rfq-sell')).toBeDisabled();
  await app.press('rfq-buy');
  await expect(sheet).toContainText('0.0120');
  await app.find('confirm-trade').dblclick();
  await app.find('rfq-history-drawer').getByTestId('rfq-sheet-close').click();
  await expect(app.find(`rfq-card-${first.block_rfq_id}`)).toHaveCount(0);
  const buy = { ...whole(first), direction: 'buy', price: 0.012, time_in_force: 'fill_or_kill' };
  expect(trades()).toEqual([buy]);

  // The bid falls while it is being confirmed
  await openDrawer(app, second);
  await app.press('quote-bid');
  await app.press('rfq-sell');
  await expect(sheet).toContainText('0.0100');
  exchange.control.setBlockRfqQuotes({ block_rfq_id: second.block_rfq_id, bids: [0.008], asks: [0.012] });
  await expect(app.find('quote-bid')).toContainText('0.0080');
  await expect(sheet).toContainText('0.0100');
  await app.press('confirm-trade');
  await expect(page.getByText('Your request was not carried out. Please try again.')).toBeVisible();
  await sheet.getByTestId('rfq-sheet-close').click();
  await expect(sheet).toHaveCount(0);
  await app.press('quote-bid');
  await app.press('rfq-sell');
  await app.press('confirm-trade');
  await app.find('rfq-history-drawer').getByTestId('rfq-sheet-close').click();
  const sell = { ...whole(second), direction: 'sell', time_in_force: 'fill_or_kill' };
  expect(trades().slice(1)).toEqual([
    { ...sell, price: 0.01 },
    { ...sell, price: 0.008 },
  ]);

  await openDrawer(app, third);
  await app.find('rfq-order-form').getByText('Trigger').click();
  await app.find('rfq-price').fill('-0.0015');
  await app.press('rfq-buy');
  await expect(sheet).toContainText('-0.0015');
  await app.press('confirm-trade');
  await expect(app.find('trade-drawer')).toHaveCount(0);
  await openDrawer(app, third);
  await expect(app.find('rfq-open-order')).toContainText('-0.0015');
  await app.press('cancel-trigger');
  await expect(app.find('rfq-open-order')).toHaveCount(0);
  const waiting = { ...whole(third), direction: 'buy', price: -0.0015, time_in_force: 'good_til_cancelled' };
  expect(trades().slice(3)).toEqual([waiting]);
  expect(app.sent('private/cancel_block_rfq_trigger')).toMatchObject([
    { params: { block_rfq_id: third.block_rfq_id } },
  ]);
});
