/*
 * Renders the list of open orders against a test store and changes the store while it is on
 * screen. It checks that an open sheet depends on the order and not on its visible card, and that
 * rows from a live report don't pass for the complete list. The last test checks the same notice
 * on LegendList.
 */
import { act, fireEvent, render, screen } from '@testing-library/react';
import { LegendList } from '../../design-system/lists/LegendList';
import { SheetHost } from '../../design-system/sheet/SheetHost';
import { order } from '../../store/testing/records';
import { userRequests } from '../../store/thunks/userRequests';
import { userActions } from '../../store/user/userSlice';
import { createTestApp } from '../../testing/createTestApp';
import { until } from '../../testing/until';
import { OpenOrdersList } from './OpenOrdersList';

// The second case opens the sheet from the take profit on the card of its primary order, so the
// sheet belongs to an order that has no button of its own in this lookup.
test.each([
  ['an order', () => screen.getByText('BTC-PERPETUAL'), 'old'],
  ['a take profit', () => screen.getByTestId('order-info-profit'), 'profit'],
])(
  'the sheet of %s stays open when new orders push its card out of the list, until it ends',
  async (_, findButton, id) => {
    const app = createTestApp();
    const report = (...orders: ReturnType<typeof order>[]) =>
      act(() => void app.store.dispatch(userActions.updateOrders(orders)));
    // The primary order names the take profit by its id, which links the two records.
    const primary = { oto_order_ids: ['profit'], is_primary_otoco: true };
    const profit = { is_secondary_oto: true };
    // Reports the complete record of the order under test again, with its link fields, since a
    // bare change would lose the link to the other order.
    const change = (changes: object) => report(order(id, { ...(id === 'old' ? primary : profit), ...changes }));
    report(order('old', primary), order('profit', profit));
    change({ price: 40_123 });
    render(
      <SheetHost>
        <OpenOrdersList instrument="BTC-PERPETUAL" />
      </SheetHost>,
      app,
    );
    fireEvent.click(findButton());
    const sheet = () => screen.queryByRole('dialog')?.textContent ?? '';
    await until(() => sheet().includes('40,123'));

    // Five orders with a creation_timestamp of 2 take all five places of the list, which pushes
    // the old card out.
    report(...['1', '2', '3', '4', '5'].map((id) => order(id, { creation_timestamp: 2 })));
    expect(screen.queryByTestId('order-card-old')).toBeNull();
    // With the card gone, a new price in the dialog proves that the sheet still follows the store.
    change({ price: 40_456 });
    await until(() => sheet().includes('40,456'));

    // Ending the order is what closes the sheet, not the loss of its card.
    change({ order_state: 'cancelled' });
    await until(() => screen.queryByRole('dialog') === null);
  },
);

test('an order that is reported before the others have loaded is not taken for all', async () => {
  // The app keeps this object, so an answer added later serves the second load. The first load
  // finds none for the open orders.
  const answers: Record<string, unknown> = {};
  const app = createTestApp(answers);
  const load = () => act(async () => void (await app.store.dispatch(userRequests.fetchOrders())));
  await app.logIn();
  await load();
  act(() => void app.store.dispatch(userActions.updateOrders([order('new')])));
  render(<OpenOrdersList instrument="BTC-PERPETUAL" />, app);
  expect(screen.queryByText(/others may be missing/)).not.toBeNull();

  answers['private/get_open_orders'] = [order('old'), order('new')];
  await load();
  expect(screen.queryByText(/others may be missing/)).toBeNull();
});

test.each([
  ['failed', true],
  ['loaded', false],
] as const)('a long list with rows says whether others may be missing: %s', (status, isSaid) => {
  render(<LegendList data={['new']} renderItem={() => null} status={status} />, createTestApp());
  expect(screen.queryByText(/others may be missing/) !== null).toBe(isSaid);
});
