/*
 * Renders the history card, the trade indicator and the quotes table side by side for one record,
 * and compares their texts, so that a price which differs between the views is noticed. Each test
 * passes the fields it cares about to `show`, which prepares a logged-in app and fills in the
 * rest. The texts are then read by test ID, where a missing element gives an empty list instead of
 * an error.
 */
import { act, fireEvent, render, screen } from '@testing-library/react';
import type { BlockRfqLeg, BlockRfqRecord, BlockRfqTrade } from '../../api-client/types/blockRfq';
import { SheetHost } from '../../design-system/sheet/SheetHost';
import { inventoryActions } from '../../store/inventory/inventorySlice';
import { blockRfq, instrument } from '../../store/testing/records';
import { userAsyncActions } from '../../store/thunks/userAsyncActions';
import { createTestApp } from '../../testing/createTestApp';
import { BlockRFQHistoryCard } from './BlockRFQHistoryCard';
import { TradeIndicator } from './drawer/TradeIndicator';
import { BlockRFQHistoryQuotesTable } from './quotes/BlockRFQHistoryQuotesTable';

const CALL = 'BTC-27DEC24-60000-C';
const HIGHER_CALL = 'BTC-27DEC24-70000-C';
const BLOCK_STEPS = { block_trade_tick_size: 0.0001, block_trade_min_trade_amount: 25 };

const leg = (instrument_name: string, direction: 'buy' | 'sell', price: number): BlockRfqLeg => ({
  instrument_name,
  direction,
  ratio: 1,
  price,
});
/**
 * Buying at 0.05 and selling at 0.03 costs 0.02 per unit, the price of the first trade in several
 * tests.
 */
const spread = [leg(CALL, 'buy', 0.05), leg(HIGHER_CALL, 'sell', 0.03)];
/**
 * The direction is the taker's, so a maker of the same trade sees Sell.
 */
const trade = (price: number, amount: number, maker?: string): BlockRfqTrade => ({
  price,
  amount,
  direction: 'buy',
  maker,
});

/**
 * The user is always AMBER, the name that a trade must carry as its maker to count as the user's
 * own. `isMaker` describes the user, while the role in this one RFQ comes from the record.
 */
async function show(rfq: Partial<BlockRfqRecord>, { isMaker = false } = {}) {
  const app = createTestApp({
    'private/get_block_rfq_user_info': { users: [{ user_id: 5, identity: 'AMBER', is_maker: isMaker }] },
  });
  await app.logIn();
  // The user info is loaded before rendering, since the identity and the maker flag decide what
  // the views show.
  await app.store.dispatch(userAsyncActions.fetchBlockRfqUserInfo());
  // The two options are the only instruments in the inventory; the perpetual and the currency
  // pairs of later tests are rendered without a record there.
  const instruments = [CALL, HIGHER_CALL].map((name) => instrument(name, BLOCK_STEPS));
  const rest = {
    currencies: [],
    allCurrencies: [],
    indexPriceNames: [],
    comboIndexNames: { futures: [], options: [] },
  };
  app.store.dispatch(inventoryActions.setInventory({ instruments, ...rest }));
  // The test's own fields come last and so replace the defaults.
  const record = blockRfq(1, { state: 'filled', legs: spread, amount: 25, ...rfq });
  render(
    <SheetHost>
      <BlockRFQHistoryCard blockRfq={record} onPress={() => {}} />
      <TradeIndicator blockRfq={record} />
      <BlockRFQHistoryQuotesTable blockRfq={record} />
    </SheetHost>,
    app,
  );
}

/** Texts without the coins' glyphs. */
const textsOf = (testID: string) =>
  screen.queryAllByTestId(testID).map(({ textContent }) => textContent?.replace(/[\uE000-\uF8FF]/g, ''));

test('several prices show as an average weighted by amount, and one by one', async () => {
  // The average is (20 × 0.02 + 5 × 0.03) / 25 = 0.022, and the total premium is 0.022 × 25 =
  // 0.55. The bid comes from the record's own quotes, while the ask is the traded price, because
  // the user bought.
  await show({ trades: [trade(0.02, 20), trade(0.03, 5)], bids: [{ price: 0.018, expires_at: 0, makers: [] }] });
  expect(['past-bid', 'past-ask', 'total-premium'].flatMap(textsOf)).toEqual([
    '0.0180',
    '0.0220',
    'Total Premium0.5500',
  ]);
  expect(textsOf('trade-indicator')).toEqual(['BuyTrade executed at the price 0.0220 BTC']);
  expect(textsOf('quoted-sum')).toEqual(['Amount  /  Price25@0.0220']);
  // The press replaces the legs and their sum with one row per trade.
  await act(async () => void fireEvent.click(screen.getByTestId('all-quotes')));
  expect(textsOf('quoted-trade')).toEqual(['Amount  /  Price20@0.0200', 'Amount  /  Price5@0.0300']);
});

test('a maker sees their own share at their own price', async () => {
  // The indicator keeps the average of the whole trade, 0.022, but the sum of the quotes uses
  // AMBER's own 5 at 0.03.
  const trades = [trade(0.02, 20), trade(0.03, 5, 'AMBER')];
  await show({ role: 'maker', state: 'traded', trades }, { isMaker: true });
  expect(screen.getByTestId('past-rfq-1').textContent).toMatch(/^My Trade.*Sellfilled/);
  expect(['past-bid', 'past-ask'].flatMap(textsOf)).toEqual(['-', '0.0220']);
  expect(textsOf('trade-indicator')).toEqual(['SellTrade executed at the price 0.0220 BTCYour share is: 5/25']);
  expect(textsOf('quoted-sum')).toEqual(['Amount  /  Price5@0.0300']);
});

test('a maker who was the taker sees the whole trade, even if its trades name their makers', async () => {
  // AMBER is the taker and made neither trade, so there is no share to pick out and the sum covers
  // all 25 at 0.022, despite the maker flag.
  await show({ taker: 'AMBER', trades: [trade(0.02, 20, 'DUNE'), trade(0.03, 5, 'EMBER')] }, { isMaker: true });
  expect(screen.getByTestId('past-rfq-1').textContent).toMatch(/^My RFQMy Trade/);
  expect(textsOf('quoted-sum')).toEqual(['Amount  /  Price25@0.0220']);
});

// Legs can cancel each other out, so zero is a real price for the spread but not for one option.
// The second case expects two texts instead of three, as no total premium is rendered without a
// price.
test.each([
  ['a structure that cost nothing has a price', spread, ['0.0000', 'Total Premium0.0000', 'Amount  /  Price25@0.0000']],
  ['a single leg never costs nothing', spread.slice(0, 1), ['-', 'Amount  /  Price25@-']],
])('%s', async (_, legs, texts) => {
  await show({ legs, trades: [trade(0, 25)] });
  expect(['past-ask', 'total-premium', 'quoted-sum'].flatMap(textsOf)).toEqual(texts);
});

test('a price with more than four decimals shows all of them', async () => {
  // The price has five decimals; held to four, it would no longer be the price that was traded.
  const legs = [leg('USDC_USDT', 'buy', 0.99985)];
  await show({ legs, amount: 100_000, trades: [trade(0.99985, 100_000)], bids: [] });
  expect(['past-ask', 'trade-indicator', 'quoted-sum'].flatMap(textsOf)).toEqual([
    '0.99985',
    'BuyTrade executed at the price 0.99985 USDT',
    'Amount  /  Price100,000@0.99985',
  ]);
});

test('an option is priced in its coin, even if the RFQ lists a future first', async () => {
  // The future's 60,000 must not leak into the result: the structure costs 0.05 per unit, and 0.05
  // × 25 makes a premium of 1.25.
  const legs = [leg('BTC-PERPETUAL', 'sell', 60_000), leg(CALL, 'buy', 0.05)];
  await show({ legs, trades: [trade(0.05, 25)], bids: [] });
  expect(['past-ask', 'total-premium', 'quoted-sum'].flatMap(textsOf)).toEqual([
    '0.0500',
    'Total Premium1.2500',
    'Amount  /  Price25@0.0500',
  ]);
});

// The value takes two steps, 100 × 0.04 = 4 BTC and 4 × 50,000 = 200,000 dollars. Without the
// second index price it can't be worked out, and a dash is shown.
test.each([
  [{ eth_btc: 0.04, btc_usd: 50_000 }, '$200,000'],
  [{ eth_btc: 0.04 }, '-'],
])('with the index prices %j, 100 ETH for BTC are worth %s', async (index_prices, text) => {
  await show({ legs: [leg('ETH_BTC', 'buy', 0.04)], amount: 100, trades: [trade(0.04, 100)], index_prices });
  expect(textsOf('notional-value')).toEqual([`Notional value${text}`]);
});
