/*
 * Checks which expiries and strikes a combo form offers for each leg, and which earlier choices it
 * keeps. Most tests pass a small set of instruments and a strategy's masks through `offered`,
 * which joins the lists so that a leg's choices can be compared as one string. The last two tests
 * cover the completeness of the form and the conversion of legs to trades.
 */
import type { InstrumentRecord } from '../../api-client/types/instruments.ts';
import { combos } from './combos.ts';
import {
  getComboTrades,
  getFutureExpirations,
  getOptionsExpirations,
  isComboFormComplete,
  legsPosibleValues,
} from './legChoices.ts';

/**
 * Sets just the fields that these tests need; the cast covers the rest of the record.
 */
const record = (instrument_name: string, kind: InstrumentRecord['kind'], expiration_timestamp: number) =>
  ({ instrument_name, kind, expiration_timestamp }) as InstrumentRecord;

/**
 * The two expiries have different strikes on purpose: 1 to 4 in December, but 0.5, 2 and 3 in
 * June. The timestamps 1 and 2 put June first, although its records come last.
 */
const options = getOptionsExpirations([
  record('BTC-PERPETUAL', 'future', 9),
  ...[1, 2, 3, 4].flatMap((strike) => [
    record(`BTC-27DEC24-${strike}-C`, 'option', 2),
    record(`BTC-27DEC24-${strike}-P`, 'option', 2),
  ]),
  ...['0d5', '2', '3'].map((strike) => record(`BTC-28JUN24-${strike}-C`, 'option', 1)),
]);

function offered(comboId: string, values: Record<string, string>, expiries = options) {
  const definition = combos.get(comboId);
  if (!definition) throw new Error('no such strategy');
  const [legs, kept] = legsPosibleValues(expiries, definition, values);
  return {
    legs,
    kept,
    expiries: legs.map((leg) => leg.expiries.join()),
    strikes: legs.map((leg) => leg.strikes.join()),
  };
}

test('strikes are offered once an expiry is chosen', () => {
  const { legs, expiries, strikes } = offered('CS', { E1: '', X1: '', X2: '' });
  expect(expiries).toEqual(['28JUN24,27DEC24', '28JUN24,27DEC24']);
  expect(strikes).toEqual(['', '']);
  expect(legs.every((leg) => leg.strikeDisabled && !leg.selectedExpiry)).toBe(true);
  expect(offered('CS', { E1: '28JUN24' }).strikes).toEqual(['0.5,2,3', '0.5,2,3']);
});

test('ascending strikes limit each other, and choices that are no longer possible are cleared', () => {
  // X1 must stay below 3, X2 lies between 1 and 3, X3 must be above 1, and X4 above 3. A mask's
  // own value doesn't limit its choices.
  expect(offered('PCOND', { E1: '27DEC24', X1: '1', X3: '3' }).strikes).toEqual(['1,2', '2', '2,3,4', '4']);
  const { strikes, kept } = offered('CS', { E1: '27DEC24', X1: '4', X2: '2', other: 'x' });
  // No strike is above 4, so X2 is cleared and then no longer limits X1.
  expect(strikes).toEqual(['1,2,3,4', '']);
  expect(kept).toEqual({ E1: '27DEC24', X1: '4', X2: '', other: 'x' });
});

test('calendars need two different expiries and offer strikes that both have', () => {
  // June is the earliest expiry, so nothing could be chosen for E1 if E2 kept it.
  expect(offered('CCAL', { E2: '28JUN24' })).toMatchObject({ expiries: ['27DEC24', '28JUN24'], kept: { E2: '' } });
  const both = { E1: '28JUN24', E2: '27DEC24' };
  // Strikes 2 and 3 exist in both expiries. The other legs reuse X1 and offer none.
  expect(offered('STDC', both).strikes).toEqual(['2,3', '', '', '']);
  // A diagonal needs different strikes, not ascending ones: June loses 2 but keeps 0.5 and 3.
  expect(offered('CDIAG', { ...both, X2: '2' }).strikes).toEqual(['1,2,3,4', '0.5,3']);
});

test('a futures spread sells the perpetual or a date, and has no strikes', () => {
  const futures = getFutureExpirations([
    record('BTC-27DEC24', 'future', 2),
    record('BTC-PERPETUAL', 'future', 9),
    record('BTC-28JUN24', 'future', 1),
  ]);
  const { expiries, strikes } = offered('FS', {}, futures);
  // The bought leg can't be the perpetual, and the last date isn't offered for the sold leg, as no
  // later one could be bought.
  expect(expiries).toEqual(['28JUN24,27DEC24', 'PERPETUAL,28JUN24']);
  expect(strikes).toEqual(['', '']);
});

test('a form is complete when every mask of the strategy has a value', () => {
  // X2 is what is missing; X3 isn't part of the syntax, so it may stay empty.
  expect(isComboFormComplete('CS-E1-X1_X2', { E1: '27DEC24', X1: '1', X2: '', X3: '' })).toBe(false);
  expect(isComboFormComplete('CS-E1-X1_X2', { E1: '27DEC24', X1: '1', X2: '2', X3: '' })).toBe(true);
});

// The sign moves into the direction, and the amount becomes a string without it.
test('legs become trades with a side', () => {
  expect(
    getComboTrades([
      { instrument_name: 'A', amount: 2 },
      { instrument_name: 'B', amount: -3 },
    ]),
  ).toEqual([
    { amount: '2', instrument_name: 'A', direction: 'buy' },
    { amount: '3', instrument_name: 'B', direction: 'sell' },
  ]);
});
