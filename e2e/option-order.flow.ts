import type { InstrumentRecord } from '../src/api-client/types/instruments.ts';
import { callExchange } from './callExchange.ts';
import { expect, test } from './flow.ts';

const AHEAD_MS = 20 * 86_400_000;

test('options and combos are ordered at the price that book, field and sheet show, in each unit', async ({
  app,
  page,
  exchange,
}) => {
  exchange.control.freeze();
  await app.start({ as: 'trader' });
  const findName = async (kind: string) => {
    const instruments = await callExchange<InstrumentRecord[]>(exchange, 'get_instruments', { currency: 'BTC', kind });
    const fitting = instruments.filter((record) => record.expiration_timestamp > Date.now() + AHEAD_MS);
    return fitting.find(({ instrument_name }) => instrument_name.includes('-100000'))?.instrument_name ?? '';
  };
  const option = await findName('option');
  const { ticker } = exchange.control.readInstrument({ name: option });

  /** Presses the best bid in the order book, and buys at that price. */
  const order = async (
    instrumentName: string,
    expected: { type?: string; field: string; read: (coins: number, volatility?: number) => [number, string] },
    flags: object,
  ) => {
    await app.open('InstrumentScreen', { instrumentName });
    if (expected.type) {
      await app.press('orderForm.orderType');
      await page.getByText(expected.type, { exact: true }).click();
    }
    const field = app.find(expected.field);
    await expect(field).toHaveValue(/\d/);
    const bid = app.find('bids').getByRole('button').first();
    await expect(bid).toHaveText(/\d/);
    const [coins = 0, volatility] = (await bid.innerText()).match(/-?[\d.]+/g)?.map(Number) ?? [];
    const [price, inSheet] = expected.read(coins, volatility);
    await bid.click();
    await expect(field).toHaveValue(price.toLocaleString('en-US', { maximumFractionDigits: 8 }));

    const before = app.sent('private/buy').length;
    await app.press('orderForm.buy');
    await expect(page.getByText(inSheet, { exact: true })).toBeVisible();
    await app.press('ProcessOrder.create');
    await expect(app.find('ProcessOrder.create')).toHaveCount(0);
    expect(app.sent('private/buy').slice(before)).toMatchObject([{ method: 'private/buy' }]);
    expect(app.sent('private/buy').at(-1)?.params).toEqual({
      instrument_name: instrumentName,
      direction: 'buy',
      type: 'limit',
      price,
      amount: 0.1,
      contracts: 0.1,
      time_in_force: 'good_til_cancelled',
      reduce_only: false,
      ...flags,
    });
    await app.goBack();
    await expect(app.find('order-form')).toHaveCount(0);
  };

  const inCoins = {
    field: 'orderForm.limitPrice',
    read: (coins: number): [number, string] => [coins, `${coins.toFixed(4)} BTC`],
  };
  await test.step('in the coin', () => order(option, inCoins, { post_only: false }));
  await test.step('as implied volatility', () =>
    order(
      option,
      {
        type: 'Implied Volatility',
        field: 'orderForm.implv',
        read: (_, volatility = 0) => [volatility, `${volatility}%`],
      },
      { advanced: 'implv' },
    ));
  await test.step('the next form starts with the type that was chosen last, and with the mark price', async () => {
    await app.open('InstrumentScreen', { instrumentName: option });
    // The price is rounded to a tick before it is converted
    const distance = async () => Number(await app.find('orderForm.implv').inputValue()) - (ticker.mark_iv ?? 0);
    await expect.poll(async () => Math.abs(await distance())).toBeLessThan(1);
    await app.goBack();
    await expect(app.find('order-form')).toHaveCount(0);
  });
  await test.step('in dollars', () =>
    order(
      option,
      {
        type: 'USD',
        field: 'orderForm.usd',
        read: (coins) => {
          const price = Math.round(coins * ticker.index_price * 100) / 100;
          return [price, `${price} USD`];
        },
      },
      { advanced: 'usd' },
    ));
  // The ticker of a combo has no price in dollars, so the price unit that was chosen last doesn't apply
  await test.step('a combo', async () => order(await findName('option_combo'), inCoins, { post_only: false }));
});
