/*
 * Checks the figures and lists of open RFQs against a test app, with tickers, RFQs and quotes fed
 * in by hand. The first test renders four hooks together and watches them go from undefined to
 * complete as tickers arrive. The second fills the store, then reads it through a hook and through
 * selectors, to check filters, order and the books of quotes. It ends with the choice between the
 * identity of the parent and that of a user.
 */
import { renderHook } from '@testing-library/react';
import type { BlockRfqQuoteRecord, BlockRfqRecord } from '../../api-client/types/blockRfq';
import type { TickerRecord } from '../../api-client/types/instruments';
import { inventoryActions } from '../../store/inventory/inventorySlice';
import { blockRfqCurrentUserInfoSelector, filteredBlockRfqsSelector } from '../../store/selectors/blockRfqSelectors';
import { blockRfq, instrument } from '../../store/testing/records';
import { userAsyncActions } from '../../store/thunks/userAsyncActions';
import { userActions } from '../../store/user/userSlice';
import { createTestApp } from '../../testing/createTestApp';
import { useBlockRfqData } from './useBlockRfqData';
import { useBlockRfqFeeDiscount } from './useBlockRfqFeeDiscount';
import { useCalculateHedgeValues } from './useCalculateHedgeValues';
import { useGetOpenBlockRFQData } from './useGetOpenBlockRFQData';
import { useRoundedMarkPrice } from './useRoundedMarkPrice';

const CALL = 'BTC-27DEC24-60000-C';
const HIGHER_CALL = 'BTC-27DEC24-70000-C';
const HEDGE = 'BTC-PERPETUAL';

/**
 * With an amount of 0.1, the ratios 3 and 1 mean 0.3 of the first call bought and 0.1 of the
 * second sold.
 */
const rfq: BlockRfqRecord = blockRfq(1, {
  amount: 0.1,
  legs: [
    { instrument_name: CALL, direction: 'buy', ratio: 3 },
    { instrument_name: HIGHER_CALL, direction: 'sell', ratio: 1 },
  ],
  hedge: { instrument_name: HEDGE, direction: 'sell', amount: 4500, price: 50_000 },
});

test('an RFQ has its figures once the tickers of all its instruments have arrived', () => {
  const app = createTestApp();
  const instruments = [
    instrument(CALL, { block_trade_tick_size: 0.0005 }),
    instrument(HIGHER_CALL, { block_trade_tick_size: 0.0001 }),
    instrument(HEDGE, { min_trade_amount: 10, block_trade_tick_size: 0.5 }),
  ];
  const nothing = {
    currencies: [],
    allCurrencies: [],
    indexPriceNames: [],
    comboIndexNames: { futures: [], options: [] },
  };
  app.store.dispatch(inventoryActions.setInventory({ instruments, ...nothing }));
  // Imitates a ticker notification. The delta is optional because the perpetual is reported
  // without one.
  const report = (instrument_name: string, mark_price: number, delta?: number) =>
    app.notify(`incremental_ticker.${instrument_name}`, {
      instrument_name,
      mark_price,
      index_price: 50_000,
      greeks: { delta },
    } as TickerRecord);

  const { result } = renderHook(
    () => ({
      mark: useBlockRfqData(rfq).mark,
      rounded: useRoundedMarkPrice(rfq.legs, rfq.amount),
      waiver: useBlockRfqFeeDiscount(rfq),
      hedge: useCalculateHedgeValues({ legs: rfq.legs, hedgeLegInstrumentName: HEDGE, totalAmount: rfq.amount }).amount,
    }),
    app,
  );
  report(HEDGE, 50_000);
  report(CALL, 0.05, 0.5);
  // One leg is still missing, and none of the figures may be built from the part that is known.
  expect(result.current).toEqual({ mark: undefined, rounded: undefined, waiver: undefined, hedge: undefined });
  // The mark is 3 × 0.05 − 0.02001 = 0.12999, which rounds to 0.13. The delta below times 50,000
  // is 5,850.05 dollars, and the hedge is 5,850.
  report(HIGHER_CALL, 0.02001, 0.2);
  // 0.3 × (0.5 − 0.05) − 0.1 × (0.2 − 0.02001) is 0.117001 BTC
  expect(result.current).toEqual({ mark: 0.12999, rounded: 0.13, waiver: '100%', hedge: 5850 });
});

test('open RFQs come with their quotes, filtered and in order', async () => {
  const app = createTestApp({
    'private/get_block_rfq_user_info': {
      parent: { identity: 'HOUSE', is_maker: false },
      users: [{ user_id: 5, identity: 'DESK', is_maker: false, taker_rating: '1-2' }],
    },
  });
  const { store } = app;
  const eth = [{ instrument_name: 'ETH-PERPETUAL', direction: 'buy' as const, ratio: 1 }];
  // The expiry times rank the RFQs as 1, 3, 2, unlike their IDs, so a sort by the wrong field
  // would show. Number 2 differs by its role and number 3 by its currency.
  for (const one of [
    { ...rfq, block_rfq_id: 1, expiration_timestamp: 10 },
    { ...rfq, block_rfq_id: 2, expiration_timestamp: 30, role: 'maker' as const },
    { ...rfq, block_rfq_id: 3, expiration_timestamp: 20, legs: eth },
  ]) {
    store.dispatch(userActions.updateBlockRfqs(one));
  }
  // All quotes belong to RFQ 2. They are stored by an action of their own and must find their RFQ
  // by its ID.
  const quote = (id: number, direction: 'buy' | 'sell', price: number): BlockRfqQuoteRecord => ({
    block_rfq_quote_id: id,
    block_rfq_id: 2,
    quote_state: 'open',
    direction,
    price,
  });
  // Neither side is fully in the order expected below, so the books have to be sorted.
  const quotes = [quote(1, 'buy', 10), quote(2, 'buy', 12), quote(3, 'sell', 14), quote(4, 'sell', 13)];
  store.dispatch(userActions.updateBlockRfqQuotes(quotes));

  const { result } = renderHook(useGetOpenBlockRFQData, app);
  const idsOf = (list: BlockRfqRecord[]) => list.map(({ block_rfq_id }) => block_rfq_id);
  // The RFQ with the maker role is absent, and the later expiry comes first.
  expect(idsOf(result.current.blockRFQs)).toEqual([3, 1]);

  // Names the selector's positional arguments, which are all strings and easy to swap. An empty
  // sort puts the latest expiry first, as the results below show.
  const filter = (...[sort, currency, role, status, search]: [string, string, string, string, string]) =>
    filteredBlockRfqsSelector(store.getState(), 'open', sort, currency, role, status, search);
  expect(idsOf(filter('oldestFirst', 'all', 'showAll', 'showAll', ''))).toEqual([1, 3, 2]);
  expect(idsOf(filter('', 'ETH', 'showAll', 'showAll', ''))).toEqual([3]);
  // The search ignores case: "btc" finds the instruments whose names start with BTC.
  expect(idsOf(filter('', 'all', 'showAll', 'showAll', 'btc'))).toEqual([2, 1]);
  expect(idsOf(filter('', 'all', 'showAll', 'filled', ''))).toEqual([]);
  // RFQ 2 is the one with quotes. Both books start with the best price: the highest bid, 12, and
  // the lowest ask, 13.
  const [quoted] = filter('', 'all', 'quotedRfqs', 'showAll', '');
  expect(quoted?.numberOfQuotes).toBe(4);
  expect([quoted?.bids, quoted?.asks].map((book) => book?.map(({ price }) => price))).toEqual([
    [12, 10],
    [13, 14],
  ]);

  // Before the user info is loaded, the selector gives an empty object, so its fields can be read
  // without a check.
  expect(blockRfqCurrentUserInfoSelector(store.getState())).toEqual({});
  await store.dispatch(userAsyncActions.fetchBlockRfqUserInfo());
  // Nobody is logged in yet, so the parent's identity is used.
  expect(blockRfqCurrentUserInfoSelector(store.getState()).identity).toBe('HOUSE');
  // The ID matches `user_id` 5 in the info already loaded, so the selector moves from the parent
  // to that user without another fetch.
  await app.logIn(5);
  expect(blockRfqCurrentUserInfoSelector(store.getState())).toMatchObject({ identity: 'DESK', taker_rating: '1-2' });
});
