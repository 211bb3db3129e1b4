/*
 * Tests the price hook without a form: figures go in as props, text goes in through the field's
 * callbacks, and both the numeric price and the shown text are checked.
 */
import { act, renderHook } from '@testing-library/react';
import { useTradePrice } from './useTradePrice';

/**
 * The legs are left out because they stay fixed for a rendered hook; only the figures change.
 */
type Figures = Partial<Omit<Parameters<typeof useTradePrice>[0], 'legs'>>;

/**
 * Just the number of legs matters here: a single leg can't trade at zero or below, two can.
 */
const ONE = [{}];
const TWO = [{}, {}];

/**
 * A rerender replaces all figures, so those that should remain must be passed again.
 */
const render = (legs: unknown[], figures: Figures) =>
  renderHook(
    (next: Figures) => useTradePrice({ legs, bestBid: undefined, bestAsk: undefined, mark: undefined, ...next }),
    {
      initialProps: figures,
    },
  );

test.each([
  ['the ask', TWO, { bestBid: 1, bestAsk: 2, mark: 1.5 }, 2],
  ['the bid', TWO, { bestBid: 1, mark: 1.5 }, 1],
  ['nothing', TWO, {}, undefined],
  ['a structure that costs nothing', TWO, { bestAsk: 0, bestBid: -1 }, 0],
  ['a mark price that a leg cannot have', ONE, { mark: 0 }, undefined],
])('it starts with %s', (_, legs, figures, price) => {
  const { result } = render(legs, figures);
  expect([result.current.price, result.current.field.value]).toEqual([price, price === undefined ? '' : String(price)]);
});

test("a default that arrives late fills the field once, and never replaces the user's input", () => {
  const { result, rerender } = render(TWO, {});
  rerender({ mark: 3 });
  rerender({ mark: 3, bestAsk: 4, bestBid: 2 });
  expect(result.current.price).toBe(3);

  // A lone minus counts as input, so the mark of 3 is ignored. Leaving the field restores what was
  // there before: nothing.
  const { result: touched, rerender: again } = render(TWO, {});
  act(() => touched.current.field.onChangeText('-'));
  again({ mark: 3 });
  act(() => touched.current.field.onBlur());
  expect([touched.current.price, touched.current.field.value]).toEqual([undefined, '']);
});

// The last two columns hold after blur. "-" is no number, so 2 returns; "0" is one, so it stays,
// though one leg can't have it as a price.
test.each([
  ['1.50', TWO, 1.5, '1.50', 1.5, '1.5'],
  ['-0.5', TWO, -0.5, '-0.5', -0.5, '-0.5'],
  ['', TWO, undefined, '', 2, '2'],
  ['-', TWO, undefined, '-', 2, '2'],
  ['1.2.3', TWO, 2, '2', 2, '2'],
  ['-1', ONE, 2, '2', 2, '2'],
  ['0', ONE, undefined, '0', undefined, '0'],
])('%j, typed over 2 with the legs %j, is the price %d', (text, legs, price, shown, priceLeft, shownLeft) => {
  const { result } = render(legs, { bestAsk: 2 });
  act(() => result.current.field.onChangeText(text));
  expect([result.current.price, result.current.field.value]).toEqual([price, shown]);
  act(() => result.current.field.onBlur());
  expect([result.current.price, result.current.field.value]).toEqual([priceLeft, shownLeft]);
});

// "3.0" and 3 are the same number, so the text changes only if the tap discards what was typed.
test('a tapped price replaces the text', () => {
  const { result } = render(TWO, { bestAsk: 2 });
  act(() => result.current.field.onChangeText('3.0'));
  act(() => result.current.setPrice(3));
  expect(result.current.field.value).toBe('3');
});
