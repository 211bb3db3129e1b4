/*
 * Runs the history hook against a small imitation of the exchange, whose closed RFQs are numbered
 * from 1 up to the newest and served in pages, newest first. `openHistory` logs in, loads the
 * first page and hands back the means to steer and observe: the exchange's newest number, the
 * requests so far and the IDs on the list. The tests then change filters, send notifications, move
 * the focus or scroll, and check requests, channels and rows.
 */
import { act, renderHook } from '@testing-library/react';
import type { BlockRfqsParams } from '../../api-client/methods/blockTrades';
import { blockRfq } from '../../store/testing/records';
import { userAsyncActions } from '../../store/thunks/userAsyncActions';
import { createTestApp } from '../../testing/createTestApp';
import type { RfqCreator, RfqHistoryFilter } from './rfqFilters';
import { useBlockRfqHistoricalData } from './useBlockRfqHistoricalData';

/** The numbers from `newest` down to `oldest`. */
const down = (newest: number, oldest: number) =>
  Array.from({ length: newest - oldest + 1 }, (_, index) => newest - index);

/** Opens the history of a user with the closed RFQs 1 to `newest`. */
async function openHistory({ isMaker = false, filter }: { isMaker?: boolean; filter?: RfqHistoryFilter } = {}) {
  // An object rather than a plain number, so that a test can raise `newest` later and the handler
  // below sees it.
  const exchange = { newest: 15 };
  const asked: BlockRfqsParams[] = [];
  const app = createTestApp({
    'private/get_block_rfq_user_info': { users: [{ user_id: 5, identity: 'DESK', is_maker: isMaker }] },
    'private/get_block_rfqs': (params: BlockRfqsParams) => {
      // The round trip through JSON keeps a copy of the request as it was, without the keys that
      // are undefined.
      asked.push(JSON.parse(JSON.stringify(params)));
      const ids = down(Number(params.continuation ?? exchange.newest), 1);
      // The continuation is the ID that the next page starts with. From 15 with a count of 10, the
      // page is 15 to 6 and `next` is 5; from 5 there is no eleventh ID, so the empty string marks
      // the end.
      const next = ids[params.count ?? 0];
      const page = ids.slice(0, params.count).map((id) => blockRfq(id, { state: 'filled' }));
      return { block_rfqs: page, continuation: next ? String(next) : '' };
    },
  });
  await app.logIn();
  await app.store.dispatch(userAsyncActions.fetchBlockRfqUserInfo());
  const { result } = renderHook(() => useBlockRfqHistoricalData({ dataType: 'history', selectedFilter: filter }), app);
  // Lets the first page arrive before the test goes on.
  await act(async () => {});
  return { exchange, asked, app, result, shown: () => result.current.blockRfqs.map((rfq) => rfq.block_rfq_id) };
}

const both = ['block_rfq.taker.any', 'block_rfq.maker.any'];

// The columns are the user, the creator filter, the trade filter, the expected request and the
// channels. A taker's creator filter has no effect on the role, and a finished trade is called
// "filled" for takers but "traded" for makers. A request without a role covers both, which takes
// two channels.
test.each<[string, RfqCreator, RfqHistoryFilter, object, string[]]>([
  ['taker', 'showAll', 'all', { role: 'taker', state: 'closed' }, ['block_rfq.taker.any']],
  ['taker', 'requested', 'traded', { role: 'taker', state: 'filled' }, ['block_rfq.taker.any']],
  ['maker', 'showAll', 'all', { state: 'closed' }, both],
  ['maker', 'showAll', 'traded', { state: 'traded' }, both],
  ['maker', 'myRfqs', 'all', { role: 'taker', state: 'closed' }, ['block_rfq.taker.any']],
  ['maker', 'requested', 'traded', { role: 'maker', state: 'traded' }, ['block_rfq.maker.any']],
])('a %s who filters by "%s" and "%s" loads just that', async (user, creator, filter, request, channels) => {
  const { app, asked, result } = await openHistory({ isMaker: user === 'maker', filter });
  await act(async () => result.current.setCreator(creator));
  expect(asked.at(-1)).toEqual({ count: 10, ...request });
  expect(app.subscribed()).toEqual(channels);
  await act(async () => result.current.setCurrency('ETH'));
  // A new currency must reload the list and move the subscriptions: the channels for "any" are
  // gone, and those in use have the currency in lower case.
  expect(asked.at(-1)).toEqual({ count: 10, currency: 'ETH', ...request });
  expect(app.subscribed()).toEqual(channels.map((channel) => channel.replace('any', 'eth')));
});

test('an RFQ that closes joins the list once, and only if the filter fits', async () => {
  const { app, shown, result } = await openHistory({ filter: 'traded' });
  // 16 is still open and 17 doesn't fit the filter. 18 is reported twice, and 15 is already on the
  // first page, so just one row is added.
  for (const [id, state] of [
    [16, 'open'],
    [17, 'cancelled'],
    [18, 'filled'],
    [18, 'filled'],
    [15, 'filled'],
  ] as const) {
    app.notify('block_rfq.taker.any', blockRfq(id, { state }));
  }
  expect(shown()).toEqual([18, ...down(15, 6)]);
  // The added row must not shift the paging: the next page still starts at 5.
  await act(result.current.onScrollEndDrag);
  expect(shown()).toEqual([18, ...down(15, 1)]);
});

// With 18, the new first page reaches down to known rows, so the three new ones join the full
// list. With 28 it ends at 19 and leaves a gap above 15, so the list starts over from that page.
test.each([
  ['a few', 18, down(18, 1)],
  ['more than a page', 28, down(28, 19)],
])('RFQs that closed while another screen was open are listed on return: %s', async (_, newest, listed) => {
  const { app, exchange, shown, result } = await openHistory();
  await act(result.current.onScrollEndDrag);
  expect(shown()).toEqual(down(15, 1));
  app.setFocus(false);
  // No notification is sent for these RFQs, so the return of the focus is the one chance to find
  // them.
  exchange.newest = newest;
  app.setFocus(true);
  await act(async () => {});
  expect(shown()).toEqual(listed);
  // Nothing is missing between the pages
  await act(result.current.onScrollEndDrag);
  // A restarted list needs both scrolls: 28 to 19 is followed by 18 to 9 and then 8 to 1.
  await act(result.current.onScrollEndDrag);
  expect(shown()).toEqual(down(newest, 1));
});

test('public block trades need no user, and look like RFQs that were filled', async () => {
  const app = createTestApp({
    'public/get_block_rfq_trades': { block_rfqs: [{ id: 7, legs: [], amount: 5, timestamp: 1 }] },
  });
  const { result } = renderHook(() => useBlockRfqHistoricalData({ dataType: 'recentTrades' }), app);
  // Nobody has logged in here, and the list must still load.
  await act(async () => result.current.onRefresh());
  expect(result.current.blockRfqs).toMatchObject([{ block_rfq_id: 7, state: 'filled', role: 'taker', makers: [] }]);
  expect(app.subscribed()).toEqual([]);
});
