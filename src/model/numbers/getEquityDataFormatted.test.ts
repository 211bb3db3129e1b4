/*
 * Checks how one currency's account record becomes display figures, with 0 or undefined for what
 * is absent.
 */
import { getEquityDataFormatted } from './getEquityDataFormatted.ts';

const btc = { equity: 0.1, available_funds: 0.07, balance: 0.3, session_upl: -0.01 };

// Plain floats give 0.30000000000000004 for 0.1 * 3, so the exact 0.3 depends on floatMultiply.
test('dollar values are exact, and optional figures that the exchange leaves out are undefined', () => {
  expect(getEquityDataFormatted({ BTC: btc }, 3, 'BTC')).toMatchObject({
    indexPrice: 3,
    equity: 0.1,
    equityUsd: 0.3,
    availableBalanceUsd: 0.21,
    uspl: -0.01,
    rspl: 0,
    decimals: 4,
    cashBalance: 0.3,
    deltaTotal: undefined,
  });
});

test.each([
  ['no portfolio', undefined],
  ['a portfolio without the currency', { BTC: btc }],
])('%s gives 0 everywhere', (_, portfolio) => {
  // The rest holds the optional figures too: they are 0 without a record, but undefined if a
  // record exists and lacks them.
  const { indexPrice, decimals, ...amounts } = getEquityDataFormatted(portfolio, 1500, 'USDC');
  expect([indexPrice, decimals]).toEqual([1500, 2]);
  expect(new Set(Object.values(amounts))).toEqual(new Set([0]));
});

test('without a price the dollar values are 0', () => {
  expect(getEquityDataFormatted({ BTC: btc }, undefined, 'BTC')).toMatchObject({
    indexPrice: undefined,
    equity: 0.1,
    equityUsd: 0,
    availableBalanceUsd: 0,
  });
});
