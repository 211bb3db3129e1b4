/*
 * Follows order book data from raw price levels to the rows on screen. transformOrderBookData
 * rounds levels to a price step and sums their volumes, and useOrderBook then cuts, pads and
 * orders the result for display. The last test covers the choice of price steps by tick size.
 */
import { act, renderHook } from '@testing-library/react';
import { transformOrderBookData } from '../transformOrderBookData';
import { getGroupByItems } from './grouping';
import { useOrderBook } from './useOrderBook';

type Levels = [number, number][];

const bookOf = (bids: Levels, asks: Levels) => ({ bids: new Map(bids), asks: new Map(asks) });

/**
 * Best price first: a Map keeps this order, and the volumes add up along it.
 */
const bids: Levels = [
  [101.5, 2],
  [100.5, 3],
  [99, 1],
];
const asks: Levels = [
  [102, 4],
  [103.5, 1],
];

test('groups never reach across the spread, and volumes add up from the best price on', () => {
  // With a step of 5, bids round down (101.5 and 100.5 to 100, 99 to 95) and asks round up (102
  // and 103.5 to 105), so 100 and 105 stay on their own sides.
  const book = transformOrderBookData({ ...bookOf(bids, asks), config: { groupBy: 5 } });
  expect([...book.bids]).toEqual([
    [100, 5],
    [95, 1],
  ]);
  expect([...book.asks]).toEqual([[105, 5]]);
  expect([...book.aggregatedVolumes]).toEqual([
    [100, 5],
    [95, 6],
    [105, 5],
  ]);
});

test('group prices and amounts are exact decimals, and a level on a multiple stays there', () => {
  const { asks: grouped } = transformOrderBookData({
    ...bookOf(
      [],
      [
        [0.145, 0.1],
        [0.146, 0.1],
        [0.15, 0.2],
        [0.151, 1],
      ],
    ),
    config: { groupBy: 0.005 },
  });
  // 0.146 rounds up to 0.15 and joins the level already there. Plain floating-point addition of
  // 0.1 and 0.2 gives 0.30000000000000004, which would fail here.
  expect([...grouped]).toEqual([
    [0.145, 0.1],
    [0.15, 0.3],
    [0.155, 1],
  ]);
});

test('without a configuration the levels stay as they are', () => {
  const book = bookOf(bids, asks);
  const grouped = transformOrderBookData(book);
  expect([grouped.bids, grouped.asks]).toEqual([book.bids, book.asks]);
  expect(grouped.aggregatedVolumes.get(99)).toBe(6);
});

test('the rows run from the farthest ask to the farthest bid, padded with empty ones', () => {
  const { result } = renderHook(() => useOrderBook({ groupBy: 0, maxRows: 3 }));
  // The fourth bid is beyond maxRows, so its 100 must not count: the shown bids add up to 2 + 3 +
  // 1 = 6 and the asks to 5, and the larger one is maxTotal.
  act(() => result.current.updateOrderBook({ data: bookOf([...bids, [98, 100]], asks) }));
  expect(result.current.orderBook).toMatchObject({ bids, asks: [[], [103.5, 1], [102, 4]], maxTotal: 6 });

  act(() => result.current.updateOrderBook({ data: bookOf(bids, []) }));
  expect(result.current.orderBook).toMatchObject({ asks: [[], [], []], maxTotal: undefined });
});

test.each([
  [0, 0.001],
  [0.001, 0.001],
  [0.05, 0.05],
  [0.2, 1],
])('with a tick size of %p, the first price step is %p', (tickSize, first) => {
  expect(getGroupByItems(tickSize).slice(0, 2)).toEqual(['None', first]);
});
