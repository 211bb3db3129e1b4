/*
 * Drives the options form through its real reducer and checks the orders that come out. Each case
 * is a list of actions; enter replays them with a ticker and a fill after every one, as happens on
 * a live screen, and orderOf turns the final state into an order. The instruments and tickers are
 * fixed, so the expected prices can be worked out by hand.
 */
import type { InstrumentRecord, TickerRecord } from '../../api-client/types/instruments';
import { InstrumentsMap } from '../../model/instruments/InstrumentsMap';
import { ZolvantTypes } from '../../model/instruments/ZolvantTypes';
import { getOptionOrderSpec } from './getOptionOrderSpec';
import { hasUnfinishedFigure } from './hasUnfinishedFigure';
import type { OptionOrderType } from './OptionOrderType';
import { type OptionsOrderFormState, optionsOrderForm } from './optionsOrderForm';

const { actions, reducer, getInitialState } = optionsOrderForm;

const OPTION = 'BTC-31JAN25-50000-C';
const WORTHLESS = 'BTC-31JAN25-900000-C';
const LINEAR = 'SOL_USDC-31JAN25-200-C';
const COMBO = 'BTC-CS-31JAN25-50000_60000';

const base = { tick_size: 0.0001, min_trade_amount: 0.1, contract_size: 1, is_active: true };
/**
 * The expiry lies 30 days after the test run, whatever date the names carry, because a volatility
 * can only be worked out while there is time left.
 */
const option = { kind: 'option', option_type: 'call', expiration_timestamp: Date.now() + 30 * 86_400_000 };
const records = [
  { ...base, ...option, instrument_name: OPTION, strike: 50_000, base_currency: 'BTC', quote_currency: 'BTC' },
  { ...base, ...option, instrument_name: WORTHLESS, strike: 900_000, base_currency: 'BTC', quote_currency: 'BTC' },
  {
    ...option,
    instrument_name: LINEAR,
    strike: 200,
    base_currency: 'SOL',
    quote_currency: 'USDC',
    tick_size: 0.01,
    min_trade_amount: 10,
    contract_size: 10,
  },
  { ...base, instrument_name: COMBO, kind: 'option_combo', expiration_timestamp: option.expiration_timestamp },
] as InstrumentRecord[];

/**
 * Gives the extended record, as the reducers and getOptionOrderSpec expect, or null for an unknown
 * name.
 */
const recordOf = (name: string) => {
  const record = records.find(({ instrument_name }) => instrument_name === name);
  return record ? ZolvantTypes.extendInstrumentData(record) : null;
};

/**
 * The marks are chosen to show rounding: 0.04234 becomes 0.0423 at a tick of 0.0001, 12.345
 * becomes 12.35 at a tick of 0.01, and a mark of 0 is raised to one tick.
 */
const tickers: Record<string, Partial<TickerRecord>> = {
  [OPTION]: { mark_price: 0.04234, index_price: 50_000, underlying_price: 50_000, interest_rate: 0 },
  [LINEAR]: { mark_price: 12.345, index_price: 200, underlying_price: 201, interest_rate: 0 },
  [WORTHLESS]: { mark_price: 0, index_price: 50_000, underlying_price: 50_000, interest_rate: 0 },
  // Its ticker lacks the figures to convert prices
  [COMBO]: { mark_price: 0.0213, index_price: 50_000 },
};

// This has to run at module level: the tables below build their orders while the module loads,
// before any beforeAll hook would run.
InstrumentsMap.setInstruments(Object.fromEntries(records.map((record) => [record.instrument_name, record])));

type Step = ReturnType<(typeof actions)[keyof typeof actions]>;

/** The form after these steps, each followed by a ticker. */
function enter(name: string, steps: Step[] = [], initial = {}) {
  const tickerData = { instrument_name: name, ...tickers[name] } as TickerRecord;
  // The ticker itself is the first step, so the form is filled once even when no steps are given.
  return [actions.setTickerData(tickerData), ...steps].reduce<OptionsOrderFormState>((before, step) => {
    // The copy gives every update a new object, as a live ticker would. Figures entered in a step
    // must survive the update and the fill that follow it.
    const form = reducer(reducer(before, step), actions.setTickerData({ ...tickerData }));
    return reducer(form, actions.fill({ instrument: recordOf(name), ...initial }));
  }, getInitialState());
}

const choose = (orderType: OptionOrderType, name = OPTION) =>
  actions.setOrderType({ orderType, instrument: recordOf(name) });
const price = actions.setOrderPrice;

const orderOf = (name: string, steps?: Step[], initial?: object) =>
  getOptionOrderSpec(enter(name, steps, initial), name, recordOf(name));

const NAN = Number.NaN;

// At an index of 50,000 a price of 0.05 is 2500 dollars, and 2000 dollars is 0.04. One dollar
// would be 0.00002, so it is raised to the tick of 0.0001. Market limit drops the typed 0.07, and
// the way back starts again from the mark. The 2115 dollars are 0.0423 × 50,000: the mark is
// rounded to its tick before it is converted, otherwise the result would be 2117.
test.each<[string, ReturnType<typeof getOptionOrderSpec>, object]>([
  ['a fresh form', orderOf(OPTION), { type: 'limit', price: 0.0423, amount: 0.1, contracts: 0.1, advanced: undefined }],
  ['a worthless option', orderOf(WORTHLESS), { price: 0.0001 }],
  ['what the screen was opened with', orderOf(OPTION, [], { initialPrice: 0.05 }), { price: 0.05 }],
  ['contracts', orderOf(LINEAR, [actions.setOrderContracts(3)]), { price: 12.35, amount: 30, contracts: 3 }],
  ['a typed price of a combo', orderOf(COMBO, [price(0.011)]), { price: 0.011 }],
  ['a combo at a price of 0', orderOf(COMBO, [price(0)]), { price: 0 }],
  ['dollars', orderOf(OPTION, [price(0.05), choose('usd')]), { type: 'limit', advanced: 'usd', price: 2500 }],
  ['dollars and back', orderOf(OPTION, [choose('usd'), price(2000), choose('limit')]), { price: 0.04 }],
  ['no price is 0', orderOf(OPTION, [choose('usd'), price(1), choose('limit')]), { price: 0.0001 }],
  ['market limit', orderOf(OPTION, [choose('usd'), choose('market_limit')]), { type: 'market_limit', price: 0 }],
  ['after market limit', orderOf(OPTION, [price(0.07), choose('market_limit'), choose('limit')]), { price: 0.0423 }],
  ['after it, in dollars', orderOf(OPTION, [choose('market_limit'), choose('usd')]), { advanced: 'usd', price: 2115 }],
  ['an emptied price', orderOf(OPTION, [price(NAN), choose('implv')]), { price: NAN }],
  ['an emptied amount', orderOf(LINEAR, [actions.setOrderContracts(NAN)]), { amount: NAN, contracts: NAN }],
])('an order of %s', (_, order, expected) => {
  expect(order).toMatchObject(expected);
  // The rows that expect a NaN are exactly those whose order must be held back.
  expect(hasUnfinishedFigure(order)).toBe(Object.values(expected).some(Number.isNaN));
});

test('a price converted to volatility and back is the same', () => {
  const steps = [price(0.06), choose('implv')];
  const { price: volatility, advanced } = orderOf(OPTION, steps);
  expect(advanced).toBe('implv');
  // Volatility is in percent. An at-the-money call worth 0.06 with 30 days left comes to about
  // 52.5, so a fraction such as 0.525 would fail here.
  expect(volatility).toBeGreaterThan(50);
  expect(orderOf(OPTION, [...steps, choose('limit')])).toMatchObject({ price: 0.06, advanced: undefined });
});

test.each<[string, Step[], boolean | undefined]>([
  ['a limit order', [], true],
  ['market limit', [choose('market_limit')], undefined],
  ['volatility', [choose('implv')], undefined],
  ['an order that may not rest', [actions.setOrderTimeInForce('fill_or_kill')], undefined],
])('post-only goes out only where the form offers it: %s', (_, steps, expected) => {
  // Post-only is set before the other steps, so each of them meets a flag that is already on. Set
  // last, it would overwrite what the reducer had cleared.
  expect(orderOf(OPTION, [actions.setPostOnly(true), ...steps]).post_only).toBe(expected);
});
