import type { App } from './App.ts';
import { expect, test } from './flow.ts';

const openFundingRate = async (app: App, params?: { currency: string; instrument: string }) => {
  await app.start();
  const target = { screen: 'FundingRateScreen', params, initial: false };
  await app.open('BottomTabsStack', { screen: 'MenuStack', params: target });
};

test('the funding chart opens at the latest rates, and shows the rate at the touched point', async ({ app, page }) => {
  await openFundingRate(app);
  const time = app.find('FundingRateChart.time');
  await expect(time).toHaveText(/^\d+:\d\d UTC, \d\d \w+ \d{4}$/);
  const latest = await time.textContent();
  await expect(app.find('FundingRateScreen').getByText('BTC-PERPETUAL')).toBeVisible();

  // The points lie 2000 / 48 px apart, and the last one at the right end of the window
  const plot = app.find('LineChart.plot');
  await expect.poll(async () => (await plot.boundingBox())?.x).toBeLessThan(-1500);
  await plot.click({ position: { x: 2000 - 5 * (2000 / 48) + 10, y: 340 } });
  const minutes = (text: string | null) => {
    const [, hour, minute] = text?.match(/^(\d+):(\d+)/) ?? [];
    return Number(hour) * 60 + Number(minute);
  };
  const earlier = (minutes(latest) - minutes(await time.textContent()) + 1440) % 1440;
  expect(earlier).toBe(50);
  await expect(plot.locator('circle')).toHaveCount(0);

  await page.getByText('1 month').click();
  await expect(time).toHaveText(/^(0|8|16):00 UTC/);
  const requests = app.sent('public/get_funding_chart_data');
  expect(requests.map(({ params }) => params)).toEqual([
    { instrument_name: 'BTC-PERPETUAL', length: '8h' },
    { instrument_name: 'BTC-PERPETUAL', length: '1m' },
  ]);
});

test('funding rates never show under another currency', async ({ app, page, exchange, console }) => {
  await openFundingRate(app, { currency: 'usdc', instrument: 'ETH_USDC-PERPETUAL' });
  await expect(app.find('FundingRateScreen').getByText('ETH_USDC-PERPETUAL')).toBeVisible();
  const plot = app.find('LineChart.plot');
  await expect(plot).toBeVisible();

  console.allowed.push(/funding rates were not loaded/);
  exchange.control.addFault({
    method: 'public/get_funding_chart_data',
    error: { code: 10028, message: 'too_many_requests' },
  });
  await page.getByText('USDC', { exact: true }).click();
  await page.getByText('Bitcoin', { exact: true }).click();
  await expect(app.find('FundingRateScreen').getByText('BTC-PERPETUAL')).toBeVisible();
  await expect(plot).toHaveCount(0);
  await expect(app.find('FundingRateChart.time')).toHaveText('-');

  exchange.control.clearFaults({ method: 'public/get_funding_chart_data' });
  await app.press('refresh');
  await expect(plot).toBeVisible();
});
