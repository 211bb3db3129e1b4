import { expect, test } from './flow.ts';

const NAME = 'BTC-PERPETUAL';

const write = (value: number, decimals: number) =>
  value.toLocaleString('en-US', { minimumFractionDigits: decimals, maximumFractionDigits: decimals });

test('the order book groups its levels by price step, and a press fills the order form', async ({
  app,
  page,
  exchange,
}) => {
  await app.start();
  exchange.control.freeze();
  await app.open('InstrumentScreen', { instrumentName: NAME });

  const { book } = exchange.control.readInstrument({ name: NAME });
  const groupedBy = (step: number) => {
    const groups = new Map<number, number>();
    for (const { price, amount } of book.bids) {
      const group = Math.floor(price / step) * step;
      groups.set(group, (groups.get(group) ?? 0) + amount);
    }
    return [...groups].slice(0, 6).flatMap(([price, amount]) => [write(price, 1), write(amount, 0)]);
  };
  const bids = () => app.find('bids').getByRole('button').allTextContents();
  await expect.poll(bids).toEqual(groupedBy(0.5));

  for (const [choice, step] of [
    ['25', 25],
    ['None', 0.5],
  ] as const) {
    await app.press('order-book-grouping');
    await page.getByRole('radio', { name: choice, exact: true }).click();
    await expect.poll(bids).toEqual(groupedBy(step));
  }

  // A press takes over the price and amount of the third row
  const [price = '', amount = ''] = groupedBy(0.5).slice(4);
  await app.find('bids').getByText(price, { exact: true }).click();
  await expect(app.find('orderForm.limitPrice')).toHaveValue(price.replace(/\.0$/, ''));
  await app.find('bids').getByRole('button').nth(5).click();
  await expect(app.find('orderForm.amount')).toHaveValue(amount);
});

test('an option ordered by volatility takes it from the order book, also after a visit to another screen', async ({
  app,
  page,
  exchange,
}) => {
  await app.start();
  const answer = await fetch(`${exchange.url}/api/v2/public/get_instruments?currency=BTC&kind=option`);
  const { result } = (await answer.json()) as { result: { instrument_name: string; expiration_timestamp: number }[] };
  const latest = Math.max(...result.map((option) => option.expiration_timestamp));
  const calls = result.filter((option) => option.expiration_timestamp === latest && /-C$/.test(option.instrument_name));
  exchange.control.freeze();
  await app.open('InstrumentScreen', { instrumentName: calls[Math.floor(calls.length / 2)]?.instrument_name });

  await app.press('orderForm.orderType');
  await page.getByRole('radio', { name: /^Implied/ }).click();
  const pressBid = async (row: number) => {
    const bid = app
      .find('bids')
      .getByRole('button')
      .nth(row * 2);
    await expect(bid).toContainText('(');
    const [, volatility = ''] = (await bid.textContent())?.match(/\((.*)\)/) ?? [];
    await bid.click();
    await expect(app.find('orderForm.implv')).toHaveValue(volatility.replace(/\.0$/, ''));
  };
  await pressBid(1);
  await app.open('OpenOrdersScreen');
  await expect(app.find('bids')).toHaveCount(0);
  await app.goBack();
  await pressBid(2);
});

test('the funding rate of a perpetual leads to its history', async ({ app, page }) => {
  await app.start();
  await app.open('InstrumentScreen', { instrumentName: NAME });
  await page.getByRole('tab', { name: 'Info' }).click();
  await page.getByText('Current Funding/8h', { exact: true }).click();
  await page.getByText('Funding history').click();
  await expect
    .poll(() => app.route())
    .toMatchObject({ name: 'FundingRateScreen', params: { currency: 'BTC', instrument: NAME } });
  await expect(app.find('FundingRateChart.time')).toHaveText(/\d/);
});
