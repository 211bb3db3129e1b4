/*
 * Checks the rules of the option chain as plain functions, without rendering: which strikes are
 * around the money, how a side's price is written, how stored settings are parsed and how options
 * are paired into rows. Most cases are tables of input and expected result.
 */
import { instrument } from '../../store/testing/records';
import { formatSidePrice } from './chain/formatSidePrice';
import { pairByStrike } from './chain/optionRows';
import { DEFAULT_CHAIN_SETTINGS, parseChainSettings } from './chainSettings';
import { isStrikeATM } from './isStrikeATM';

// A price of 101 with one strike on each side gives 100 and 105. A price that equals strike 100
// gives 95 and 100, so that strike counts as the upper one here. Where a side has fewer strikes
// than asked for, the list just ends, and a price beyond them all still gives the nearest ones.
test.each([
  { underlyingPrice: 101, atm: 1, shown: [100, 105] },
  { underlyingPrice: 101, atm: 4, shown: [90, 95, 100, 105, 110, 115] },
  { underlyingPrice: 100, atm: 1, shown: [95, 100] },
  { underlyingPrice: 90, atm: 1, shown: [90, 95] },
  { underlyingPrice: 80, atm: 2, shown: [90, 95] },
  { underlyingPrice: 200, atm: 2, shown: [110, 115] },
  { underlyingPrice: 0, atm: 2, shown: [90, 95] },
])('with $atm strikes on each side of $underlyingPrice, $shown are around the money', ({ shown, ...place }) => {
  const strikes = [90, 95, 100, 105, 110, 115];
  expect(strikes.filter((strike) => isStrikeATM({ ...place, strike, strikes }))).toEqual(shown);
});

// In dollars, 0.0123 times 65,000 is 799.5. The second case is about 12,345 and passes the limit
// of 10,000, so it is shortened, while a linear price of that size stays in full. An index price
// of 0 means not known yet and gives a dash, unlike a missing one, which keeps the option's own
// currency.
test.each([
  { price: 0.0123, indexPrice: 65_000, text: '$799.5' },
  { price: 0.1899319, indexPrice: 65_000, text: '$12.3K' },
  { price: 0.0123, indexPrice: 0, text: '-' },
  { price: 0, indexPrice: 65_000, text: '-' },
  { price: 0.0123, text: '0.0123' },
  { price: undefined, text: '-' },
  { price: 12_345.67, decimals: 2, isLinear: true, text: '12345.67' },
])('a price of $price shows as $text', ({ text, decimals = 4, isLinear = false, ...price }) => {
  expect(formatSidePrice({ decimals, isLinear, ...price })).toBe(text);
});

// The second column lists just the fields that differ from the defaults. Invalid fields fall back
// one by one, so a valid enableDistance survives beside bad neighbours, and toString is refused
// although every object inherits it.
test.each([
  ['{"enableATM":true,"amountATM":7,"sortingOrder":"desc"}', { enableATM: true, amountATM: 7, sortingOrder: 'desc' }],
  ['{"enableATM":"yes","amountATM":0,"sortingOrder":"up","enableDistance":false}', { enableDistance: false }],
  ['{"amountATM":2.5,"toString":1}', {}],
  ['{"enableATM":', {}],
  ['null', {}],
])('stored settings %s', (stored, changed) => {
  expect(parseChainSettings(stored)).toEqual({ ...DEFAULT_CHAIN_SETTINGS, ...changed });
});

test('calls and puts of a strike share a row, in the chosen order', () => {
  const names = ['BTC-27DEC30-95-P', 'BTC-27DEC30-100-C', 'BTC-27DEC30-95-C', 'BTC-27DEC30-100-P'];
  // The option with strike 0 gets no row, so five options give two rows.
  const options = [...names.map((name) => instrument(name)), instrument('BTC-27DEC30-0-C')];
  const rows = (order: 'asc' | 'desc') =>
    pairByStrike(options, order).map(({ call, put }) => [call?.instrument_name, put?.instrument_name]);
  expect(rows('asc')).toEqual([
    [names[2], names[0]],
    [names[1], names[3]],
  ]);
  // Descending order reverses the rows but leaves the call first within each.
  expect(rows('desc')).toEqual(rows('asc').reverse());
});
