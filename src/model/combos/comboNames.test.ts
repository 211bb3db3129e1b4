/*
 * Checks that combo names can be read back into their legs, and that the strategy definitions
 * behind them behave as expected. The table of names and legs is keyed by combo id, and the first
 * test goes through `combos` and looks up each row there, so the two have to be kept in step. The
 * other tests cover names that aren't combos, the flags for the form, lookup by type, the minimum
 * price, sorting and the split into long and short. They share nothing but constants, so their
 * order doesn't matter.
 */
import { ZolvantTypes } from '../instruments/ZolvantTypes.ts';
import {
  getComboCategoryByInstrument,
  getComboLegsFromInstrumentName,
  getComboTypeByInstrument,
  getSortedLegs,
  isComboInstrument,
  sortComboInstruments,
} from './comboNames.ts';
import { combos, getComboByType, getMinOrderPrice, hasMultipleExpiries } from './combos.ts';

// Strikes 1 to 4 stand for the lowest to the highest, JUN for the earlier expiry and DEC for the later one.
const strategies: Record<string, [name: string, legs: string]> = {
  FS: ['BTC-FS-27DEC24_PERP', '+1 BTC-27DEC24, -1 BTC-PERPETUAL'],
  CS: ['BTC-CS-28JUN24-1_2', '+1 BTC-28JUN24-1-C, -1 BTC-28JUN24-2-C'],
  CSR12: ['BTC-CSR12-28JUN24-1_2', '+1 BTC-28JUN24-1-C, -2 BTC-28JUN24-2-C'],
  CSR13: ['BTC-CSR13-28JUN24-1_2', '+1 BTC-28JUN24-1-C, -3 BTC-28JUN24-2-C'],
  CSR23: ['BTC-CSR23-28JUN24-1_2', '+2 BTC-28JUN24-1-C, -3 BTC-28JUN24-2-C'],
  PS: ['BTC-PS-28JUN24-2_1', '+1 BTC-28JUN24-2-P, -1 BTC-28JUN24-1-P'],
  PSR12: ['BTC-PSR12-28JUN24-2_1', '+1 BTC-28JUN24-2-P, -2 BTC-28JUN24-1-P'],
  PSR13: ['BTC-PSR13-28JUN24-2_1', '+1 BTC-28JUN24-2-P, -3 BTC-28JUN24-1-P'],
  PSR23: ['BTC-PSR23-28JUN24-2_1', '+2 BTC-28JUN24-2-P, -3 BTC-28JUN24-1-P'],
  STRD: ['BTC-STRD-28JUN24-1', '+1 BTC-28JUN24-1-C, +1 BTC-28JUN24-1-P'],
  STRG: ['BTC-STRG-28JUN24-1_2', '+1 BTC-28JUN24-1-P, +1 BTC-28JUN24-2-C'],
  GUTS: ['BTC-GUTS-28JUN24-1_2', '+1 BTC-28JUN24-1-C, +1 BTC-28JUN24-2-P'],
  RR: ['BTC-RR-28JUN24-1_2', '+1 BTC-28JUN24-1-P, -1 BTC-28JUN24-2-C'],
  RRITM: ['BTC-RRITM-28JUN24-1_2', '+1 BTC-28JUN24-1-C, -1 BTC-28JUN24-2-P'],
  CCAL: ['BTC-CCAL-27DEC24_28JUN24-1', '+1 BTC-27DEC24-1-C, -1 BTC-28JUN24-1-C'],
  PCAL: ['BTC-PCAL-27DEC24_28JUN24-1', '+1 BTC-27DEC24-1-P, -1 BTC-28JUN24-1-P'],
  CDIAG: ['BTC-CDIAG-27DEC24_28JUN24-2_1', '+1 BTC-27DEC24-2-C, -1 BTC-28JUN24-1-C'],
  PDIAG: ['BTC-PDIAG-27DEC24_28JUN24-2_1', '+1 BTC-27DEC24-2-P, -1 BTC-28JUN24-1-P'],
  STDC: [
    'BTC-STDC-27DEC24_28JUN24-1',
    '+1 BTC-27DEC24-1-C, +1 BTC-27DEC24-1-P, -1 BTC-28JUN24-1-C, -1 BTC-28JUN24-1-P',
  ],
  DSTDC: [
    'BTC-DSTDC-27DEC24_28JUN24-2_1',
    '+1 BTC-27DEC24-2-C, +1 BTC-27DEC24-2-P, -1 BTC-28JUN24-1-C, -1 BTC-28JUN24-1-P',
  ],
  REV: ['BTC-REV-28JUN24-1', '+1 BTC-28JUN24-1-C, -1 BTC-28JUN24-1-P'],
  CBUT: ['BTC-CBUT-28JUN24-1_2_3', '+1 BTC-28JUN24-1-C, -2 BTC-28JUN24-2-C, +1 BTC-28JUN24-3-C'],
  PBUT: ['BTC-PBUT-28JUN24-1_2_3', '+1 BTC-28JUN24-1-P, -2 BTC-28JUN24-2-P, +1 BTC-28JUN24-3-P'],
  IBUT: ['BTC-IBUT-28JUN24-1_2_3', '+1 BTC-28JUN24-1-P, -1 BTC-28JUN24-2-C, -1 BTC-28JUN24-2-P, +1 BTC-28JUN24-3-C'],
  CBUT111: ['BTC-CBUT111-28JUN24-1_2_3', '+1 BTC-28JUN24-1-C, -1 BTC-28JUN24-2-C, +1 BTC-28JUN24-3-C'],
  PBUT111: ['BTC-PBUT111-28JUN24-1_2_3', '+1 BTC-28JUN24-1-P, -1 BTC-28JUN24-2-P, +1 BTC-28JUN24-3-P'],
  CLAD: ['BTC-CLAD-28JUN24-1_2_3', '+1 BTC-28JUN24-1-C, -1 BTC-28JUN24-2-C, -1 BTC-28JUN24-3-C'],
  PLAD: ['BTC-PLAD-28JUN24-3_2_1', '+1 BTC-28JUN24-3-P, -1 BTC-28JUN24-2-P, -1 BTC-28JUN24-1-P'],
  CCOND: [
    'BTC-CCOND-28JUN24-1_2_3_4',
    '+1 BTC-28JUN24-1-C, -1 BTC-28JUN24-2-C, -1 BTC-28JUN24-3-C, +1 BTC-28JUN24-4-C',
  ],
  PCOND: [
    'BTC-PCOND-28JUN24-1_2_3_4',
    '+1 BTC-28JUN24-1-P, -1 BTC-28JUN24-2-P, -1 BTC-28JUN24-3-P, +1 BTC-28JUN24-4-P',
  ],
  ICOND: [
    'BTC-ICOND-28JUN24-1_2_3_4',
    '+1 BTC-28JUN24-1-P, -1 BTC-28JUN24-2-P, -1 BTC-28JUN24-3-C, +1 BTC-28JUN24-4-C',
  ],
  BOX: ['BTC-BOX-28JUN24-1_2', '+1 BTC-28JUN24-1-C, -1 BTC-28JUN24-1-P, -1 BTC-28JUN24-2-C, +1 BTC-28JUN24-2-P'],
  JR: ['BTC-JR-27DEC24_28JUN24-1', '+1 BTC-27DEC24-1-C, -1 BTC-27DEC24-1-P, -1 BTC-28JUN24-1-C, +1 BTC-28JUN24-1-P'],
};

/**
 * Writes legs in the notation of the table above. Negative amounts bring their own minus sign, so
 * a plus is added just for positive ones. Without legs the result is undefined, because the
 * optional chain stops at null.
 */
const written = (name: string) =>
  getComboLegsFromInstrumentName(name)
    ?.map(({ instrument_name, amount }) => `${amount > 0 ? '+' : ''}${amount} ${instrument_name}`)
    .join(', ');

// The cases come from `combos` and not from the table, so a strategy that is added there without a
// row here makes the test fail.
test.each([...combos.keys()])('the legs of %s follow from its name', (comboId) => {
  const [name = '', legs] = strategies[comboId] ?? [];
  expect(written(name)).toBe(legs);
  // For a strategy without a row, the expected and the found legs are both undefined and the
  // comparison above passes. This check is the one that fails then.
  expect(isComboInstrument(name)).toBe(true);
  expect(ZolvantTypes.isComboInstrument(name)).toBe(true);
});

test('legs keep the pair and the strikes of the name', () => {
  // The prefix ends at the first hyphen, so the underscore in BTC_USDC doesn't split it. PERP
  // fills E1 and is written out as PERPETUAL in the leg.
  expect(written('BTC_USDC-FS-27DEC24_PERP')).toBe('+1 BTC_USDC-27DEC24, -1 BTC_USDC-PERPETUAL');
  expect(written('XRP_USDC-CS-27DEC24-0d5_0d75')).toBe('+1 XRP_USDC-27DEC24-0d5-C, -1 XRP_USDC-27DEC24-0d75-C');
});

// The fourth name has the form of a combo, but XYZ is no key of `combos`. BTC_USDC has no hyphen,
// so there is no second part to look up.
test.each(['BTC-PERPETUAL', 'BTC-27DEC24-60000-C', 'BTC_USDC', 'BTC-XYZ-27DEC24-1_2', ''])(
  '"%s" is no combo of a known strategy',
  (name) => {
    expect(isComboInstrument(name)).toBe(false);
    expect(getComboLegsFromInstrumentName(name)).toBeNull();
    // Reading the legs reports an unknown strategy with null, while the type and the category have
    // no such result and throw.
    expect(() => getComboTypeByInstrument(name)).toThrow();
    expect(() => getComboCategoryByInstrument(name)).toThrow();
  },
);

test('a form chooses each expiry and strike once, on the first leg that has it', () => {
  const flags = (comboId: string) =>
    combos.get(comboId)?.legs.map(({ expiryDisabled, strikeDisabled }) => [expiryDisabled, strikeDisabled]);
  expect(flags('FS')).toEqual([
    [false, true],
    [false, true],
  ]);
  // The legs are E2-X1-C, E2-X1-P, E1-X1-C and E1-X1-P. The third brings a new expiry, but X1 was
  // already taken by the first.
  expect(flags('STDC')).toEqual([
    [false, false],
    [true, true],
    [false, true],
    [true, true],
  ]);
  // All legs share E1. X2 first appears on the third leg, so its strike is free there and taken
  // again on the fourth.
  expect(flags('BOX')).toEqual([
    [false, false],
    [true, true],
    [true, false],
    [true, true],
  ]);
});

test('strategies are found by their type', () => {
  expect(getComboByType('Jelly Roll')?.comboId).toBe('JR');
  // The lookup compares the exact text, including upper and lower case.
  expect(getComboByType('jelly roll')).toBeUndefined();
  expect(['Future spread', 'Straddle Calendar', 'Straddle', 'none'].map(hasMultipleExpiries)).toEqual([
    true,
    true,
    false,
    false,
  ]);
});

test('only strategies that buy two options have a minimum price', () => {
  // Two bought options cost at least one tick each: 2 × 0.0005 = 0.001.
  expect(getMinOrderPrice('GUTS', 0.0005)).toBe(0.001);
  expect(getMinOrderPrice('CS', 0.0005)).toBeUndefined();
  expect(getMinOrderPrice(undefined, 0.0005)).toBeUndefined();
});

test('combos are listed by strategy, then by later and earlier expiry', () => {
  // Strategies are ordered by their type in lower case, not by id: "call calendar spread", "call
  // spread", "future spread". Among the futures spreads that buy 28MAR25, the one against the
  // perpetual comes before the dated one.
  const listed = [
    'BTC-CCAL-28MAR25_27DEC24-60000',
    'BTC-CS-27DEC24-50000_60000',
    'BTC-CS-28MAR25-50000_60000',
    'BTC-FS-27DEC24_PERP',
    'BTC-FS-28MAR25_PERP',
    'BTC-FS-28MAR25_27DEC24',
  ];
  // The copy is needed because `reverse` works in place and would also turn round the expected
  // list.
  expect(sortComboInstruments([...listed].reverse())).toEqual(listed);
  expect(() => sortComboInstruments(['BTC-PERPETUAL'])).toThrow();
});

test('the bought leg is the long one', () => {
  const legs = getComboLegsFromInstrumentName('BTC-FS-27DEC24_PERP') ?? [];
  expect(getSortedLegs(legs)).toEqual({ long: 'BTC-27DEC24', short: 'BTC-PERPETUAL' });
  expect(getSortedLegs([])).toEqual({ long: '', short: '' });
});
