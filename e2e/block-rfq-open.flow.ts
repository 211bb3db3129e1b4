import type { App } from './App.ts';
import { findCalls } from './findCalls.ts';
import { expect, test } from './flow.ts';

const buy = (instrument_name = '', amount = 25) => ({ instrument_name, amount, direction: 'buy' as const });
const sell = (instrument_name = '', amount = 25) => ({ instrument_name, amount, direction: 'sell' as const });

const slideAside = async (app: App, testId: string) => app.swipe(app.find(testId), { x: 250, y: 20 }, { x: -150 });

test('a swiped card cancels its own RFQ, once, even if others appear and disappear above it', async ({
  app,
  page,
  exchange,
}) => {
  const calls = await findCalls(exchange);
  const create = (...legs: ReturnType<typeof buy | typeof sell>[]) =>
    exchange.control.createBlockRfq({ account: 'trader', legs }).block_rfq_id;
  const spread = create(buy(calls[0]), sell(calls[1]));
  const single = create(buy(calls[2]));
  const newest = create(buy(calls[3]));
  await app.start({ as: 'trader' });
  await app.goTo('Blocks');
  await expect(app.find(/^rfq-card-/)).toHaveCount(3);
  await expect(app.find('rfqs-active')).toHaveText('Active3');
  await expect(app.find(`rfq-card-${spread}`)).toContainText('Call Spread');

  await slideAside(app, `rfq-card-${single}`);
  exchange.control.cancelBlockRfq({ block_rfq_id: newest });
  await expect(app.find(`rfq-card-${newest}`)).toHaveCount(0);
  await app.find(`rfq-card-${single}`).getByTestId('cancel-rfq').click();
  const other = create(buy(calls[4]));
  await expect(app.find(`rfq-card-${other}`)).toBeVisible();
  await app.find('confirm-cancel-rfq').dblclick();
  await expect(app.find(`rfq-card-${single}`)).toHaveCount(0);
  await expect(app.find('confirm-cancel-rfq')).toHaveCount(0);
  await expect(app.find(/^rfq-card-/)).toHaveCount(2);

  // Cancelling from the drawer is refused by the exchange at first
  const cancelInDrawer = async () => {
    await app.find(`rfq-card-${spread}`).getByText('Mark Price').click();
    await app.press('trade-cancel-rfq');
    await app.press('confirm-cancel-rfq');
    await expect(app.find('confirm-cancel-rfq')).toHaveCount(0);
  };
  exchange.control.addFault({
    method: 'private/cancel_block_rfq',
    error: { code: -32602, message: 'Invalid params' },
    once: true,
  });
  await cancelInDrawer();
  await expect(page.getByText('Your request was not carried out. Please try again.')).toBeVisible();
  await cancelInDrawer();
  await expect(app.find(/^rfq-card-/)).toHaveCount(1);
  const ids = [single, spread, spread];
  expect(app.sent('private/cancel_block_rfq').map(({ params }) => params)).toEqual(
    ids.map((block_rfq_id) => ({ block_rfq_id })),
  );
});

test('a draft opens in the create screen with its legs, and another one can be deleted', async ({ app, exchange }) => {
  const [first = '', second = ''] = await findCalls(exchange);
  const keep = async (initialStrategy: object, initialCurrency = 'BTC') => {
    await app.open('CreateBlockRFQScreen', { initialStrategy, initialCurrency });
    await app.press('save-draft');
    await expect(app.find('save-draft')).toBeDisabled();
    await app.goBack();
  };
  await app.start({ as: 'trader' });
  await app.goTo('Blocks');
  await keep({
    strategy: 'Ratio Spread',
    legs: [
      { instrument: first, direction: 'buy', amount: 1 },
      { instrument: second, direction: 'sell', amount: -2 },
    ],
    hedgeLeg: { instrument: 'BTC-PERPETUAL', direction: 'sell', amount: 1, price: 1 },
    amount: 25.5,
  });
  await keep({ strategy: 'Single Leg', legs: [{ instrument: 'ETH_USDC', direction: 'buy', amount: 100 }] }, 'USDC');

  await expect(app.find('rfqs-drafts')).toHaveText('Drafts2');
  await app.press('rfqs-drafts');
  const drafts = app.find(/^rfq-draft-/);
  const spread = drafts.filter({ hasText: first });
  await expect(spread).toContainText('Ratio Spread');
  await expect(spread).toContainText('-2');
  // The hedge follows the market
  await expect(spread).toContainText(/BTC-PERPETUAL[\d,]+0@\$/);

  await drafts.filter({ hasText: 'ETH/USDC' }).click({ position: { x: 30, y: 20 } });
  expect((await app.route()).params).toMatchObject({ initialCurrency: 'USDC' });
  await expect(app.find('leg-0.amount')).toHaveValue('100');
  await app.goBack();

  await slideAside(app, await drafts.first().getAttribute('data-testid').then(String));
  await drafts.first().getByTestId('delete-draft').click();
  await expect(drafts).toHaveCount(1);
  await expect(app.find('rfqs-drafts')).toHaveText('Drafts1');
  await spread.click({ position: { x: 30, y: 20 } });
  await expect(app.find('leg-0.header')).toContainText(first);
  await expect(app.find('leg-1.header')).toContainText(second);
  await expect(app.find('rfq-total')).toHaveValue('25.5');
  await expect(app.find('hedge.mode')).toHaveText('AUTO');
  await expect(app.find('save-draft')).toBeDisabled();
});
