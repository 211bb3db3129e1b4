/*
 * Tests the automatic hedge, the minimum amounts and the validation errors through the real
 * provider and hooks. Each test opens a builder from an initial strategy, feeds prices in as
 * ticker notifications, and reads everything from one combined hook result. The expected numbers
 * follow from the block trade minimums of the instruments set up here: 25 for options, 100,000 in
 * value for futures.
 */
import { act, renderHook } from '@testing-library/react';
import type { PropsWithChildren } from 'react';
import type { TickerRecord } from '../../api-client/types/instruments';
import type { BlockRfqInitialStrategy } from '../../model/block-rfq/builderRecords';
import type { BlockRfqTradeAllocation } from '../../model/block-rfq/tradeAllocations';
import { inventoryActions } from '../../store/inventory/inventorySlice';
import { instrument } from '../../store/testing/records';
import { createTestApp } from '../../testing/createTestApp';
import BlockRfqBuilderProvider, { useBlockRfqBuilderContext } from './BlockRfqBuilderProvider';
import { useBlockRfqHedgeLegValues } from './useBlockRfqHedgeLegValues';
import { useBlockRfqValidation } from './useBlockRfqValidation';
import { useBlockRfqAmount, useBlockRfqHedgeAmount } from './useMinimums';

const CALL = 'BTC-27JUN25-60000-C';
const HIGHER_CALL = 'BTC-27JUN25-70000-C';
const LINEAR_CALL = 'BTC_USDC-27JUN25-60000-C';
const LINEAR = 'BTC_USDC-PERPETUAL';
const INVERSE = 'BTC-PERPETUAL';
const MAKERS = ['a', 'b', 'c', 'd', 'e'];

const option = { min_trade_amount: 0.1, block_trade_min_trade_amount: 25, block_trade_tick_size: 0.0001 };
const instruments = [
  instrument(CALL, option),
  instrument(HIGHER_CALL, option),
  instrument(LINEAR_CALL, option),
  instrument(INVERSE, { min_trade_amount: 10, block_trade_min_trade_amount: 100_000, block_trade_tick_size: 0.5 }),
  instrument(LINEAR, { min_trade_amount: 0.001, block_trade_min_trade_amount: 100_000, block_trade_tick_size: 0.5 }),
  instrument('ETH_USDC-PERPETUAL', { block_trade_min_trade_amount: 100_000 }),
];

/**
 * Five makers are the default, enough for an RFQ that isn't disclosed. Each entry of `shares`
 * becomes an allocation whose user_id is its index; without `shares` there are no allocations, and
 * the tests then expect no allocation errors.
 */
function open(
  initialState: BlockRfqInitialStrategy,
  { makers = MAKERS, shares }: { makers?: string[]; shares?: (number | undefined)[] } = {},
) {
  const app = createTestApp();
  const nothing = { currencies: [], allCurrencies: [], indexPriceNames: [] };
  const comboIndexNames = { futures: [], options: [] };
  app.store.dispatch(inventoryActions.setInventory({ instruments, ...nothing, comboIndexNames }));
  // The first leg decides: BTC_USDC-27JUN25-60000-C opens the builder in USDC, BTC-27JUN25-60000-C
  // in BTC.
  const currency = initialState.legs[0]?.instrument.includes('USDC') ? 'USDC' : 'BTC';
  const wrapper = ({ children }: PropsWithChildren) => (
    <app.wrapper>
      <BlockRfqBuilderProvider initialCurrency={currency} initialState={initialState}>
        {children}
      </BlockRfqBuilderProvider>
    </app.wrapper>
  );
  const tradeAllocations = shares?.map(
    (amount, user_id): BlockRfqTradeAllocation => ({ user_id, accountName: '', isMainAccount: false, amount }),
  );
  // All hooks run in one component under the same provider, because the validation needs the
  // amounts and the hedge minimum that the other hooks derive from the same state.
  const { result } = renderHook(
    () => {
      const builder = useBlockRfqBuilderContext();
      const hedge = useBlockRfqHedgeLegValues();
      const blockRfqAmountData = useBlockRfqAmount();
      const { minHedgeLegAmount } = useBlockRfqHedgeAmount();
      const responders = makers;
      const check = useBlockRfqValidation({ responders, tradeAllocations, blockRfqAmountData, minHedgeLegAmount });
      return { builder, hedge, blockRfqAmountData, minHedgeLegAmount, ...check };
    },
    { wrapper },
  );
  act(() => result.current.setShouldValidate(true));
  // The mark price doubles as the index price. Without a delta, the ticker carries no greeks.
  const report = (instrument_name: string, mark_price: number, delta?: number) =>
    app.notify(`incremental_ticker.${instrument_name}`, {
      instrument_name,
      mark_price,
      index_price: mark_price,
      greeks: delta && { delta },
    } as unknown as TickerRecord);
  return { result, report };
}

const single = (instrument: string, amount: number) => ({
  strategy: 'Single Leg',
  legs: [{ instrument, amount, direction: 'buy' as const }],
});
/**
 * The legs hold ratios of 1 and -1, and `amount` is the total of the structure. A total of 0
 * stands for one that hasn't been entered.
 */
const spread = (amount: number): BlockRfqInitialStrategy => ({
  strategy: 'Option Spread',
  amount,
  legs: [
    { instrument: CALL, amount: 1, direction: 'buy' },
    { instrument: HIGHER_CALL, amount: -1, direction: 'sell' },
  ],
});

test('an automatic hedge offsets the delta, and keeps its values when the user takes over', () => {
  const { result, report } = open({
    ...single(LINEAR_CALL, 30),
    hedgeLeg: { instrument: LINEAR, direction: 'sell' },
  });
  // No ticker has arrived yet, so the values are missing, while the draft already has 1 as a
  // placeholder for amount and price.
  expect(result.current.validationErrors).toEqual(['missing_hedge_values']);
  expect(result.current.hedge.draftHedge).toMatchObject({ instrument_name: LINEAR, amount: 1, price: 1 });

  report(LINEAR, 50_000);
  report(LINEAR_CALL, 3000, 0.5);
  // 30 options with a delta of 0.5 make 15 BTC to offset, at the mark price of the future.
  const hedge = { instrument_name: LINEAR, amount: 15, direction: 'sell', price: 50_000 };
  expect(result.current.hedge).toMatchObject({ formattedHedgeLeg: hedge, feeDiscount: '100%' });
  // The minimum value of 100,000 divided by the price of 50,000 gives 2 BTC.
  expect(result.current.minHedgeLegAmount).toBe(2);
  expect(result.current.isBlockRfqValid).toBe(true);

  act(() => result.current.hedge.setHedgeModeToCustom());
  expect(result.current.builder).toMatchObject({ hedgeMode: 'custom', hedgeLeg: { amount: 15, price: 50_000 } });
  // 50,500 is a multiple of the tick size of 0.5, so the tick isn't what makes this price
  // incorrect.
  act(() => result.current.builder.onHedgePriceChange(50_500));
  expect(result.current.validationErrors).toEqual(['incorrect_hedge_price']);
  act(() => result.current.builder.onHedgePriceChange(undefined));
  expect(result.current.validationErrors).toEqual(['missing_hedge_values']);
  // In custom mode a missing price leaves no draft, whereas the automatic hedge had placeholders.
  expect(result.current.hedge.draftHedge).toBeUndefined();
  act(() => result.current.builder.onStrategyChange('Custom'));
  expect(result.current.builder.hedgeMode).toBe('auto');
});

// One option is far below the minimum of 25, so validity depends on the hedge alone. Its amount of
// 100,000 just meets the minimum of the inverse future, and 99,990 falls one step of 10 short of
// it.
test('a hedge makes legs below their minimum valid only with a price and an amount', () => {
  const hedgeLeg = { instrument: INVERSE, direction: 'sell', amount: 100_000 } as const;
  const { result, report } = open({ ...single(CALL, 1), hedgeLeg, hedgeMode: 'custom' });
  report(INVERSE, 50_000);
  expect(result.current.validationErrors).toEqual(['incorrect_min_amount', 'missing_hedge_values']);
  act(() => result.current.builder.onHedgePriceChange(50_000));
  expect(result.current.isBlockRfqValid).toBe(true);
  act(() => result.current.builder.onHedgeAmountChange(99_990));
  expect(result.current.validationErrors).toEqual(['incorrect_min_amount']);
});

// Leg amounts count without their sign, so 1 and -1 add up to 2. With a total amount, the minimum
// is divided by that sum: 25 / 2 = 12.5. Linear futures count by value, 3 * 50,000 = 150,000, but
// inverse futures by their amount, which is in dollars already. Options and futures together give
// two requirements, each with its own label.
test.each([
  [
    'legs of one coin',
    { ...spread(0), strategy: 'Custom' },
    [{ minBlockTradeAmount: 25, currentTotalAmount: 2, quoteCurrency: '' }],
  ],
  ['a structure with a total', spread(1), [{ minBlockTradeAmount: 12.5, quoteCurrency: '' }]],
  [
    'inverse futures',
    single(INVERSE, 60_000),
    [{ minBlockTradeAmount: 100_000, currentTotalAmount: 60_000, quoteCurrency: 'USD' }],
  ],
  [
    'linear futures',
    single(LINEAR, 3),
    [{ minBlockTradeAmount: 100_000, currentTotalAmount: 150_000, quoteCurrency: 'USDC' }],
  ],
  [
    'options and futures',
    { strategy: 'Custom', legs: [...single(LINEAR_CALL, 30).legs, ...single(LINEAR, 0.5).legs] },
    [
      { currencyPair: 'BTC-USDC Options', minBlockTradeAmount: 25, currentTotalAmount: 30, quoteCurrency: '' },
      { currencyPair: 'USDC Futures', minBlockTradeAmount: 100_000, currentTotalAmount: 25_000, quoteCurrency: 'USDC' },
    ],
  ],
])('the minimum of %s', (_, initial, requirements) => {
  const { result, report } = open(initial);
  // The value of linear futures is unknown before the first price, so there is no requirement to
  // show yet.
  if (initial.legs[0]?.instrument === LINEAR) expect(result.current.blockRfqAmountData).toEqual([]);
  report(LINEAR, 50_000);
  expect(result.current.blockRfqAmountData).toEqual(requirements);
});

// The spread needs a total of at least 12.5, so 20 passes and 12 fails. Four makers are enough
// only if the RFQ is disclosed. Shares have to add up to the total: 15 + 5 matches 20, 15 + 6
// exceeds it, and 15 alone falls short. In the last case the total of 0.1 equals the smallest
// trade amount of the options, so it can't be split between two users.
test.each<[BlockRfqInitialStrategy, Parameters<typeof open>[1], string[]]>([
  [spread(20), {}, []],
  [spread(12), {}, ['incorrect_min_amount']],
  [spread(0), {}, ['missing_total_amount']],
  [single(CALL, 0), {}, ['missing_amounts', 'incorrect_min_amount']],
  [single('BTC-3JAN20-60000-C', 30), {}, ['missing_data']],
  [{ strategy: 'Custom', legs: [CALL, CALL].flatMap((name) => single(name, 30).legs) }, {}, ['not_unique_legs']],
  [
    { strategy: 'Custom', legs: [CALL, LINEAR_CALL].flatMap((name) => single(name, 30).legs) },
    {},
    ['different_currencies'],
  ],
  [single(CALL, 30), { makers: [] }, ['missing_makers', 'not_enough_makers']],
  [single(CALL, 30), { makers: MAKERS.slice(1) }, ['not_enough_makers']],
  [{ ...single(CALL, 30), isDisclosed: true }, { makers: MAKERS.slice(1) }, []],
  [spread(20), { shares: [] }, ['missing_allocation']],
  [spread(20), { shares: [15, 5] }, []],
  [spread(20), { shares: [15, 6] }, ['allocation_amount_exceeds_total_amount']],
  [spread(20), { shares: [15] }, ['allocation_amount_less_than_total_amount']],
  [spread(20), { shares: [20, 0] }, ['missing_allocation_amount']],
  [{ ...spread(20), amount: 0.1 }, { shares: [0.1, 0.1] }, ['incorrect_min_amount', 'allocation_is_not_possible']],
])('%j with %j fails on %j', (initial, more, errors) => {
  // Compares the whole list, so an additional error or another order fails too.
  expect(open(initial, more).result.current.validationErrors).toEqual(errors);
});
