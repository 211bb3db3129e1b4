/*
 * Tests the news feed and the popular instruments with fake timers and a replaced fetch. Each
 * request is recorded and stays open until the test answers it, which lets a test choose the order
 * of answers and count the requests made so far. Time moves only when a test advances it, so the
 * reloads can be checked without waiting.
 */
import { act, render, renderHook } from '@testing-library/react';
import { readExchangeClock } from '../api-client/client/exchangeClock';
import { createTestApp } from '../testing/createTestApp';
import { passTime } from '../testing/passTime';
import { News } from './news/News';
import { getAllTickers, type PopularTickerRecord, type TickersParams } from './popular/getAllTickers';
import { useGetAllTickers } from './popular/useGetAllTickers';
import { useNews } from './useNews';

const MINUTE = 60_000;
/**
 * Kept from before the first test, so that afterEach can put the real function back after serve
 * has replaced it.
 */
const { fetch } = globalThis;
let error: jest.SpyInstance;

beforeEach(() => {
  jest.useFakeTimers();
  error = jest.spyOn(console, 'error').mockImplementation();
});
afterEach(() => {
  jest.useRealTimers();
  error.mockRestore();
  globalThis.fetch = fetch;
});

/** A service whose answers the test sends, in any order. */
function serve() {
  const requests: { url: string; answer: (body: unknown, status?: number) => Promise<void> }[] = [];
  globalThis.fetch = (url) =>
    new Promise((resolve) => {
      // Answers inside act and then advances the timers by 0 ms, so that the promises behind the
      // response settle and React renders before the test goes on. A string is sent as it is,
      // which allows bodies that aren't JSON.
      const answer = (body: unknown, status = 200) =>
        act(async () => {
          resolve(new Response(typeof body === 'string' ? body : JSON.stringify(body), { status }));
          await jest.advanceTimersByTimeAsync(0);
        });
      requests.push({ url: String(url), answer });
    });
  return requests;
}

const headline = (id: number) => ({
  id,
  title: `Headline ${id}`,
  url: 'https://news.example',
  sourceName: 'A',
  date: 0,
});

test('news stay when the feed fails, and load again a minute later', async () => {
  const requests = serve();
  const { result, unmount } = renderHook(() => useNews(), { wrapper: createTestApp().wrapper });
  const titles = () => result.current.newsItems.map(({ title }) => title);
  expect(requests[0]?.url).toMatch(/\/v1\/news\?limit=20$/);
  expect(result.current.status).toBe('loading');
  await passTime(MINUTE / 10);
  // Only the first and last elements are usable. The last one keeps its title but loses the link,
  // which has a script scheme, and the source name, which isn't text.
  await requests[0]?.answer([
    headline(1),
    { id: 2 },
    null,
    'x',
    { ...headline(3), url: 'javascript:x()', sourceName: {} },
  ]);
  expect(titles()).toEqual(['Headline 1', 'Headline 3']);
  expect(result.current.newsItems[1]).toMatchObject({ url: undefined, sourceName: '' });
  expect(result.current.status).toBe('idle');

  // Four kinds of failure: an object instead of a list, text that isn't JSON, a good list with an
  // error status, and null. Headline 9 must not appear, since its status is 500.
  for (const [index, { body, status }] of [
    { body: { error: 'busy' } },
    { body: '<h1>Bad gateway</h1>' },
    { body: [headline(9)], status: 500 },
    { body: null },
  ].entries()) {
    await passTime(MINUTE);
    // Request 0 was the first load, so the failure at index 0 answers request 1, and the last one
    // answers request 4.
    await requests[index + 1]?.answer(body, status);
    expect(result.current.status).toBe('error');
    expect(titles()).toEqual(['Headline 1', 'Headline 3']);
  }

  await passTime(MINUTE);
  await requests[5]?.answer([headline(4)]);
  expect(titles()).toEqual(['Headline 4']);
  unmount();
  await passTime(5 * MINUTE);
  // One first load, four failures and one recovery make 6 requests; five more minutes after
  // unmounting add none.
  expect(requests).toHaveLength(6);
});

test("the age of news is right even if the phone's clock is slow", async () => {
  const requests = serve();
  // The exchange is 180 minutes ahead of the device. News dated 120 minutes before the exchange's
  // time are 60 minutes in the future for the device, so "2 hours ago" can only come from the
  // exchange's clock.
  const time = Date.now() + 180 * MINUTE;
  await readExchangeClock({ getTime: async () => time });
  const { container, unmount } = render(<News />, createTestApp());
  await requests[0]?.answer([{ ...headline(1), date: time - 120 * MINUTE }]);
  expect(container.textContent).toContain('2 hours ago');
  unmount();
  // The clock's offset outlives the component, so it is set back to the device's time for the
  // tests that follow.
  await readExchangeClock({ getTime: async () => Date.now() });
});

test('popular instruments load only while visible, and the later of two requests counts', async () => {
  const app = createTestApp();
  const requests = serve();
  const load = (params: TickersParams) => getAllTickers('https://page.example', params);
  const { result, rerender } = renderHook(
    ({ order }: Pick<TickersParams, 'order'>) => useGetAllTickers({ order, instrument: 'future' }, load),
    {
      initialProps: { order: 'gainers' },
      wrapper: app.wrapper,
    },
  );
  const names = () => result.current.tickers.map(({ instrument_name }: PopularTickerRecord) => instrument_name);
  expect(requests[0]?.url).toBe('https://page.example/v1/tickers?order=gainers&instrument=future&limit=5');
  rerender({ order: 'losers' });
  expect(requests[1]?.url).toContain('order=losers');
  // The newer request is answered first. B stays despite a price change that isn't a number, while
  // C without stats and the element without a name are skipped.
  await requests[1]?.answer([
    { instrument_name: 'B', stats: { price_change: 'x' } },
    { instrument_name: 'C' },
    { stats: {} },
  ]);
  // This answer belongs to the earlier order, gainers, and arrives too late; it must not replace
  // B.
  await requests[0]?.answer([{ instrument_name: 'A', stats: {} }]);
  expect(names()).toEqual(['B']);

  // Three minutes without focus cause no request, and the return of focus causes one at once,
  // before any time passes.
  app.setFocus(false);
  await passTime(3 * MINUTE);
  expect(requests).toHaveLength(2);
  app.setFocus(true);
  expect(requests).toHaveLength(3);
  await requests[2]?.answer({ message: 'no list' });
  expect(names()).toEqual(['B']);
  // After a failed load the next attempt comes within 5 seconds, while the old list stays visible.
  await passTime(5_000);
  expect(requests).toHaveLength(4);
  // More than requested, and everything twice
  await requests[3]?.answer(Array.from({ length: 1000 }, (_, at) => ({ instrument_name: `${at >> 1}`, stats: {} })));
  // The ids run 0, 0, 1, 1, 2, 2 and so on, so five different ones are complete only at the ninth
  // element. Cutting to five before removing duplicates would leave just 0, 1 and 2.
  expect(names()).toEqual(['0', '1', '2', '3', '4']);
});
