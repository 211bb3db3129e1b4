/*
 * Runs the provider, the price handler and the indicator together, from a row's price to the
 * marker's text and position. The price goes through the handler into the provider, which then
 * follows the calls at the two strikes around it. The marker needs their volatilities as well, so
 * tests show a price first and then call sendVolatilities. Fake timers drive the throttling.
 */
import { act, render } from '@testing-library/react';
import { createTestApp } from '../../../testing/createTestApp';
import type { SortingOrder } from '../types';
import { ExpectedMoveIndicator } from './ExpectedMoveIndicator';
import { ExpectedMoveProvider } from './ExpectedMoveProvider';
import { ExpectedPriceMoveHandler } from './ExpectedPriceMoveHandler';

type Chain = {
  pair?: string;
  expiry?: string;
  /** The underlying price in a row's ticker */
  price?: number;
  order?: SortingOrder;
  atm?: number;
  isActive?: boolean;
  /** The strikes that have a row */
  rows?: number[];
};

/**
 * The fractional strike covers option names, where 0.5 is written as 0d5.
 */
const strikes = [0.5, 90, 95, 100, 105, 110];

/** Opens an option chain with one row, whose tickers the test sends. */
function openChain(first: Chain) {
  const app = createTestApp();
  // Omitted fields return to these defaults on each show, not to their last values; without a
  // price the row reports none.
  const element = ({
    pair = 'BTC',
    expiry = '27DEC30',
    price = 0,
    order = 'desc',
    atm,
    isActive = true,
    rows = strikes,
  }: Chain) => (
    <ExpectedMoveProvider strikes={strikes} currencyPair={pair} expiryString={expiry}>
      <ExpectedPriceMoveHandler underlyingPrice={price} />
      <ExpectedMoveIndicator
        width={80}
        strikes={strikes}
        rowStrikes={rows}
        sortingOrder={order}
        isActive={isActive}
        atm={atm}
      />
    </ExpectedMoveProvider>
  );
  const { rerender, queryByTestId } = render(element(first), app);
  const marker = () => queryByTestId('ExpectedMoveIndicator');
  const wait = (ms: number) => act(() => jest.advanceTimersByTime(ms));
  return {
    // Sorted as text, so 100 comes before 95 in the expectations.
    followed: () =>
      app
        .subscribed()
        .map((channel) => channel.replace('incremental_ticker.', ''))
        .sort(),
    show: (chain: Chain) => rerender(element(chain)),
    sendVolatilities: () => {
      // Answers the channels subscribed at this moment; strikes followed later need another call.
      for (const channel of app.subscribed()) app.notify(channel, { mark_iv: 50 });
      // When many first values arrive, some render a frame later
      wait(16);
    },
    wait,
    price: () => marker()?.textContent,
    top: () => marker()?.style.top,
  };
}

beforeEach(() => {
  // The clock starts before both expiry codes used here, and it has to be faked before the
  // provider sets up its throttle.
  jest.useFakeTimers({ now: Date.UTC(2030, 0, 1) });
});
afterEach(() => {
  jest.useRealTimers();
});

test('the marker shows once the price and both volatilities are known, and follows the price once a second', () => {
  const chain = openChain({});
  // A price of 0 isn't reported, so there are no strikes to follow yet.
  expect(chain.followed()).toEqual([]);
  chain.show({ price: 97 });
  expect(chain.followed()).toEqual(['BTC-27DEC30-100-C', 'BTC-27DEC30-95-C']);
  expect(chain.price()).toBeUndefined();
  chain.sendVolatilities();
  expect(chain.price()).toBe('97');

  // The four steps take 800 ms, still within the second after 97 was reported. The 0 among them is
  // skipped by the handler and doesn't replace a waiting price.
  for (const price of [97.5, 98, 0, 103.4]) {
    chain.show({ price });
    chain.wait(200);
    expect(chain.price()).toBe('97');
  }
  // The second is now over, and the last price, 103.4, goes through. It moves the strikes to 100
  // and 105.
  chain.wait(200);
  // The marker doesn't flicker while the volatilities around the new price are still missing
  expect(chain.followed()).toEqual(['BTC-27DEC30-100-C', 'BTC-27DEC30-105-C']);
  // From 100 upwards the price has no decimals, so 103.4 shows as 103.
  expect(chain.price()).toBe('103');
  chain.show({ price: 103.4, isActive: false });
  expect(chain.price()).toBeUndefined();
});

test.each<[string, Chain]>([
  ['another pair', { pair: 'SOL_USDC' }],
  ['another expiry', { expiry: '28MAR31' }],
])('%s starts without the price and the volatilities of the last one', (_, other) => {
  const chain = openChain({ price: 97 });
  chain.sendVolatilities();
  // Leaves 98 waiting in the throttle when the chain changes. The long wait below shows that it
  // was cancelled and never reaches the new chain.
  chain.show({ price: 98 });
  chain.show(other);
  expect(chain.price()).toBeUndefined();
  chain.wait(5000);
  expect(chain.followed()).toEqual([]);
  chain.show({ ...other, price: 0.7 });
  expect(chain.price()).toBeUndefined();
  const name = `${other.pair ?? 'BTC'}-${other.expiry ?? '27DEC30'}`;
  // 0.7 lies between the strikes 0.5 and 90, whose volatilities aren't known for this chain, so
  // the marker stays hidden until they arrive.
  expect(chain.followed()).toEqual([`${name}-0d5-C`, `${name}-90-C`]);
  chain.sendVolatilities();
  expect(chain.price()).toBe('0.7');
});

// In descending order the rows below 101 are 0.5, 90, 95 and 100, in ascending order 105 and 110.
// A strike of exactly 100 counts as below the price. Strikes hidden by atm or without a row don't
// count: with atm 1, just 100 is left below 101.
test.each<[Chain, number]>([
  [{ price: 101, order: 'desc' }, 4],
  [{ price: 101, order: 'asc' }, 2],
  [{ price: 100, order: 'desc' }, 4],
  [{ price: 100, order: 'asc' }, 2],
  [{ price: 101, order: 'desc', atm: 1 }, 1],
  [{ price: 500, order: 'asc' }, 0],
  [{ price: 101, order: 'asc', rows: [90, 95, 100, 110] }, 1],
])('with %j the marker stands above %d rows', (place, rows) => {
  const chain = openChain(place);
  chain.sendVolatilities();
  // Each row is 50 px high and the marker is shifted by 11 px more, so four rows below give
  // -211px.
  expect(chain.top()).toBe(`${-(rows * 50 + 11)}px`);
});
