/*
 * Renders the button in a test app whose user may trade, and checks when a press places an order
 * and how a disabled button explains itself. The press cases rerender the button with rounded
 * figures in the middle of a touch, as rounding a typed entry would, and count the orders after
 * each of two touches.
 */
import { act, render, screen } from '@testing-library/react';
import { MMKVStorage } from '../../api-client/storage/MMKVStorage';
import { ORDER_CONFIRMATION_ENABLED_STORAGE_KEY } from '../../api-client/storage/storageKeys';
import { inventoryActions } from '../../store/inventory/inventorySlice';
import { instrument } from '../../store/testing/records';
import { userAsyncActions } from '../../store/thunks/userAsyncActions';
import { createTestApp } from '../../testing/createTestApp';
import { touchAt } from '../../testing/touchAt';
import { BuySellButtons } from './BuySellButtons';

const PERPETUAL = 'BTC-PERPETUAL';
const SPREAD = 'BTC-FS-27JUN25_PERP';

/**
 * Grants the right to trade and fills in the instruments before anything renders. Without either,
 * the reason would be no_write_rights and the button would stay disabled. The scope function is
 * replaced before the scope is fetched.
 */
async function startAsTrader() {
  const app = createTestApp();
  app.client.getScopeStringFromAuthData = () => 'trade:read_write';
  await act(() => app.store.dispatch(userAsyncActions.fetchScope()));
  app.store.dispatch(
    inventoryActions.setInventory({
      instruments: [PERPETUAL, SPREAD].map((name) => instrument(name)),
      currencies: [],
      allCurrencies: [],
      indexPriceNames: [],
      comboIndexNames: { futures: [], options: [] },
    }),
  );
  return app;
}

/**
 * Both figures are still unrounded: in the cases below, 125 becomes 130 or 1000.3 becomes 1000.5.
 */
const typed = { amount: 125, price: 1000.3 };

// The orders are running totals. [0, 1] means that the first press was dropped and the second one
// counted; [1, 1] means that the first press ordered and the second added nothing.
test.each([
  { isConfirmed: false, rounded: { amount: 130 }, orders: [0, 1] },
  { isConfirmed: false, rounded: { price: 1000.5 }, orders: [0, 1] },
  // The confirmation shows the amount
  { isConfirmed: true, rounded: { amount: 130 }, orders: [1, 1] },
])('a press that changes the order to $rounded, with isConfirmed $isConfirmed', async (press) => {
  const { isConfirmed, rounded, orders } = press;
  MMKVStorage.setItem(ORDER_CONFIRMATION_ENABLED_STORAGE_KEY, String(isConfirmed));
  const app = await startAsTrader();
  const makeOrder = jest.fn();
  const buttons = (figures: object) => (
    <BuySellButtons
      direction="buy"
      orderSpec={{ instrument_name: PERPETUAL, type: 'limit', ...typed, ...figures }}
      makeOrder={makeOrder}
      isBlocked={false}
    />
  );
  const { rerender } = render(buttons({}), app);
  const button = screen.getByTestId('orderForm.buy');
  // The first touch changes the figures while it lasts. At the second they are rounded already, so
  // the same rerender leaves the button's subject as it was.
  const counts = [1000, 2000].map((time) => {
    touchAt(button, time, () => rerender(buttons(rounded)));
    return makeOrder.mock.calls.length;
  });
  expect(counts).toEqual(orders);
});

test('a reduce-only stop of a spread without a position says why it is disabled', async () => {
  // The amount and the trigger price are filled in, so only the position is lacking. For a spread
  // that gives not_enough_short_position, which shares its text with no_position_for_reduce_only.
  const stop = {
    instrument_name: SPREAD,
    type: 'stop_market',
    trigger_price: 20,
    amount: 10,
    reduce_only: true,
  } as const;
  const form = <BuySellButtons direction="buy" orderSpec={stop} makeOrder={() => {}} isBlocked={false} />;
  const { container } = render(form, await startAsTrader());
  expect(container.textContent).toContain('Buy is disabled since this would increase your position');
});
