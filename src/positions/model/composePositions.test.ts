/*
 * Checks size, profit, return, delta, liquidation price and funding of composed positions, on
 * records from the shared `position` helper with some fields replaced. The expected values for
 * futures rest on a mark price of 50,000 in those records. `compose` fills the inputs that a test
 * doesn't name with empty maps.
 */
import type { PositionRecord } from '../../api-client/types/orders';
import { InstrumentsMap } from '../../model/instruments/InstrumentsMap';
import { instrument, position } from '../../store/testing/records';
import { composePositions, type PositionInputs } from './composePositions';

const compose = (positions: PositionRecord[], inputs: Partial<PositionInputs> = {}) =>
  composePositions({
    positions,
    tickersData: {},
    expirationTicksData: {},
    instruments: {},
    estimatedLiquidationRatioMap: {},
    ...inputs,
  });

/**
 * Months count from zero in `Date.UTC`, so 11 is December and this is 27DEC24 at 08:00 UTC.
 */
const EXPIRY = Date.UTC(2024, 11, 27, 8);
const option = (name: string, size: number, fields: Partial<PositionRecord> = {}): PositionRecord => ({
  ...position(name, size),
  kind: 'option',
  ...fields,
});

// The short option's profit is -2 × (0.05 - 0.1) = 0.1, and its return is +50 because a fall from
// 0.1 to 0.05 is a gain for the seller. The linear future earns 2 × (50,000 - 40,000) = 20,000.
test.each([
  ['a future without a ratio', position('BTC-27DEC24', 100), { estimated_liquidation_price: undefined }],
  ['a future with one', position('ETH-PERPETUAL', 100), { estimated_liquidation_price: 25_000 }],
  ['a ratio below zero', position('SOL_USDC-PERPETUAL', 100), { estimated_liquidation_price: undefined }],
  [
    'a future without margin',
    { ...position('ETH-PERPETUAL', 100), initial_margin: 0 },
    { return_on_investment: undefined },
  ],
  [
    'a short option that lost value',
    option('BTC-27DEC24-90000-C', -2, { average_price: 0.1, mark_price: 0.05, average_price_usd: 5000 }),
    {
      return_on_investment: 50,
      total_profit_loss: 0.1,
      total_profit_loss_usd: 5000,
      estimated_liquidation_price: undefined,
    },
  ],
  [
    'a linear option',
    option('SOL_USDC-27DEC24-200-C', 30, { average_price: 10, mark_price: 8, delta: 12 }),
    { contracts: 3, amount: 30, size_crypto: 240, total_profit_loss: -60, return_on_investment: -20, net_delta: 12 },
  ],
  [
    'a linear future',
    { ...position('BTC_USDC-PERPETUAL', 2), size_currency: 2, average_price: 40_000, delta: 0 },
    { amount: 2, delta: 2, size_crypto: 100_000, total_profit_loss: 20_000, return_on_investment: 20_000_000 },
  ],
])('%s', (_, stored, expected) => {
  // `contracts` is set only for an option whose instrument can be looked up. A contract size of 10
  // turns 30 into 3 contracts.
  InstrumentsMap.setInstruments({
    'SOL_USDC-27DEC24-200-C': instrument('SOL_USDC-27DEC24-200-C', { contract_size: 10 }),
  });
  // 0.5 × 50,000 gives 25,000 for ETH, the negative ratio gives no price, and BTC has no entry at
  // all.
  const [composed] = compose([stored], { estimatedLiquidationRatioMap: { eth_usd: 0.5, sol_usdc: -1 } });
  expect(composed).toMatchObject(expected);
});

test('exposure decreases while the settlement price of an expiry is estimated', () => {
  jest.useFakeTimers({ now: EXPIRY - 300_000 });
  const call = option('BTC-27DEC24-40000-C', 1, { mark_price: 0.2, delta: 0.9 });
  const names = ['BTC-27DEC24', 'BTC-28MAR25', call.instrument_name];
  const positions = [position('BTC-27DEC24', 100_000), position('BTC-28MAR25', 100_000), call];
  const composed = compose(positions, {
    instruments: Object.fromEntries(names.map((name) => [name, instrument(name)])),
    expirationTicksData: { btc_usd: { is_estimated: true, seconds: 300, left_ticks: 10, total_ticks: 40 } },
  });
  // A quarter of the ticks is left, 10 of 40. The expiring future has 100,000 / 50,000 × 0.25 =
  // 0.5, the later one keeps its recorded delta, and the call has 0.9 - 0.2 × 0.25 = 0.85.
  expect(composed.map(({ net_delta }) => net_delta)).toEqual([0.5, 100_000, 0.85]);
  jest.useRealTimers();
});

test('a perpetual includes the funding since its record, and a dated future has none', () => {
  const stored = { ...position('BTC-PERPETUAL', 1000), realized_funding: 0.5, interest_value: 28_800 };
  const entry = { index_price: 1, mark_price: 1, delta: 1, interest_value: 57_600 };
  const dated = { ...position('BTC-27DEC24', 1000), realized_funding: 0.5 };
  const composed = compose([stored, dated], { tickersData: { 'BTC-PERPETUAL': entry } });
  // 1000 × (28,800 - 57,600) / 28,800,000 is -1, which added to the recorded 0.5 makes -0.5.
  expect(composed.map(({ realized_funding }) => realized_funding)).toEqual([-0.5, undefined]);
});
