/*
 * Renders the order and trade cards and checks the amounts and prices in their text. The tests
 * share one module-wide map of instruments, which is emptied before each of them, so each test
 * supplies the instruments that it needs. One test fills it in only after the first render,
 * through the store; the others set it directly before rendering.
 */
import { act, render } from '@testing-library/react';
import type { ReactNode } from 'react';
import type { TriggerOrderHistoryEntry, UserTradeRecord } from '../../api-client/types/orders';
import { InstrumentsMap } from '../../model/instruments/InstrumentsMap';
import { inventoryActions } from '../../store/inventory/inventorySlice';
import { instrument, order } from '../../store/testing/records';
import { createTestApp } from '../../testing/createTestApp';
import { OrderHistoryCard } from '../history/OrderHistoryCard';
import { TriggerOrderHistoryCard } from '../history/TriggerOrderHistoryCard';
import { OpenOrderCard } from '../OpenOrderCard';
import { TradeHistoryCard } from '../TradeHistoryCard';
import { TriggerOrderCard } from '../TriggerOrderCard';

/**
 * The amount has four decimals, so it comes out wrong if a card rounds it to fewer.
 */
const record = order('1', { instrument_name: 'BTC_USDC', amount: 0.0505 });
const trade = { ...record, trade_id: '1', timestamp: 1, index_price: 1, fee: 0 } as unknown as UserTradeRecord;

// The map outlives a single test, so without this the first render could already find instruments
// left by an earlier one.
beforeEach(() => InstrumentsMap.setInstruments({}));

test.each<[string, ReactNode]>([
  ['an open order', <OpenOrderCard key="1" order={record} />],
  ['a trigger order', <TriggerOrderCard key="1" order={record} />],
  ['a past order', <OrderHistoryCard key="1" order={record} />],
  ['a past trigger order', <TriggerOrderHistoryCard key="1" order={trade as unknown as TriggerOrderHistoryEntry} />],
  ['a trade', <TradeHistoryCard key="1" trade={trade} />],
])('the amount of %s that renders before the instruments have loaded is right once they have', (_, card) => {
  const app = createTestApp();
  const { container } = render(card, app);
  // A minimum amount of 0.0001 calls for four decimals, which is just enough for 0.0505.
  const markets = [instrument('BTC_USDC', { min_trade_amount: 0.0001 })];
  // Inside act, React finishes the updates caused by the dispatch before the text is read. The
  // void makes the callback return nothing, so act doesn't take the action for a promise.
  act(() => void app.store.dispatch(inventoryActions.updateInstrumentsList(markets)));
  expect(container.textContent).toContain('0.0505');
});

test('a trigger order has the same amount in its history, even if the history leaves out its contracts', () => {
  const name = 'SOL_USDC-27DEC30-95-C';
  // One contract is 10 units, so an amount of 30 is 30 / 10 = 3 contracts.
  InstrumentsMap.setInstruments({ [name]: instrument(name, { contract_size: 10, min_trade_amount: 10 }) });
  const waiting = order('1', { instrument_name: name, amount: 30, contracts: 3 });
  // Called without an argument, this overwrites the 3 copied from the waiting order with
  // undefined, so the card has to work out the contracts from the amount.
  const entry = (contracts?: number) => ({ ...waiting, contracts, timestamp: 1 });
  const cards = [
    <TriggerOrderCard key="1" order={waiting} />,
    <TriggerOrderHistoryCard key="2" order={entry(3)} />,
    <TriggerOrderHistoryCard key="3" order={entry()} />,
  ];
  const amounts = cards.map((card) => {
    const { container, unmount } = render(card, createTestApp());
    // Takes the text between the two labels. If a label is missing, the amount is undefined and
    // the comparison below fails, rather than this line throwing.
    const [, amount] = container.textContent?.match(/Amount:(.*)Trigger \//) ?? [];
    unmount();
    return amount;
  });
  expect(amounts).toEqual(['3', '3', '3']);
});

test('the cards of a very cheap coin show its prices in full', () => {
  const name = 'XRP_USDC-27DEC30-0d00003-C';
  // A tick of 1e-8 calls for eight decimals. JavaScript by itself would print the price below as
  // 8.8e-7, not as 0.00000088.
  InstrumentsMap.setInstruments({ [name]: instrument(name, { tick_size: 1e-8 }) });
  const priced = { instrument_name: name, price: 8.8e-7 };
  const textOf = (card: ReactNode) => render(card, createTestApp()).container.textContent;
  const text = textOf(<TradeHistoryCard trade={{ ...trade, ...priced, iv: 50, index_price: 0.0000253 }} />);
  expect(text).toContain('0.00000088 / 50%');
  // The index price is padded to the same eight decimals, hence the final zero.
  expect(text).toContain('0.00002530');
  // The history card has to give the same text, though an order holds its volatility in implv and
  // a trade in iv.
  expect(textOf(<OrderHistoryCard order={order('1', { ...priced, advanced: 'implv', implv: 50 })} />)).toContain(
    '0.00000088 / 50%',
  );
});
