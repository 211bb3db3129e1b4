/*
 * Tests the pure functions that create and change the state of an RFQ under construction, against
 * one market that is built from a real store. Most tests create a state with start or custom, pass
 * it through one or more changes and compare the legs as short texts. The others check the choices
 * that the pickers offer, the hedge, the total amount and the way back from an earlier RFQ. Store
 * and market are shared by all tests and filled once when the module loads, so a test must not
 * modify them.
 */
import type { BlockRfqLeg } from '../../api-client/types/blockRfq';
import type { BlockRfqInitialStrategy } from '../../model/block-rfq/builderRecords';
import { reissueRfq } from '../../model/block-rfq/reissueRfq';
import { blockRfqStrategyNames, mapStrategyNameToBlockRfqStrategyName } from '../../model/block-rfq/strategyNames';
import { getStrategyName } from '../../model/block-rfq/strategyOfStructure';
import { getComboLegsFromInstrumentName } from '../../model/combos/comboNames';
import { combos } from '../../model/combos/combos';
import { inventoryActions } from '../../store/inventory/inventorySlice';
import { blockRfqInstruments, blockRfqProductOptionsSelector } from '../../store/selectors/blockRfqInstrumentSelectors';
import { createTestStore } from '../../store/testing/createTestStore';
import { blockRfq, instrument } from '../../store/testing/records';
import { type BuilderState, createBuilderState, getLegName, getValidLegs, isInRatioMode } from './BuilderState';
import { changeCurrency } from './changeCurrency';
import { addHedgeLeg, changeHedge, fitHedgeToLegs } from './changeHedge';
import { addLeg, changeCoinPair, changeExpiry, changeLeg, changeProduct, changeStrike, removeLeg } from './changeLegs';
import { changeOptionType, changeStrategy } from './changeStrategy';
import { fitToMarket } from './fitToMarket';
import { getAreLegsExpired } from './initialStrategy';
import { getAllowedExpiries, getAllowedStrikes } from './pickerChoices';

/**
 * In order of time; the tests below take the earliest and the latest away by position with slice.
 */
const EXPIRIES = ['27JUN25', '26SEP25', '26DEC25', '27MAR26'];
const STRIKES = [100, 200, 300, 400, 500];

const optionsOf = (family: string, strikes = STRIKES) =>
  EXPIRIES.flatMap((expiry) =>
    strikes.flatMap((strike) => ['C', 'P'].map((type) => `${family}-${expiry}-${strike}-${type}`)),
  );
const futuresOf = (family: string) => [`${family}-PERPETUAL`, ...EXPIRIES.map((expiry) => `${family}-${expiry}`)];

const { store } = createTestStore({});
// Some instruments exist for one test's sake. Strike 600 is listed only as a BTC call of the first
// expiry, so the strikes on offer differ between expiries, and USDT has nothing but a spot pair.
store.dispatch(
  inventoryActions.setInventory({
    instruments: [
      ...['BTC', 'ETH', 'BTC_USDC', 'ETH_USDC'].flatMap((family) => [...optionsOf(family), ...futuresOf(family)]),
      'BTC-27JUN25-600-C',
      'SOL_USDC-27JUN25_10-100-C',
      'BTC_USDC',
      'ETH_USDC',
      'ETH_BTC',
      'BTC_USDT',
    ].map((name) => instrument(name)),
    currencies: [],
    allCurrencies: [],
    indexPriceNames: [],
    comboIndexNames: { futures: [], options: [] },
  }),
);
const market = {
  instruments: blockRfqInstruments(store.getState()),
  productOptions: blockRfqProductOptionsSelector(store.getState(), 'all'),
};

/**
 * Without an argument the builder gets undefined and makes a default leg. With one, the given
 * fields replace the custom strategy and the empty legs.
 */
const start = (initial?: Partial<BlockRfqInitialStrategy>, currency = 'BTC') =>
  createBuilderState(currency, initial && { strategy: 'Custom', legs: [], ...initial }, market);

/** Texts such as "+1 BTC-27JUN25-100-C"; choices that are missing are left out. */
const textsOf = ({ legs }: BuilderState) =>
  legs.map((leg) => `${leg.direction === 'buy' ? '+' : '-'}${Math.abs(leg.amount ?? 0)} ${getLegName(leg)}`);

/**
 * Reads the same notation that textsOf writes: "-5 BTC-PERPETUAL" becomes a sell of 5. The sign
 * goes into the direction only, and the amount stays positive.
 */
const custom = (...names: string[]) =>
  start({
    legs: names.map((name) => ({
      direction: name.startsWith('-') ? 'sell' : 'buy',
      amount: Number(name.slice(1).split(' ')[0]),
      instrument: name.split(' ')[1] ?? '',
    })),
  });

/**
 * Pairs each strategy with both option types, also those whose legs contain no options. Cross
 * Currency Spread is left out, as in the drawer of the create button.
 */
const offered = blockRfqStrategyNames
  .filter((name) => name !== 'Cross Currency Spread')
  .flatMap((name) => (['call', 'put'] as const).map((type) => [name, type] as const));

test.each(offered)('%s (%s) is recognized as such, whichever of the offered choices it is built from', (name, type) => {
  // Builds the structure from the first offered choices and then from the last ones, the two ends
  // at which an ordering rule between legs could leave a later leg without a choice.
  for (const end of [0, -1]) {
    let state = changeOptionType(changeStrategy(start(), market, name), type, 0);
    state = changeStrategy(state, market, name);
    // The choices are read again for each leg because a pick narrows what the other legs may have.
    // All expiries come before the strikes, since the strikes on offer depend on the expiry.
    for (const index of state.legs.keys()) {
      const expiry = getAllowedExpiries(state, market)[index]?.at(end) ?? '';
      state = changeExpiry(state, market, expiry, index);
    }
    for (const index of state.legs.keys()) {
      const strike = getAllowedStrikes(state, market)[index]?.at(end);
      // Legs without strikes, such as futures, are skipped.
      if (strike) state = changeStrike(state, strike, index);
    }
    // In ratio mode the total multiplies the legs, so a ratio of 1 is sent as 0.3; without a total
    // the factor would be 0. Other strategies take the amount on the leg itself.
    state = isInRatioMode(state) ? { ...state, totalAmount: 0.3 } : changeLeg(state, 0, { amount: 0.3 });
    const legs = getValidLegs(state);
    // getValidLegs drops a leg whose name isn't an active instrument, so an equal count shows that
    // the picks completed each leg.
    expect(legs).toHaveLength(state.legs.length);
    expect(mapStrategyNameToBlockRfqStrategyName(getStrategyName(legs))).toBe(name);
  }
});

// A 0 stands for an amount that isn't set, and "BTC-C" for a call without expiry and strike.
// Single Leg keeps just the first leg and turns it into a buy, while Custom keeps all legs with
// their directions; both clear the amounts.
test.each<[string, BuilderState, string[]]>([
  ['Straddle', start(), ['+1 BTC-C', '+1 BTC-P']],
  ['Future Spread', start(), ['+1 BTC', '-1 BTC']],
  ['Cross Currency Spread', start(undefined, 'ETH'), ['+0 ETH', '-0 BTC']],
  ['Single Leg', custom('-5 BTC-PERPETUAL', '+5 BTC-27JUN25'), ['+0 BTC-PERPETUAL']],
  ['Custom', custom('-5 BTC-PERPETUAL', '+5 BTC-27JUN25-100-P'), ['-0 BTC-C', '+0 BTC-27JUN25-100-P']],
  ['Custom', custom('-5 BTC_USDC-PERPETUAL'), ['-0 BTC_USDC-PERPETUAL']],
])('the legs of a new %s', (name, state, texts) => {
  expect(textsOf(changeStrategy(state, market, name))).toEqual(texts);
});

/**
 * Replaces the masks in a combo's syntax with listed values, E1 with 27JUN25 and X2 with 200, for
 * example. The values rise with their number, so legs that need a later expiry or a higher strike
 * get one.
 */
const CHOICES = { E1: '27JUN25', E2: '26SEP25', X1: '100', X2: '200', X3: '300', X4: '400' };
const comboNames = [...combos.values()].map(
  ({ syntax }) => `BTC-${syntax.replace(/[EX]\d/g, (mask) => CHOICES[mask as keyof typeof CHOICES])}`,
);

// The undefined case takes its legs from a fixed combo but gives the RFQ no combo_id, so the
// structure has to be found from the legs alone.
test.each([...comboNames, undefined])('an earlier RFQ of %s reopens with its legs', (combo_id) => {
  const legs = (getComboLegsFromInstrumentName(combo_id ?? 'BTC-RR-27JUN25-100_200') ?? []).map(
    ({ instrument_name, amount }): BlockRfqLeg => ({
      instrument_name,
      direction: amount > 0 ? 'buy' : 'sell',
      ratio: Math.abs(amount),
    }),
  );
  const turned = legs.map((leg): BlockRfqLeg => ({ ...leg, direction: leg.direction === 'buy' ? 'sell' : 'buy' }));
  // A structure of bought legs only also comes back bought when the earlier RFQ sold it. With
  // mixed directions, the directions of the earlier RFQ are kept.
  const isBought = legs.every(({ direction }) => direction === 'buy');
  // The legs as the combo defines them, in the opposite order, and with each direction turned
  // round.
  for (const had of [legs, legs.toReversed(), turned]) {
    const { initialStrategy, initialCurrency } = reissueRfq(blockRfq(1, { combo_id, legs: had, amount: 2.5 }));
    const valid = getValidLegs(start(initialStrategy, initialCurrency));
    // A ratio of 2 is expected as an amount of 5. The price is 0 because getValidLegs fills that
    // in for legs without one.
    const expected = (isBought ? legs : had).map(({ instrument_name, direction, ratio }) => ({
      instrument_name,
      direction,
      amount: ratio * 2.5,
      price: 0,
    }));
    expect(valid).toHaveLength(legs.length);
    // Ignores the order of the legs; the length check before it rules out extra ones.
    expect(valid).toEqual(expect.arrayContaining(expected));
  }
});

test('an expiry that carries an hour in its name keeps it', () => {
  const legs = [{ instrument: 'SOL_USDC-27JUN25_10-100-C', direction: 'buy' as const, amount: 5 }];
  const state = start({ legs }, 'USDC');
  // The offered expiry has to be 27JUN25_10 as a whole, because the instrument's name is put
  // together from it again.
  expect([textsOf(state), getAllowedExpiries(state, market)]).toEqual([
    ['+5 SOL_USDC-27JUN25_10-100-C'],
    [['27JUN25_10']],
  ]);
});

test('an earlier RFQ of one sold leg reopens as a buy, with its hedge reversed', () => {
  const rfq = blockRfq(1, {
    legs: [{ instrument_name: 'BTC-27JUN25-100-C', direction: 'sell', ratio: 1 }],
    hedge: { instrument_name: 'BTC-PERPETUAL', direction: 'buy', amount: 10, price: 5 },
    amount: 25,
    taker: 'DESK',
  });
  const { initialStrategy, ...rest } = reissueRfq(rfq);
  expect(rest).toEqual({ initialCurrency: 'BTC', selectedMakers: [] });
  const state = start(initialStrategy);
  // The amount is the ratio of 1 times 25. The identity counts as disclosed for this RFQ, which
  // names its taker.
  expect([textsOf(state), state.isDiscloseIdentity]).toEqual([['+25 BTC-27JUN25-100-C'], true]);
  // The leg was turned from sell to buy, so the hedge has to turn from buy to sell to keep
  // offsetting it.
  expect(state.hedgeLeg).toMatchObject({ expiry: 'PERPETUAL', direction: 'sell', amount: 10 });
});

test('an earlier RFQ of an option and a future opens as a custom structure, with both amounts', () => {
  const rfq = blockRfq(1, {
    legs: [
      { instrument_name: 'BTC-27JUN25-100-C', direction: 'buy', ratio: 1 },
      { instrument_name: 'BTC-PERPETUAL', direction: 'sell', ratio: 50_000 },
    ],
    amount: 10,
  });
  const state = start(reissueRfq(rfq).initialStrategy);
  expect(state.selectedStrategy).toBe('Custom');
  // A custom structure has no total to multiply with, so each leg carries its full amount: 1 × 10
  // and 50,000 × 10.
  expect(textsOf(state)).toEqual(['+10 BTC-27JUN25-100-C', '-500000 BTC-PERPETUAL']);
});

/**
 * Here the legs hold ratios and the total of 5 multiplies them, whereas each leg of pair below has
 * an amount of its own.
 */
const spread = start({
  strategy: 'Option Spread',
  amount: 5,
  legs: [
    { instrument: 'BTC-27JUN25-100-C', direction: 'buy', amount: 1 },
    { instrument: 'BTC-27JUN25-200-C', direction: 'sell', amount: -1 },
  ],
});
const pair = custom('+5 BTC-27JUN25-100-C', '-5 BTC-PERPETUAL');

// Shows how far a change reaches. In the spread, a new expiry on leg 1 moves both legs but a new
// strike moves only its own; the legs of a custom structure change one by one. A choice that the
// market doesn't list is cleared: strike 600 is gone after the move to 26SEP25, and the name ends
// as BTC-26SEP25-C.
test.each<[string, BuilderState, string[]]>([
  ['puts swap the strikes', changeOptionType(spread, 'put', 0), ['+1 BTC-27JUN25-200-P', '-1 BTC-27JUN25-100-P']],
  ['the same type again', changeOptionType(spread, 'call', 0), ['+1 BTC-27JUN25-100-C', '-1 BTC-27JUN25-200-C']],
  ['one expiry for both', changeExpiry(spread, market, '26SEP25', 1), ['+1 BTC-26SEP25-100-C', '-1 BTC-26SEP25-200-C']],
  ['a strike of its own', changeStrike(spread, 300, 1), ['+1 BTC-27JUN25-100-C', '-1 BTC-27JUN25-300-C']],
  ['another coin', changeCurrency(spread, market, 'ETH'), ['+1 ETH-27JUN25-100-C', '-1 ETH-27JUN25-200-C']],
  [
    'another unit: the coefficients stay',
    changeCurrency(spread, market, 'USDC'),
    ['+1 BTC_USDC-27JUN25-100-C', '-1 BTC_USDC-27JUN25-200-C'],
  ],
  ['no such strategy there', changeCurrency(spread, market, 'USDT'), ['+0 ', '-0 ']],
  ['free legs change one by one', changeOptionType(pair, 'put', 0), ['+5 BTC-27JUN25-100-P', '-5 BTC-PERPETUAL']],
  [
    'a strike that is not listed later',
    changeExpiry(custom('+5 BTC-27JUN25-600-C'), market, '26SEP25', 0),
    ['+5 BTC-26SEP25-C'],
  ],
  ['legs of one kind', changeProduct(pair, market, 0, 'futures'), ['+0 BTC-27JUN25', '-5 BTC-PERPETUAL']],
  ['a future becomes an option', changeProduct(custom('+5 BTC-27JUN25'), market, 0, 'options'), ['+0 BTC-27JUN25-C']],
  [
    'no futures where a coin settles',
    changeCurrency({ ...custom('+5 BTC_USDC-27JUN25'), currency: 'USDC' }, market, 'BTC'),
    ['+0 BTC-C'],
  ],
  ['another pair', changeCoinPair(custom('+5 BTC_USDC'), 'ETH_USDC', 0), ['+0 ETH_USDC']],
  ['a copy', addLeg(pair, 0), ['+5 BTC-27JUN25-100-C', '-5 BTC-PERPETUAL', '+5 BTC-27JUN25-100-C']],
  ['a new leg', addLeg(pair), ['+5 BTC-27JUN25-100-C', '-5 BTC-PERPETUAL', '+0 BTC-C']],
  ['the last leg is bought', removeLeg(pair, 0), ['+5 BTC-PERPETUAL']],
])('a change of legs: %s', (_, state, texts) => {
  expect(textsOf(state)).toEqual(texts);
  // A copied leg needs an id of its own, or two legs would share one.
  expect(new Set(state.legs.map(({ id }) => id)).size).toBe(state.legs.length);
});

test("a leg that was a spot pair continues with the products of the pair's quote currency", () => {
  const pair = changeCoinPair(changeProduct(start(), market, 0, 'spot'), 'BTC_USDC', 0);
  // The last argument names the base coin. The leg takes BTC from it and USDC from the pair, and
  // the RFQ's own currency changes from BTC to USDC with it.
  const options = changeProduct(pair, market, 0, 'options', 'BTC');
  expect(options).toMatchObject({ currency: 'USDC', legs: [{ currency: 'USDC', baseCurrency: 'BTC' }] });
  expect(getAllowedExpiries(options, market)).toEqual([EXPIRIES]);
});

test('a total amount is cleared when its unit changes', () => {
  // BTC and ETH options count in coins of the RFQ's currency, so 5 remains 5; the move to USDC
  // clears it.
  expect(changeCurrency(spread, market, 'ETH').totalAmount).toBe(5);
  expect(changeCurrency(spread, market, 'USDC').totalAmount).toBeUndefined();
  expect(changeStrategy(spread, market, 'Straddle').totalAmount).toBe(5);
  const inDollars = { ...changeStrategy(start(), market, 'Future Spread'), totalAmount: 100_000 };
  expect(changeStrategy(inDollars, market, 'Straddle').totalAmount).toBeUndefined();
  // A detour through Custom must not carry the dollar figure into a strategy of options.
  expect(changeStrategy(changeStrategy(inDollars, market, 'Custom'), market, 'Straddle').totalAmount).toBeUndefined();
});

test('an amount in dollars from an earlier RFQ never becomes the total amount of options', () => {
  const legs = [{ instrument: 'BTC-PERPETUAL', direction: 'buy' as const, amount: 100_000 }];
  // createBuilderState stores the initial amount as total for both names, also for Custom, where
  // it multiplies nothing and could come back unnoticed with the next strategy.
  for (const strategy of ['Single Leg', 'Custom']) {
    const option = changeProduct(start({ strategy, legs, amount: 100_000 }), market, 0, 'options');
    expect(changeStrategy(option, market, 'Straddle').totalAmount).toBeUndefined();
  }
});

const withLegs = (name: string, choices: { expiry?: string; strike?: number }[]) => {
  const state = changeStrategy(start(), market, name);
  // Later spreads win: 27JUN25 only serves legs without an expiry field, and the test's own
  // choices replace everything before them.
  return { ...state, legs: state.legs.map((leg, index) => ({ expiry: '27JUN25', ...leg, ...choices[index] })) };
};

// The first leg of a Calendar Spread is the later one, so it can't have the earliest expiry, nor
// the second leg the last. With 26DEC25 on the second leg, only 27MAR26 is left for the first. In
// a Future Spread the perpetual counts as earlier than any dated future.
test.each([
  ['Calendar Spread', [{}, {}], [EXPIRIES.slice(1), EXPIRIES.slice(0, -1)]],
  ['Calendar Spread', [{}, { expiry: '26DEC25' }], [['27MAR26'], EXPIRIES.slice(0, -1)]],
  ['Future Spread', [{}, {}], [EXPIRIES, ['PERPETUAL', ...EXPIRIES.slice(0, -1)]]],
  ['Custom', [{}], [EXPIRIES]],
])('the expiries of a %s with %j', (name, choices, expiries) => {
  const state = changeStrategy(start(), market, name);
  const legs = state.legs.map((leg, index) => ({ ...leg, ...choices[index] }));
  expect(getAllowedExpiries({ ...state, legs }, market)).toEqual(expiries);
});

test('an option next to a spot pair can get another expiry', () => {
  // The spot leg has no expiries, and its empty list must not narrow those of the option.
  expect(getAllowedExpiries(custom('+5 BTC_USDC', '-5 BTC_USDC-27JUN25-100-C'), market)).toEqual([[], EXPIRIES]);
});

// Each strike must leave room for the others. With 100 and 400 at the ends of a Butterfly, the
// first leg may go up to 200, because 300 still fits between; with 100 as its highest strike
// nothing fits below, so the other lists are empty. The legs of a Calendar Spread share one
// strike, so 600 is missing from both lists as soon as one leg is on 26SEP25.
test.each([
  [
    'Option Spread',
    [{ strike: 300 }, {}],
    [
      [100, 200, 300, 400, 500],
      [400, 500, 600],
    ],
  ],
  ['Butterfly', [{}, {}, { strike: 100 }], [[], [], [300, 400, 500, 600]]],
  [
    'Butterfly',
    [{ strike: 100 }, {}, { strike: 400 }],
    [
      [100, 200],
      [200, 300],
      [300, 400, 500, 600],
    ],
  ],
  ['Diagonal Spread', [{}, { expiry: '26SEP25', strike: 300 }], [[100, 200, 400, 500, 600], STRIKES]],
  ['Calendar Spread', [{}, { expiry: '26SEP25' }], [STRIKES, STRIKES]],
])('the strikes of a %s with %j', (name, choices, strikes) => {
  expect(getAllowedStrikes(withLegs(name, choices), market)).toEqual(strikes);
});

test('an earlier RFQ reopens in the currencies of its instruments', () => {
  const initial = {
    strategy: 'Custom',
    legs: [
      { instrument: 'ETH-27JUN25', direction: 'buy', amount: 1 },
      { instrument: 'BTC_USDC', direction: 'buy', amount: 2, price: 9 },
      { instrument: 'BTC-3JAN20-2d5-P', direction: 'sell', amount: 3, price: 9 },
    ],
    hedgeLeg: { instrument: 'BTC_USDC-3JAN20', direction: 'sell', amount: 4, price: 9 },
  } satisfies BlockRfqInitialStrategy;
  const state = start(initial);
  // The expired option keeps its coin, type and amount but loses expiry and strike. Its price goes
  // as well, while the spot leg keeps its 9.
  expect(textsOf(state)).toEqual(['+1 ETH-27JUN25', '+2 BTC_USDC', '-3 BTC-P']);
  expect(state.legs.map(({ price }) => price)).toEqual([undefined, 9, undefined]);
  // The hedge's dated future has expired, too, and is replaced by the perpetual of the same pair.
  expect(state.hedgeLeg).toMatchObject({ currencyPair: 'BTC-USDC', expiry: 'PERPETUAL', amount: 4 });
  expect(getAreLegsExpired(initial)).toBe(true);
  expect(getAreLegsExpired({ legs: initial.legs.slice(0, 2) })).toBe(false);
  // An expired hedge is enough, even without any legs.
  expect(getAreLegsExpired({ legs: [], hedgeLeg: initial.hedgeLeg })).toBe(true);
  expect(getAreLegsExpired()).toBe(false);
});

test('a hedge moves to a pair that fits the changed legs, or is removed', () => {
  const spot = addHedgeLeg(custom('+5 BTC_USDC', '+5 ETH_USDC'), market);
  // The hedge takes the coin of the first leg and sells, because that leg is a buy.
  expect(spot.hedgeLeg).toEqual({ currencyPair: 'BTC', direction: 'sell', expiry: 'PERPETUAL' });
  const set = changeHedge(changeHedge(spot, { currencyPair: 'BTC-USDC' }), { expiry: '27JUN25', amount: 1, price: 2 });
  // BTC is still among the legs, so the hedge stays as it was. Without the BTC leg it moves to ETH
  // and keeps its price.
  expect(fitHedgeToLegs(removeLeg(set, 1), market).hedgeLeg).toEqual(set.hedgeLeg);
  expect(fitHedgeToLegs(removeLeg(set, 0), market).hedgeLeg).toMatchObject({ currencyPair: 'ETH', price: 2 });
  // Choosing another pair by hand goes back to the perpetual and clears the amount.
  expect(changeHedge(set, { currencyPair: 'ETH' }).hedgeLeg).toMatchObject({ expiry: 'PERPETUAL', amount: undefined });
  // With nothing but futures left there is no hedge at all, and a custom hedge mode falls back to
  // auto.
  const futures = changeProduct(changeProduct(set, market, 0, 'futures', 'BTC'), market, 1, 'futures', 'ETH');
  expect(fitHedgeToLegs({ ...futures, hedgeMode: 'custom' }, market)).toMatchObject({ hedgeMode: 'auto' });
  expect(fitHedgeToLegs(futures, market).hedgeLeg).toBeUndefined();
  // The first leg is a future, but the option next to it is enough for a hedge.
  const withFuture = custom('-5 BTC-PERPETUAL', '+5 BTC-27JUN25-100-C');
  expect(addHedgeLeg(withFuture, market).hedgeLeg).toMatchObject({ currencyPair: 'BTC' });
});

test('a hedge amount in dollars never becomes the same number of coins', () => {
  // custom starts in BTC, so the currency is set by hand to match the pair's quote currency.
  const spot = { ...custom('+5 BTC_USDC'), currency: 'USDC' };
  const inDollars = changeHedge(addHedgeLeg(spot, market), { amount: 10_000 });
  expect(inDollars.hedgeLeg).toMatchObject({ currencyPair: 'BTC', amount: 10_000 });
  const options = changeProduct(inDollars, market, 0, 'options', 'BTC');
  // The BTC perpetual is sized in dollars and the BTC-USDC one in coins, so 10,000 has to be
  // cleared rather than carried over as 10,000 BTC.
  expect(fitHedgeToLegs(options, market).hedgeLeg).toMatchObject({ currencyPair: 'BTC-USDC', amount: undefined });
});

test('what expires while the RFQ is being built has to be chosen again', () => {
  const state = {
    ...custom('+5 BTC-27JUN25-100-C', '-3 BTC-26SEP25-100-C'),
    hedgeLeg: { currencyPair: 'BTC', direction: 'sell', expiry: '27JUN25', amount: 100, price: 50 },
    hedgeMode: 'custom',
  } satisfies BuilderState;
  // toBe checks for the same object: without anything expired, the state itself comes back and not
  // a copy.
  expect(fitToMarket(state, market)).toBe(state);
  const { options, futures, spot } = market.instruments;
  // Rebuilds the BTC branch of a tree without 27JUN25, as if that expiry had passed. The original
  // maps stay untouched, since other tests share them.
  const withoutFirst = <Value>(expiries: ReadonlyMap<string, Value> = new Map()) =>
    new Map([['BTC', new Map([['', new Map([...expiries].filter(([expiry]) => expiry !== '27JUN25'))]])]]);
  const instruments = {
    options: withoutFirst(options.get('BTC')?.get('')),
    futures: withoutFirst(futures.get('BTC')?.get('')),
    spot,
  };
  const later = fitToMarket(state, { ...market, instruments });
  // The strike goes with its expiry, but the amount of 5 stays. The leg of 26SEP25 doesn't change.
  expect(textsOf(later)).toEqual(['+5 BTC-C', '-3 BTC-26SEP25-100-C']);
  // The hedge falls back to the perpetual with its direction kept, and its amount has to be
  // entered again.
  expect(later.hedgeLeg).toMatchObject({ expiry: 'PERPETUAL', direction: 'sell', amount: undefined });
});
