/*
 * Compares the figures that the app keeps up to date from live data with those the test exchange
 * gives on request. It trades long and short in inverse and linear perpetuals and options, moves
 * the prices, freezes the exchange and then loads the positions once as the reference. The order
 * matters: a load before the freeze could differ from the app just because prices went on moving.
 */
import { act } from '@testing-library/react';
import { startApp } from '../testing/startApp';
import { startTestExchange } from '../testing/startTestExchange';
import { until } from '../testing/until';
import { usePositionsAll } from './usePositionsAll';

const useAll = () =>
  usePositionsAll({
    showAllInstruments: true,
    instrument: '',
    showAllCurrencies: true,
    showFutures: true,
    showOptions: true,
  });

test('once the market stands still, long and short positions of each kind show what a fresh load gives', async () => {
  const exchange = await startTestExchange();
  const app = startApp(exchange, useAll);
  await until(() => app.status.initialized);
  await app.logIn();
  const { client } = app;
  const options = await act(() => client.getInstruments({ currency: 'any', kind: 'option' }));
  // Takes two neighbouring options for each coin, the 14th and 13th from the end of its list: the
  // first to buy, the second to sell.
  const [bought = '', sold = '', boughtLinear = '', soldLinear = ''] = ['BTC-', 'SOL_USDC-'].flatMap((coin) =>
    options
      .map(({ instrument_name }) => instrument_name)
      .filter((name) => name.startsWith(coin))
      .slice(-14, -12),
  );
  const orders = [
    ['BTC-PERPETUAL', 1000],
    ['ETH-PERPETUAL', -1000],
    ['BTC_USDC-PERPETUAL', 0.1],
    ['ETH_USDC-PERPETUAL', -1],
    [bought, 1],
    [sold, -1],
    [boughtLinear, 10],
    [soldLinear, -10],
  ] as const;
  const trade = () =>
    act(async () => {
      // One order at a time, each sent after the answer to the one before.
      for (const [instrument_name, amount] of orders) {
        const direction = amount > 0 ? 'buy' : 'sell';
        await client.makeOrder({ instrument_name, direction, type: 'market', amount: Math.abs(amount) });
      }
    });
  const moveMarkets = (factor: number) => {
    for (const [name, price] of Object.entries({ btc_usd: 100_000, eth_usd: 4000, sol_usd: 200 })) {
      exchange.control.setPrice({ name, price: price * factor });
    }
  };

  await trade();
  await until(() => orders.every(([name]) => app.hook.positions.some((one) => one.instrument_name === name)));
  // The second round of orders adds to every position at a different price, so the entry price
  // becomes an average. The move to 0.9 then changes profits without a trade.
  moveMarkets(1.1);
  await trade();
  moveMarkets(0.9);
  exchange.control.freeze();

  const loaded = await act(() => client.getPositionsByCurrency({ currency: 'any' }));
  const fresh = new Map(loaded.map((one) => [one.instrument_name, one]));
  // Updates sent before the freeze may still be on their way, so figures are compared once size
  // and mark price agree.
  await until(() =>
    app.hook.positions.every(
      ({ instrument_name, size, mark_price }) =>
        mark_price === fresh.get(instrument_name)?.mark_price && size === fresh.get(instrument_name)?.size,
    ),
  );
  expect(app.hook.positionsCount).toBe(fresh.size);
  for (const { instrument_name, floating_profit_loss, delta } of app.hook.positions) {
    const expected = fresh.get(instrument_name);
    // A position missing from the load becomes NaN, which is close to no number, so the test fails
    // instead of passing unnoticed.
    expect(floating_profit_loss).toBeCloseTo(expected?.floating_profit_loss ?? Number.NaN, 6);
    expect(delta).toBeCloseTo(expected?.delta ?? Number.NaN, 6);
  }
});
