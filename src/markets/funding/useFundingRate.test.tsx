/*
 * Checks what useFundingRate returns and reports while answers arrive late, out of order or not at
 * all. open replaces the client's request with one that stays pending and is recorded, and the
 * tests then settle the recorded requests by their position.
 */
import { act, renderHook } from '@testing-library/react';
import type { FundingChartRecord } from '../../api-client/methods/market';
import { createTestApp } from '../../testing/createTestApp';
import { FUNDING_RATE_RANGE, type FundingRateRange, useFundingRate } from './useFundingRate';

const { RANGE_8H, RANGE_1M } = FUNDING_RATE_RANGE;

/**
 * The exchange sends fractions, which the hook turns into percentages: 0.000125 becomes 0.0125.
 */
const record = (price: number): FundingChartRecord => ({
  data: [{ timestamp: 1000, index_price: price, interest_8h: 0.00007 }],
  interest_8h: 0.000125,
  current_interest: -0.0001,
});

type Choice = { name?: string; range: FundingRateRange };

/** Runs the hook with an exchange that answers when the test says so, in any order. */
function open() {
  const requests: { name: string; answer: (price: number) => Promise<void>; fail: () => Promise<void> }[] = [];
  const app = createTestApp();
  app.client.getFundingChartData = ({ instrument_name, length }) =>
    new Promise((resolve, reject) => {
      requests.push({
        name: `${instrument_name} ${length}`,
        answer: (price) => act(async () => resolve(record(price))),
        fail: () => act(async () => reject(new Error('No answer'))),
      });
    });
  const onFetched = jest.fn();
  const { result, rerender } = renderHook(({ name, range }: Choice) => useFundingRate(name, range, onFetched), {
    initialProps: { name: 'A', range: RANGE_8H } as Choice,
    wrapper: app.wrapper,
  });
  return { requests, result, rerender, onFetched, price: () => result.current.indexPriceData[0]?.value };
}

test('rates are exact percentages', async () => {
  const { requests, result, onFetched } = open();
  expect(result.current.interest8h).toBeUndefined();
  await requests[0]?.answer(5);
  // Numbers are compared exactly, so a rounding error from a plain binary multiplication would not
  // be forgiven.
  expect(result.current).toMatchObject({
    indexPriceData: [{ label: '1000', value: 5 }],
    interestRateData: [{ label: '1000', value: 0.007 }],
    interest8h: 0.0125,
    currentInterest: -0.01,
  });
  expect(onFetched).toHaveBeenCalledWith(result.current.indexPriceData);
});

test('rates belong to the chosen instrument and range, whenever they arrive', async () => {
  const { requests, rerender, onFetched, price } = open();
  await requests[0]?.answer(1);
  rerender({ name: 'B', range: RANGE_8H });
  expect(price()).toBeUndefined();
  rerender({ name: 'B', range: RANGE_1M });
  expect(requests.map(({ name }) => name)).toEqual(['A 8h', 'B 8h', 'B 1m']);
  // The newer request is answered first. The late answer for 8h must neither replace the price 3
  // nor call onFetched, which leaves two calls, for the prices 1 and 3.
  await requests[2]?.answer(3);
  await requests[1]?.answer(2);
  expect(price()).toBe(3);
  expect(onFetched).toHaveBeenCalledTimes(2);

  // Without a name the hook gives empty data and sends no request, so the count stays at three.
  await act(async () => rerender({ range: RANGE_1M }));
  expect(price()).toBeUndefined();
  expect(requests).toHaveLength(3);
});

test('a repeated request that fails leaves the rates, and an older answer does not replace a newer one', async () => {
  const report = jest.spyOn(console, 'error').mockImplementation(() => {});
  const { requests, result, price } = open();
  // The promise is not returned, or act would wait for an answer that the test has yet to give.
  const refresh = () => act(async () => void result.current.getFundingData());
  await requests[0]?.answer(1);
  await refresh();
  await requests[1]?.fail();
  expect(price()).toBe(1);
  expect(report).toHaveBeenCalledTimes(1);

  // Two refreshes overlap here as requests 2 and 3, and the earlier one is answered last.
  await refresh();
  await refresh();
  await requests[3]?.answer(4);
  await requests[2]?.answer(3);
  expect(price()).toBe(4);
  report.mockRestore();
});
