/*
 * Checks the loading of single values and of paged lists against answers that the tests mostly
 * give by hand. `ask` puts its loads in `requests` in the order in which they started, so a test
 * can answer them late, out of order or with a failure and then compare the rows shown. `useValue`
 * and `useList` bring both loaders into one shape, which lets one suite run on both; later tests
 * cover what is special to each.
 */
import { act, renderHook } from '@testing-library/react';
import type { PropsWithChildren } from 'react';
import { ZolvantClient } from '../api-client/client/ZolvantClient';
import { ZolvantClientProvider } from '../api-client/react/ZolvantClientContext';
import { createTestApp } from '../testing/createTestApp';
import { AppCoveredContext } from './AppCoveredContext';
import { useIsomorphicEffect } from './useIsomorphicEffect';
import { useLoaded } from './useLoaded';
import { usePages } from './usePages';

type Row = { id: number; text: string };
type Request = {
  of: string;
  cursor?: number;
  answer: (text: string, ...ids: number[]) => Promise<void>;
  fail: () => Promise<void>;
  answerNothing: () => Promise<void>;
};

let requests: Request[];
beforeEach(() => {
  requests = [];
  jest.spyOn(console, 'error').mockImplementation(() => {});
});
afterEach(() => jest.restoreAllMocks());

const ask = (of: string, cursor?: number) =>
  new Promise<Row[]>((resolve, reject) => {
    requests.push({
      of,
      cursor,
      // Without ids the answer is one row with id 1.
      answer: (text, ...ids) => act(async () => resolve((ids.length ? ids : [1]).map((id) => ({ id, text })))),
      fail: () => act(async () => reject(new Error('busy'))),
      // The cast lets null through; the loaders treat such an answer as a failed load.
      answerNothing: () => act(async () => resolve(null as never)),
    });
  });

function useValue(input: string) {
  const { value, ...rest } = useLoaded(() => ask(input), [input], { failure: 'Not loaded', isPrivate: true });
  useIsomorphicEffect(() => void rest.reload(), [rest.reload]);
  return { ...rest, rows: value ?? [], load: rest.reload };
}

function useList(input: string) {
  const list = usePages(
    async (_client, cursor: number | undefined) => {
      const rows = await ask(input, cursor);
      // The cursor is the number of rows that the pages have given so far: 3 after a first page of
      // three. `rows?.` hands a null answer on to the hook instead of throwing here.
      return { rows, next: (cursor ?? 0) + (rows?.length ?? 0) };
    },
    [input],
    { failure: 'Not loaded', isPrivate: true, keyOf: ({ id }) => id, compare: (a, b) => b.id - a.id },
  );
  useIsomorphicEffect(() => void list.loadMore(), [list.loadMore]);
  return { ...list, load: list.loadMore };
}

async function open<Result extends { rows: readonly Row[] }>(useLoader: (input: string) => Result) {
  const app = createTestApp();
  await app.logIn(1);
  let { client } = app;
  const wrapper = ({ children }: PropsWithChildren) =>
    app.wrapper({ children: <ZolvantClientProvider zolvantClient={client}>{children}</ZolvantClientProvider> });
  const { result, rerender } = renderHook(useLoader, { wrapper, initialProps: 'BTC' });
  return {
    result,
    shown: () => result.current.rows.map(({ id, text }) => `${id} ${text}`),
    changes: {
      client: () => {
        client = new ZolvantClient();
        rerender('BTC');
      },
      input: () => rerender('ETH'),
      user: () => app.logIn(2),
      logout: app.logOut,
    },
  };
}

describe.each([
  ['value', useValue],
  ['list', useList],
])('a %s', (_, useLoader) => {
  test.each([
    ['client', 'answer'],
    ['input', 'answer'],
    ['user', 'answer'],
    ['logout', 'answer'],
    ['client', 'failure'],
    ['logout', 'failure'],
  ] as const)('after a change (%s) shows nothing old, and drops a late %s', async (change, late) => {
    const { result, shown, changes } = await open<ReturnType<typeof useValue | typeof useList>>(useLoader);
    await requests[0]?.answer('old');
    expect(shown()).toEqual(['1 old']);
    // Request 1 is still open when the change comes, so its answer belongs to what was shown
    // before. Request 2 is the load that follows the change; after a logout there is none.
    act(() => void result.current.load());
    await changes[change]();
    expect(shown()).toEqual([]);
    await (late === 'answer' ? requests[1]?.answer('late') : requests[1]?.fail());
    expect(shown()).toEqual([]);
    await requests[2]?.answer('new');
    expect(shown()).toEqual(change === 'logout' ? [] : ['1 new']);
    expect(requests[2]?.of).toBe({ logout: undefined, input: 'ETH', client: 'BTC', user: 'BTC' }[change]);
    expect(console.error).not.toHaveBeenCalled();
  });

  test.each(['fail', 'answerNothing'] as const)(
    'keeps the old data when a load fails, and reports the failure once: %s',
    async (fail) => {
      const { result, shown } = await open<ReturnType<typeof useValue | typeof useList>>(useLoader);
      await requests[0]?.answer('old');
      act(() => void result.current.load());
      expect(result.current.isLoading).toBe(true);
      await requests[1]?.[fail]();
      expect(shown()).toEqual(['1 old']);
      expect(result.current).toMatchObject({ isLoading: false, error: expect.any(Error) });
      expect(console.error).toHaveBeenCalledTimes(1);
      act(() => void result.current.load());
      await requests[2]?.answer('new', 2);
      expect(result.current.error).toBeUndefined();
      // A failed load does not move the cursor: the list asks for the same page again, here 1 both
      // times, and a value has no cursor at all.
      expect(requests[2]?.cursor).toBe(requests[1]?.cursor);
    },
  );
});

test('only the latest load of a value counts, and a change by the app restarts a load in progress', async () => {
  const { result, shown } = await open(useValue);
  act(() => void result.current.reload());
  await requests[1]?.answer('second');
  await requests[0]?.answer('first');
  expect(shown()).toEqual(['1 second']);

  act(() => void result.current.reload());
  // The load in progress may have been answered without the change, so its answer is dropped and
  // request 3 takes its place. Until that one is answered, the changed row stays visible.
  act(() => result.current.change(() => [{ id: 1, text: 'changed' }]));
  await requests[2]?.answer('second');
  expect(shown()).toEqual(['1 changed']);
  await requests[3]?.answer('changed');
  expect(result.current.isLoading).toBe(false);
});

function useReadLater({ isRead }: { isRead: boolean }) {
  const loaded = useLoaded(() => ask('a'), [], { failure: 'Not loaded' });
  // While `isRead` is false, `&&` stops before `loaded.isLoading`, so the hook does not see the
  // field being read.
  return { reload: loaded.reload, isLoading: isRead && loaded.isLoading };
}

test('a field that a component reads later on renders it again from then on', async () => {
  const { result, rerender } = renderHook(useReadLater, { ...createTestApp(), initialProps: { isRead: false } });
  act(() => void result.current.reload());
  rerender({ isRead: true });
  expect(result.current.isLoading).toBe(true);
  await requests[0]?.answer('text');
  expect(result.current.isLoading).toBe(false);
});

test('a list takes pages and live records in any order, each once', async () => {
  const { result, shown } = await open(useList);
  const live = (text: string, ...ids: number[]) => act(() => result.current.add(ids.map((id) => ({ id, text }))));
  live('live', 9);
  await requests[0]?.answer('page', 9, 8, 7);
  expect(shown()).toEqual(['9 live', '8 page', '7 page']);

  act(() => void result.current.loadMore());
  act(() => void result.current.loadMore());
  expect(requests).toHaveLength(2);
  // 10 comes twice, and 8 is already there from the page; the live copy takes its place. The page
  // below then overlaps with 7 and repeats 6 itself.
  live('live', 10, 10, 8);
  await requests[1]?.answer('page', 7, 6, 6);
  expect(shown()).toEqual(['10 live', '9 live', '8 live', '7 page', '6 page']);

  act(() => void result.current.refresh());
  live('live', 11);
  expect(shown()).toHaveLength(6);
  await requests[2]?.answer('fresh', 10, 9);
  // 11 came during the refresh and is kept. 10 and 9 are the fresh copies, and 8 to 6 are gone
  // until their page is loaded again.
  expect(shown()).toEqual(['11 live', '10 fresh', '9 fresh']);
  expect(requests.map(({ cursor }) => cursor)).toEqual([undefined, 3, undefined]);
});

test('a list that has missed live records adds the new ones, or is replaced when more may be missing', async () => {
  const { result, shown } = await open(useList);
  await requests[0]?.answer('page', 9, 8, 7);
  act(() => void result.current.catchUp());
  // 9 and 8 are known already, so nothing is missing between this page and the list: only 10 is
  // added, and the known rows keep their copies.
  await requests[1]?.answer('fresh', 10, 9, 8);
  expect(shown()).toEqual(['10 fresh', '9 page', '8 page', '7 page']);
  act(() => void result.current.catchUp());
  act(() => result.current.add([{ id: 20, text: 'live' }]));
  // Before this load the newest row was 10. The page shares only 20 with the list, which came live
  // meanwhile and proves nothing about the gap, so the page replaces the list and the next cursor
  // is 3 again.
  await requests[2]?.answer('fresh', 20, 19, 18);
  expect(shown()).toEqual(['20 live', '19 fresh', '18 fresh']);
  act(() => void result.current.loadMore());
  expect(requests.map(({ cursor }) => cursor)).toEqual([undefined, undefined, undefined, 3]);
});

test('without a sort order, new records come first and others keep their place', async () => {
  const load = async () => ({ rows: [1, 3, 2].map((id) => ({ id, text: 'page' })) });
  const options = { failure: 'Not loaded', keyOf: ({ id }: { id: number }) => id };
  const { result } = renderHook(() => usePages(load, [], options), createTestApp());
  await act(() => result.current.refresh());
  act(() => result.current.add([2, 4].map((id) => ({ id, text: 'live' }))));
  expect(result.current.rows.map(({ id, text }) => `${id} ${text}`)).toEqual(['4 live', '1 page', '3 page', '2 live']);
});

test('of two copies of a record, the one updated later is kept, whether live or loaded', async () => {
  const load = async () => ({ rows: [{ id: 1, time: 2 }], next: 1 });
  const options = { failure: 'Not loaded', keyOf: () => 1, updatedAt: ({ time }: { time: number }) => time };
  const { result } = renderHook(() => usePages(load, [], options), createTestApp());
  // Each pair has the time of the live copy and the time expected to win against the loaded 2: a
  // live 1 loses, a live 3 wins.
  for (const [time, latest] of [
    [1, 2],
    [3, 3],
  ] as const) {
    act(() => result.current.add([{ id: 1, time }]));
    await act(() => result.current.loadMore());
    expect(result.current.rows).toEqual([{ id: 1, time: latest }]);
  }
});

test.each([{ skipsRepeats: true }, { isPartial: true }])(
  'a page that names itself as the next one ends the list: %o',
  async (how) => {
    // Each answer builds a new cursor object, so a repeat shows only in its content. `how` goes
    // into both the answer and the options, so one body serves both cases.
    const load = jest.fn(async () => ({ rows: [{ id: 1 }], next: { after: 1 }, ...how }));
    const options = { failure: 'Not loaded', keyOf: ({ id }: { id: number }) => id, ...how };
    const { result } = renderHook(() => usePages(load, [], options), createTestApp());
    for (const _ of [1, 2, 3]) await act(() => result.current.loadMore());
    // The first request has no cursor, the second asks with `after: 1` and is given the same
    // again, which ends the list; nothing more is asked.
    expect(load).toHaveBeenCalledTimes(2);
    expect(result.current.hasMore).toBe(false);
  },
);

test('a list that catches up on live records then loads the page that it was loading before', async () => {
  const { result, shown } = await open(useList);
  await requests[0]?.answer('page', 9, 8, 7);
  act(() => void result.current.loadMore());
  await requests[1]?.fail();
  act(() => void result.current.catchUp());
  // This page brings nothing new, and the list then asks by itself for the page at cursor 3 that
  // had failed.
  await requests[2]?.answer('fresh', 9, 8, 7);
  await requests[3]?.answer('page', 6, 5);
  expect(requests.map(({ cursor }) => cursor)).toEqual([undefined, 3, undefined, 3]);
  expect(shown()).toHaveLength(5);
});

test('scrolling on before a list has caught up skips no record', async () => {
  const { result, shown } = await open(useList);
  await requests[0]?.answer('page', 9, 8, 7);
  act(() => void result.current.catchUp());
  await requests[1]?.fail();
  act(() => void result.current.loadMore());
  // `loadMore` first repeats the failed catch-up and only then asks for the page at cursor 3.
  // Going on at once would have left out 10.
  await requests[2]?.answer('fresh', 10, 9, 8);
  await requests[3]?.answer('page', 6);
  expect(requests.map(({ cursor }) => cursor)).toEqual([undefined, undefined, undefined, 3]);
  expect(shown()).toEqual(['10 fresh', '9 page', '8 page', '7 page', '6 page']);
});

test('a list that has missed live records also updates those that it has', async () => {
  const page = [3, 2, 1].map((id) => ({ id, time: 1 }));
  const load = jest.fn(async () => ({ rows: page }));
  type Record = (typeof page)[number];
  const options = { failure: 'Not loaded', keyOf: ({ id }: Record) => id, updatedAt: ({ time }: Record) => time };
  const { result } = renderHook(() => usePages(load, [], options), createTestApp());
  await act(() => result.current.refresh());
  load.mockResolvedValue({
    rows: [
      { id: 4, time: 2 },
      { id: 2, time: 2 },
      { id: 3, time: 1 },
    ],
  });
  await act(() => result.current.catchUp());
  // The newer 2 is updated in its place and 4 goes to the front. 1 is not in the fresh page but
  // stays, as the page overlaps with the list.
  expect(result.current.rows.map(({ id, time }) => [id, time])).toEqual([
    [4, 2],
    [3, 1],
    [2, 2],
    [1, 1],
  ]);
});

function useText(onRender: () => void) {
  onRender();
  const { value, reload } = useLoaded(() => ask('a'), [], { failure: 'Not loaded' });
  useIsomorphicEffect(() => void reload(), [reload]);
  return value;
}

test('a component that reads only the value renders once for a load', async () => {
  const onRender = jest.fn();
  renderHook(() => useText(onRender), createTestApp());
  await requests[0]?.answer('text');
  // One render on mount and one for the answer. `isLoading` is not read, so the start of the load
  // causes none.
  expect(onRender).toHaveBeenCalledTimes(2);
});

test('a value reloads once when the lock or the status screen closes, and stays until then', async () => {
  const app = createTestApp();
  await app.logIn(1);
  let isCovered = false;
  const wrapper = ({ children }: PropsWithChildren) =>
    app.wrapper({ children: <AppCoveredContext value={isCovered}>{children}</AppCoveredContext> });
  const { result, rerender } = renderHook(() => useValue('BTC'), { wrapper });
  await requests[0]?.answer('old');
  const uncover = async (then = () => {}) => {
    // Puts the clock 10 s ahead of its last value: on the second call `Date.now()` already gives
    // the mocked time, so the steps add up.
    jest.spyOn(Date, 'now').mockReturnValue(Date.now() + 10_000);
    for (isCovered of [true, false]) rerender();
    then();
    // Gives a reload that starts a moment later the time to do so, or the count would miss it.
    await act(() => new Promise((resolve) => setTimeout(resolve)));
  };
  await uncover();
  expect(requests).toHaveLength(2);
  expect(result.current.rows).toEqual([{ id: 1, text: 'old' }]);
  await requests[1]?.answer('new');
  expect(result.current.rows).toEqual([{ id: 1, text: 'new' }]);
  // The caller loads it again by itself
  await uncover(() => act(() => void result.current.reload()));
  // The reload by the caller makes the one on uncovering unnecessary: one request more, not two.
  expect(requests).toHaveLength(3);
});
