import { findInstrumentNames } from './findInstrumentNames.ts';
import { expect, test } from './flow.ts';

const FUTURES_ORDER = { time_in_force: 'good_til_cancelled', trigger: 'mark_price' };

type Step = [press: string] | [field: string, text: string];

type Case = {
  what: string;
  instrument: RegExp;
  /** As the list of order types shows it */
  type?: string;
  side?: 'Buy' | 'Sell';
  steps: Step[];
  /** What the sheet shows, in this order */
  shows: string[];
  method: 'private/buy' | 'private/sell';
  sends: object;
};

const cases: Case[] = [
  {
    what: 'a perpetual with take profit and stop loss',
    instrument: /^BTC-PERPETUAL$/,
    steps: [
      ['orderForm.amount', '250'],
      ['orderForm.limitPrice', '90000'],
      ['orderForm.tpsl'],
      ['TPSLWarning.confirm'],
      ['takeProfit.switch'],
      ['takeProfit.price', '99000'],
      ['stopLoss.switch'],
      ['stopLoss.triggerPrice', '81000'],
      ['TPSLForm.apply'],
    ],
    shows: [
      '250',
      '90,000.0 USD',
      'Take Profit',
      '99,000.0 USD',
      '25.00 USD',
      'Stop Loss',
      '81,000.0 USD',
      '25.00 USD',
    ],
    method: 'private/buy',
    sends: {
      ...FUTURES_ORDER,
      type: 'limit',
      amount: 250,
      price: 90_000,
      direction: 'buy',
      trigger_fill_condition: 'incremental',
      linked_order_type: 'one_triggers_one_cancels_other',
      otoco_config: [
        { type: 'limit', direction: 'sell', amount: 250, price: 99_000, trigger: 'mark_price', reduce_only: true },
        {
          type: 'stop_market',
          direction: 'sell',
          amount: 250,
          price: 0,
          trigger: 'mark_price',
          trigger_price: 81_000,
          reduce_only: true,
        },
      ],
    },
  },
  {
    what: 'a stop',
    instrument: /^BTC-PERPETUAL$/,
    type: 'Stop Market (conditional)',
    side: 'Sell',
    steps: [
      ['orderForm.amount', '40'],
      ['orderForm.triggerPrice', '70000'],
    ],
    shows: ['40', '70,000.0 USD'],
    method: 'private/sell',
    sends: {
      ...FUTURES_ORDER,
      type: 'stop_market',
      amount: 40,
      trigger_price: 70_000,
      reduce_only: true,
      direction: 'sell',
    },
  },
  {
    what: 'a spot pair',
    instrument: /^BTC_USDC$/,
    steps: [
      ['orderForm.amount', '0.002'],
      ['orderForm.limitPrice', '90000'],
    ],
    shows: ['0.0020', '90,000.0 USDC', '180'],
    method: 'private/buy',
    sends: {
      ...FUTURES_ORDER,
      trigger: 'index_price',
      type: 'limit',
      amount: 0.002,
      price: 90_000,
      reduce_only: false,
      direction: 'buy',
    },
  },
  {
    what: 'a future spread',
    instrument: /^BTC-FS-/,
    steps: [
      ['orderForm.amount', '20'],
      ['orderForm.limitPrice', '-500'],
    ],
    shows: ['20', '-500.0'],
    method: 'private/buy',
    sends: { ...FUTURES_ORDER, type: 'limit', amount: 20, price: -500, direction: 'buy' },
  },
];

for (const { what, instrument, type, side = 'Buy', steps, shows, method, sends } of cases) {
  test(`${what} is ordered once, as the sheet shows it`, async ({ app, page, exchange }) => {
    await app.start({ as: 'trader' });
    exchange.control.freeze();
    const [name = ''] = await findInstrumentNames(exchange, instrument);
    await app.open('InstrumentScreen', { instrumentName: name });
    if (type) {
      await app.press('orderForm.orderType');
      await page.getByRole('radio', { name: type }).click();
    }
    await page.getByRole('radio', { name: side, exact: true }).click();
    for (const [target, text] of steps) {
      if (text === undefined) await app.press(target);
      else await app.find(target).fill(text);
    }

    await app.press(`orderForm.${side.toLowerCase()}`);
    const escaped = shows.map((text) => text.replaceAll('.', '\\.'));
    await expect(page.getByRole('dialog')).toHaveText(new RegExp(escaped.join('.*')));
    await app.press('ProcessOrder.create');
    await expect(page.getByRole('dialog')).toHaveCount(0);
    const orders = ['private/buy', 'private/sell'].flatMap((sent) => app.sent(sent));
    expect(orders.map((order) => [order.method, order.params])).toEqual([
      [method, { instrument_name: name, ...sends }],
    ]);
  });
}

test('the list of order types shows all of them above its button', async ({ app, page }) => {
  await app.start({ as: 'trader' });
  await app.open('InstrumentScreen', { instrumentName: 'BTC-PERPETUAL' });
  await app.press('orderForm.orderType');
  const last = page.getByRole('radio', { name: 'Trailing Stop' });
  // Waits until the sheet has stopped moving
  await last.click({ trial: true });
  const button = await page.getByRole('button', { name: 'Cancel' }).boundingBox();
  const { y = 0, height = 0 } = (await last.boundingBox()) ?? {};
  expect(y + height).toBeLessThanOrEqual(button?.y ?? 0);
});

test('an unfinished amount disables the order buttons, and the chosen side stays for the next future', async ({
  app,
  page,
}) => {
  await app.start({ as: 'trader' });
  await app.open('InstrumentScreen', { instrumentName: 'BTC-PERPETUAL' });
  const amount = app.find('orderForm.amount');
  await expect(amount).toHaveValue('10');
  for (const unfinished of ['', '.', '0']) {
    await amount.fill(unfinished);
    await expect(app.find('orderForm.buy')).toBeDisabled();
  }
  await amount.fill('30');
  await expect(app.find('orderForm.buy')).toBeEnabled();

  const sell = page.getByRole('radio', { name: 'Sell', exact: true });
  await sell.click();
  await expect(app.find('orderForm.sell')).toBeEnabled();
  await app.open('InstrumentScreen', { instrumentName: 'ETH-PERPETUAL' });
  await expect(sell).toBeChecked();
  await app.open('InstrumentScreen', { instrumentName: 'ETH_USDC' });
  await expect(page.getByRole('radio', { name: 'Buy', exact: true })).toBeChecked();
});
