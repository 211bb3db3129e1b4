import { findInstrumentNames } from './findInstrumentNames.ts';
import { expect, test } from './flow.ts';

test('positions are filtered and summed up, and their details lead to the instrument, which lists the position too', async ({
  app,
  page,
  exchange,
}) => {
  const [, dated = ''] = await findInstrumentNames(exchange, /^BTC-\d+[A-Z]+\d+$/);
  const [option = ''] = await findInstrumentNames(exchange, /^ETH-.*-C$/);
  const hold = (instrument_name: string, direction: 'buy' | 'sell', amount: number) =>
    exchange.control.placeOrder({ account: 'secure_user', instrument_name, direction, type: 'market', amount });
  hold('BTC-PERPETUAL', 'buy', 5000);
  hold(dated, 'sell', 2000);
  hold(option, 'buy', 1);
  await app.start({ as: 'secure_user' });
  await app.open('PositionsScreen');
  const screen = app.find('PositionsScreen');
  const cards = app.find(/^position-card-/);
  await expect(cards).toHaveCount(3);

  await screen.getByRole('tab', { name: /^Options/ }).click();
  await expect(cards).toHaveCount(1);
  await expect(cards).toContainText(option);
  await screen.getByRole('tab', { name: /^Positions/ }).click();
  await screen.getByText('All coins').click();
  await page.getByRole('dialog').getByText('Bitcoin', { exact: true }).click();
  await expect(cards).toHaveCount(2);

  // The filter can be changed in the sheet with the sums
  const sums = page.getByRole('dialog');
  await app.press('positions-summary');
  await expect(sums).toContainText('Summary');
  await expect(sums).not.toContainText('$3,000');
  await screen.getByRole('tab', { name: /^Futures/ }).click();
  await expect(sums).toContainText(/Futures Summary.*\$3,000/);
  hold(dated, 'buy', 2000);
  await expect(sums).toContainText(/Futures Summary.*\$5,000/);
  await expect(cards).toHaveCount(1);
  await page.keyboard.press('Escape');
  await expect(sums).toHaveCount(0);

  await cards.click({ position: { x: 20, y: 12 } });
  await expect(page.getByRole('dialog')).toContainText('Amount / Value:$5,000/');
  await page.getByRole('dialog').getByRole('link').click();
  const instrument = app.find('InstrumentScreen');
  await instrument.getByTestId('position-card-BTC-PERPETUAL').click({ position: { x: 20, y: 12 } });
  await expect(page.getByRole('dialog')).toContainText('Amount / Value:$5,000/');
  await expect(page.getByRole('dialog').getByRole('link')).toHaveCount(0);

  // When a position is closed elsewhere, its sheet closes
  hold('BTC-PERPETUAL', 'sell', 5000);
  await expect(page.getByRole('dialog')).toHaveCount(0);
  await expect(instrument).toContainText('Nothing here...');
});
