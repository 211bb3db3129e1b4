/*
 * Checks the steps, tick sizes, units and contract amounts of instruments. Two options are
 * registered in the shared `InstrumentsMap` before the tests, and no test changes them, so the
 * tests can run in any order. Names that aren't registered are used on purpose, to reach the
 * fallbacks.
 */
import type { InstrumentRecord } from '../../api-client/types/instruments.ts';
import { InstrumentsMap } from '../instruments/InstrumentsMap.ts';
import { ZolvantTypes } from '../instruments/ZolvantTypes.ts';
import { getAmountInContracts, getContractsStep, isAmountInContracts } from './contracts.ts';
import {
  findTickSizeStep,
  getDecimalsAndSteps,
  getDecimalsAndStepsForBlock,
  getPriceAndSizeInfo,
  getTickSizeStep,
} from './DecimalsAndSteps.ts';

const option: InstrumentRecord = {
  instrument_name: 'BTC-27JUN25-50000-C',
  kind: 'option',
  base_currency: 'BTC',
  quote_currency: 'BTC',
  counter_currency: 'USD',
  settlement_currency: 'BTC',
  settlement_period: 'month',
  price_index: 'btc_usd',
  expiration_timestamp: Date.UTC(2025, 5, 27, 8),
  tick_size: 0.0001,
  tick_size_steps: [
    { above_price: 0, tick_size: 0.0001 },
    { above_price: 5, tick_size: 0.0005 },
  ],
  min_trade_amount: 0.1,
  block_trade_tick_size: 0.00001,
  block_trade_min_trade_amount: 25,
  is_active: true,
};
/**
 * The empty `tick_size_steps` forces the fallback to `tick_size`. The block tick size of 0 counts
 * as unknown, although the block minimum of 25 is inherited from `option`.
 */
const linearOption: InstrumentRecord = {
  ...option,
  instrument_name: 'SOL_USDC-27JUN25-150-C',
  base_currency: 'SOL',
  quote_currency: 'USDC',
  settlement_currency: 'USDC',
  tick_size: 0.1,
  tick_size_steps: [],
  min_trade_amount: 10,
  contract_size: 10,
  block_trade_tick_size: 0,
};

/**
 * Expected when a name is neither registered nor similar to a registered instrument.
 */
const defaults = { sizeDecimals: 0, priceDecimals: 2, sizeStep: 10, priceStep: 1 };
const optionSteps = { sizeDecimals: 1, priceDecimals: 4, sizeStep: 0.1, priceStep: 0.0001 };

beforeAll(() =>
  InstrumentsMap.setInstruments({
    [option.instrument_name]: option,
    [linearOption.instrument_name]: linearOption,
  }),
);

test('steps are those of the instrument, else of a similar one', () => {
  expect(getDecimalsAndSteps(option.instrument_name)).toEqual(optionSteps);
  // Not registered, but its name gives kind option with BTC as base and quote currency, which
  // matches `option`. No ETH instrument is registered, so the next name gets the defaults.
  expect(getDecimalsAndSteps('BTC-28MAR25-9000-P')).toEqual(optionSteps);
  expect(getDecimalsAndSteps('ETH-28MAR25-9000-P')).toEqual(defaults);
  expect(getDecimalsAndSteps()).toEqual(defaults);
});

test('block trades have their own steps if both are known', () => {
  const isBlockTrade = true;
  expect(getDecimalsAndSteps(option.instrument_name, { isBlockTrade })).toEqual({
    sizeDecimals: 0,
    priceDecimals: 5,
    sizeStep: 25,
    priceStep: 0.00001,
  });
  // With only one of the two block values usable, both steps fall back to the normal ones, so
  // price and size never mix sources.
  expect(getDecimalsAndSteps(linearOption.instrument_name, { isBlockTrade })).toMatchObject({ priceStep: 0.1 });
  // Starts from the defaults, then replaces the price step with the 0.01 of inverse futures and
  // recounts its decimals.
  expect(getDecimalsAndStepsForBlock('BTC-PERPETUAL')).toMatchObject({ priceStep: 0.01, priceDecimals: 2 });
});

test('the tick size depends on the price', () => {
  expect(getTickSizeStep(option.instrument_name, 4.99)).toBe(0.0001);
  // `above_price` is inclusive: at 5 both steps qualify and the last one wins, while 4.99 reaches
  // only the first.
  expect(getTickSizeStep(option.instrument_name, 5)).toBe(0.0005);
  expect(getTickSizeStep(linearOption.instrument_name, 5)).toBe(0.1);
  expect(getTickSizeStep('ETH-PERPETUAL', 5)).toBe(0);
  expect(findTickSizeStep([], 5)).toBeUndefined();
});

test.each([
  ['BTC-PERPETUAL', 'USD', 'USD', false],
  ['BTC_USDC-PERPETUAL', 'USDC', 'BTC', false],
  ['BTC_USDC', 'USDC', 'BTC', false],
  ['BTC-27JUN25-50000-C', 'BTC', '', false],
  ['SOL_USDC-27JUN25-150-C', 'USDC', '', true],
  ['SOL_USDC-CS-27JUN25-150_160', 'USDC', '', true],
  ['SOL_USDC-FS-27JUN25_PERP', 'USDC', '', false],
])('%s: prices in %s, sizes in "%s", in contracts: %p', (name, priceUnit, sizeUnit, inContracts) => {
  // The units follow from the name, so these instruments needn't be registered. `?? {}` only
  // satisfies the type, as no name here is empty.
  expect(getPriceAndSizeInfo(ZolvantTypes.splitInstrument(name) ?? {})).toMatchObject({ priceUnit, sizeUnit });
  expect(isAmountInContracts({ instrument: name })).toBe(inContracts);
});

test('amounts turn into contracts by the contract size', () => {
  // 3 divided by the contract size of 10 is 0.3. `option` has no contract size, so its amount
  // stays the same.
  expect(getAmountInContracts(linearOption.instrument_name, 3)).toBe(0.3);
  expect(getAmountInContracts(option.instrument_name, 0.3)).toBe(0.3);
  expect(getAmountInContracts('ETH-PERPETUAL', 3)).toBe(3);
  // The minimum trade amount of 10 is exactly one contract of 10.
  expect(getContractsStep(linearOption.instrument_name)).toBe(1);
});
