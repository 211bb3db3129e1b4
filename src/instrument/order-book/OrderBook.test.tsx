/*
 * Renders the book inside a test app, feeds it book and ticker messages, and checks the texts on
 * screen and the figures that presses send out. The rendering tests go through `open`, which
 * answers the request for last trades, mounts the tree and returns helpers bound to one
 * instrument. `Bus` hands the tree's emitter to the tests, so they can play the part of the order
 * form. Time is faked, since throttling and the age of trades depend on it.
 */
import { act, fireEvent, render, screen, within } from '@testing-library/react';
import { readExchangeClock } from '../../api-client/client/exchangeClock';
import type { OrderRecord } from '../../api-client/types/orders';
import { SheetHost } from '../../design-system/sheet/SheetHost';
import { InstrumentsMap } from '../../model/instruments/InstrumentsMap';
import { inventoryActions } from '../../store/inventory/inventorySlice';
import { instrument } from '../../store/testing/records';
import { createTestApp } from '../../testing/createTestApp';
import { EventEmitterProvider, type TradeEventEmitter, useEventEmitter } from '../../trading/trade-events/TradeEvents';
import { findOwnPrices } from './findOwnPrices';
import { OrderBook } from './OrderBook';

const OPTION = 'BTC-25JUN27-100000-C';
const HOUR = 3_600_000;

/**
 * Tick size and minimum amount set the decimals: 0.0001 and 0.1 give '0.1500' and '2.0' below. The
 * expiry is relative to now, so the option doesn't expire as time goes by.
 */
const records = [
  instrument('BTC-PERPETUAL', { tick_size: 0.5, min_trade_amount: 10 }),
  instrument(OPTION, {
    tick_size: 0.0001,
    min_trade_amount: 0.1,
    strike: 100_000,
    option_type: 'call',
    expiration_timestamp: Date.now() + 180 * 24 * HOUR,
  }),
];

let emitter: TradeEventEmitter | undefined;

function Bus() {
  emitter = useEventEmitter();
  return null;
}

async function open(instrumentName: string, lastTradeAge = HOUR) {
  const answers = { 'public/get_last_trades_by_instrument': { trades: [{ timestamp: Date.now() - lastTradeAge }] } };
  const app = createTestApp(answers);
  app.store.dispatch(inventoryActions.updateInstrumentsList(records));
  // Leaving the screen unmounts the book but not the provider, so the unit reported by the form
  // outlives the book.
  const tab = (isFocused: boolean) => (
    <SheetHost>
      <EventEmitterProvider>
        <Bus />
        {isFocused && <OrderBook instrumentName={instrumentName} />}
      </EventEmitterProvider>
    </SheetHost>
  );
  const { rerender } = render(tab(true), app);
  const lastTradeArrives = () => act(() => jest.advanceTimersByTimeAsync(0));
  await lastTradeArrives();
  const pressed: unknown[] = [];
  emitter?.on('ORDER_BOOK_PRICE_PRESS', (price) => pressed.push(price));
  emitter?.on('ORDER_BOOK_AMOUNT_PRESS', (level) => pressed.push(level));
  // Each row has two buttons, price before amount, so index 0 is the first price, 1 its amount and
  // 2 the next row.
  const figures = (side: 'asks' | 'bids') => within(screen.getByTestId(side)).getAllByRole('button');
  return {
    ...app,
    answers,
    pressed,
    figures,
    texts: (side: 'asks' | 'bids') => figures(side).map(({ textContent }) => textContent),
    chooseUnit: (orderType: string) => act(() => emitter?.emit('ORDER_FORM_ORDER_TYPE_CHANGE', { orderType })),
    returnToScreen: () => {
      rerender(tab(false));
      rerender(tab(true));
      return lastTradeArrives();
    },
    showBook: (bids: [number, number][], asks: [number, number][]) =>
      app.notify(`book.${instrumentName}.100ms`, { bids: new Map(bids), asks: new Map(asks) }),
    showTicker: (ticker: object) => app.notify(`incremental_ticker.${instrumentName}`, ticker),
  };
}

const press = (surface: HTMLElement | undefined) => surface && fireEvent.click(surface);

beforeEach(() => {
  jest.useFakeTimers();
});
afterEach(() => {
  jest.useRealTimers();
  InstrumentsMap.setInstruments({});
});

test("a pressed option price reaches the form in the form's unit, and only once it can be converted", async () => {
  const book = await open(OPTION);
  book.showBook([[0.15, 2]], [[0.16, 1.5]]);
  expect(book.texts('bids').slice(0, 4)).toEqual(['0.1500', '2.0', '-', '-']);
  const pressBid = () => press(book.figures('bids')[0]);

  // No unit is known at the first press and no ticker at the second, so neither sends a figure.
  pressBid();
  book.chooseUnit('implv');
  pressBid();
  for (const empty of book.figures('bids').slice(2)) press(empty);
  expect(book.pressed).toEqual([]);

  // Index and underlying price differ, so the USD figure tells which one is used: 0.15 × 99,000 is
  // 14,850, while the underlying price would give 15,000.
  book.showTicker({ underlying_price: 100_000, index_price: 99_000, interest_rate: 0 });
  const [text] = book.texts('bids');
  const volatility = Number(text?.match(/\((.*)\)/)?.[1]);
  expect(volatility).toBeGreaterThan(20);
  pressBid();
  // This order type has no price unit of its own, so volatility stays the unit, also for the book
  // mounted afresh. That book has no ticker yet, so the press before the next ticker message sends
  // nothing.
  book.chooseUnit('market_limit');
  await book.returnToScreen();
  book.showBook([[0.15, 2]], []);
  pressBid();
  expect(book.pressed).toEqual([volatility]);
  book.showTicker({ underlying_price: 100_000, index_price: 99_000, interest_rate: 0 });
  pressBid();
  book.chooseUnit('usd');
  pressBid();
  book.chooseUnit('limit');
  pressBid();
  press(book.figures('bids')[1]);
  expect(book.pressed).toEqual([volatility, volatility, 14_850, 0.15, { amount: 2, price: 0.15 }]);
});

test('a press takes the price that was touched, even if the book moves under the finger', async () => {
  const book = await open('BTC-PERPETUAL');
  book.showBook([[100, 20]], []);
  // Others see the side by its colour
  const price = screen.getByRole('button', { name: 'Bid 100.0' });
  // The second book comes 450 ms after the first, within the 500 ms throttle, so it is held back
  // and drawn during the 100 ms in which the button is down.
  act(() => jest.advanceTimersByTime(450));
  fireEvent.mouseDown(price, { buttons: 1 });
  book.showBook([[90, 20]], []);
  act(() => jest.advanceTimersByTime(100));
  expect(price.textContent).toBe('90.0');
  fireEvent.mouseUp(price);
  press(price);
  // This click has no touch before it, so it takes the price now shown, 90.
  press(price);
  expect(book.pressed).toEqual([100, 90]);
});

test('the last price shows as long as there was a trade in the last three hours', async () => {
  const book = await open('BTC-PERPETUAL', 2.5 * HOUR);
  const shows = (text: string) => expect(screen.getByTestId('last-price').textContent).toBe(text);
  const pass = (hours: number) => act(() => jest.advanceTimersByTimeAsync(hours * HOUR));
  // No message announces this trade and the price stays 100, so only a repeated request can find
  // it. The earlier trade would be 5.4 hours old at the next check.
  const tradeNow = () => {
    book.answers['public/get_last_trades_by_instrument'].trades = [{ timestamp: Date.now() }];
  };
  book.showTicker({ last_price: 100, mark_price: 99 });
  await pass(0.1);
  shows('100.0');
  tradeNow();
  await pass(2.8);
  shows('100.0');
  await pass(1);
  shows('-');
  // A changed last price counts as a trade and starts the three hours again: after 2.9 hours it
  // still shows, after 3.1 it is gone.
  book.showTicker({ last_price: 101, mark_price: 99 });
  await pass(2.9);
  shows('101.0');
  await pass(0.2);
  shows('-');
  // A reconnect doesn't count as a trade
  book.lose('incremental_ticker.BTC-PERPETUAL');
  book.showTicker({ last_price: 101, mark_price: 99 });
  shows('-');
});

test('the last price also shows on a phone whose clock is hours ahead', async () => {
  // By the phone's clock the trade is 6 hours old, but only 1 hour by the exchange's, which runs 5
  // hours behind.
  const exchangeTime = Date.now() - 5 * HOUR;
  await readExchangeClock({ getTime: async () => exchangeTime });
  const book = await open('BTC-PERPETUAL', 6 * HOUR);
  book.showTicker({ last_price: 100, mark_price: 99 });
  expect(screen.getByTestId('last-price').textContent).toBe('100.0');
  await readExchangeClock({ getTime: async () => Date.now() });
});

test('an order marks the group that its price belongs to', () => {
  const order = (direction: string, price: number | string) => ({ direction, price }) as OrderRecord;
  const orders = { a: order('sell', 101.2), b: order('buy', 99.9), c: order('buy', 'market_price') };
  // Asks round up and bids round down to the step, 101.2 to 105 and 99.9 to 95. A price that isn't
  // a number is left out, and a step of 0 keeps prices as they are.
  expect(findOwnPrices(orders, 5)).toEqual({ asks: new Set([105]), bids: new Set([95]) });
  expect(findOwnPrices(orders, 0)).toEqual({ asks: new Set([101.2]), bids: new Set([99.9]) });
});
