/*
 * Renders the two kinds of option rows inside a test app and checks their text, markers and
 * presses. Each test calls openRows for an app of its own, renders with its wrapper and then sends
 * figures through tick, which notifies the ticker channel of one instrument. The instruments have
 * to be registered before that, which beforeEach does. User orders and positions take another
 * path, through the store.
 */
import { act, fireEvent, render, screen } from '@testing-library/react';
import type { ReactNode } from 'react';
import { InstrumentsMap } from '../../../model/instruments/InstrumentsMap';
import { instrument, order, position } from '../../../store/testing/records';
import { userActions } from '../../../store/user/userSlice';
import { createTestApp } from '../../../testing/createTestApp';
import { ExpectedMoveProvider } from '../expected-move/ExpectedMoveProvider';
import { AllOptionsListItem } from './AllOptionsListItem';
import { CallPutListItem } from './CallPutListItem';

/** Prepares rows of an option chain, whose tickers the test sends. */
function openRows() {
  const app = createTestApp();
  // The provider gives the rows a context to report the underlying price to. With no strikes it
  // finds no pair around a price and so follows no tickers itself.
  const wrapper = ({ children }: { children: ReactNode }) =>
    app.wrapper({
      children: (
        <ExpectedMoveProvider strikes={[]} currencyPair="BTC" expiryString="27DEC30">
          {children}
        </ExpectedMoveProvider>
      ),
    });
  // Both amounts default to 1, because readBestPrices drops the price of a side without an amount.
  // The given fields come last and can override them.
  const tick = (name: string, fields: object) =>
    app.notify(`incremental_ticker.${name}`, {
      instrument_name: name,
      best_bid_amount: 1,
      best_ask_amount: 1,
      stats: {},
      ...fields,
    });
  return { store: app.store, wrapper, tick };
}

const shared = {
  strikes: [95, 100],
  isUsingSecondaryCurrency: false,
  shouldShowDistance: true,
  atm: undefined,
};

/**
 * The tick size of 0.0001 leads to four decimals in prices, and the contract size of 10 to a tenth
 * of the amounts where they are shown in contracts.
 */
const option = (name: string) => instrument(name, { tick_size: 0.0001, min_trade_amount: 0.1, contract_size: 10 });
const pair = (strike: number) => ({
  call: option(`BTC-27DEC30-${strike}-C`),
  put: option(`BTC-27DEC30-${strike}-P`),
});

beforeEach(() => {
  // Cells such as VegaThetaCell pass on just an instrument's name, so the records are registered
  // under their names.
  const options = [pair(95).call, pair(100).call, option('SOL_USDC-27DEC30-95-C')];
  InstrumentsMap.setInstruments(Object.fromEntries(options.map((record) => [record.instrument_name, record])));
});

test('a recycled row shows and opens nothing of its previous strike', () => {
  const { wrapper, tick } = openRows();
  const open = jest.fn();
  const element = (strike: number) => <AllOptionsListItem {...shared} {...pair(strike)} onOptionPress={open} />;
  const { rerender } = render(element(95), { wrapper });
  // The distance follows from the ticker's underlying price: (95 - 100) / 100 is -5.00%.
  tick('BTC-27DEC30-95-C', { best_bid_price: 0.0123, underlying_price: 100 });
  expect(screen.getByTestId('BTC-27DEC30-95-C').textContent).toContain('0.0123');
  expect(screen.getByText('-5.00%')).toBeTruthy();

  // Rerendering keeps the mounted row and swaps its props, as a recycling list does, so state left
  // from strike 95 would show up here.
  rerender(element(100));
  const call = screen.getByTestId('BTC-27DEC30-100-C');
  expect(call.textContent).toBe('----');
  // Without a ticker of its own, the new strike has no underlying price, so no distance may show.
  expect(screen.queryByText(/^-?\d+\.\d\d%$/)).toBeNull();
  fireEvent.click(call);
  expect(open).not.toHaveBeenCalled();
  // The ask has a price but an amount of 0, so it stays a dash while the bid appears.
  tick('BTC-27DEC30-100-C', { best_ask_price: 0.02, best_ask_amount: 0, best_bid_price: 0.01 });
  expect(call.textContent).toBe('0.0100---');
  fireEvent.click(call);
  // Exactly one call also proves that the press before the first ticker did nothing.
  expect(open.mock.calls).toEqual([['BTC-27DEC30-100-C']]);
});

test("the user's own orders and positions show beside the prices", () => {
  const { store, wrapper, tick } = openRows();
  render(<AllOptionsListItem {...shared} {...pair(95)} onOptionPress={() => {}} />, { wrapper });
  const call = { instrument_name: 'BTC-27DEC30-95-C' };
  // Dispatching to the store updates mounted components, so act makes React finish rendering
  // before the checks.
  act(() => {
    store.dispatch(userActions.updateOrders([order('1', { ...call, price: 0.01 })]));
    store.dispatch(userActions.updatePositions([position(call.instrument_name, -2.5)]));
  });
  // The best bid of 0.02 is above the user's order at 0.01, so that order gets a marker of its
  // own.
  tick(call.instrument_name, { best_bid_price: 0.02 });
  expect(screen.getByTestId('open-bid')).toBeTruthy();
  expect(screen.queryByTestId('open-ask')).toBeNull();
  expect(screen.getByTestId(`position-${call.instrument_name}`).textContent).toBe('Pos: -2.5');
  act(() => {
    // This order equals the best bid of 0.02, which changes the marker to best-bid.
    store.dispatch(userActions.updateOrders([order('2', { ...call, price: 0.02 })]));
  });
  expect(screen.getByTestId('best-bid')).toBeTruthy();
});

const figures = {
  mark_price: 0.04,
  open_interest: 250,
  greeks: { delta: 0.55, vega: 1.234, theta: -5 },
  stats: { volume: 1250, price_change: -3.2 },
};

test.each([
  { name: 'BTC-27DEC30-95-C', isActive: false, texts: ['1.23', '-5.00', '0.55', '0.51'] },
  { name: 'BTC-27DEC30-95-C', isActive: true, texts: ['250.0', '1.3K', '-3.20%'] },
  { name: 'BTC-27DEC30-95-C', isActive: true, without: 'stats', texts: ['250.0', '-', '-'] },
  { name: 'SOL_USDC-27DEC30-95-C', isActive: false, texts: ['1.23', '-5.00', '0.55'] },
  { name: 'SOL_USDC-27DEC30-95-C', isActive: false, vega: 0.0013, texts: ['0.0013', '-5.00', '0.55'] },
  { name: 'SOL_USDC-27DEC30-95-C', isActive: true, texts: ['25.0', '125.0', '-3.20%'] },
])(
  'statistics of $name, switched: $isActive',
  ({ name, isActive, vega = figures.greeks.vega, without = '', texts }) => {
    const { wrapper, tick } = openRows();
    const switches = { isOpenActive: isActive, is24hVolActive: isActive };
    render(
      <CallPutListItem {...shared} {...switches} type="calls" instrumentData={option(name)} onPress={() => {}} />,
      {
        wrapper,
      },
    );
    // The computed key has to come last to override the value from figures, as in the case without
    // stats.
    tick(name, { ...figures, greeks: { ...figures.greeks, vega }, [without]: undefined });
    // The figures contain no bid or ask price, so a dash follows the statistics. Including it in
    // the prefix catches surplus digits in the last number.
    expect(screen.getByTestId(name).textContent?.startsWith(`${texts.join('')}-`)).toBe(true);
  },
);
