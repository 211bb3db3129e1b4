import { act, fireEvent, render, screen } from '@testing-library/react';
import { LegendList } from '../../design-system/lists/LegendList';
import { SheetHost } from '../../design-system/sheet/SheetHost';
import { order } from '../../store/testing/records';
import { userRequests } from '../../store/thunks/userRequests';
import { userActions } from '../../store/user/userSlice';
import { createTestApp } from '../../testing/createTestApp';
import { until } from '../../testing/until';
import { OpenOrdersList } from './OpenOrdersList';

test("an order's sheet stays open when new orders push its card out of the list, until the order ends", async () => {
  const app = createTestApp();
  const report = (...orders: ReturnType<typeof order>[]) =>
    act(() => void app.store.dispatch(userActions.updateOrders(orders)));
  report(order('old', { price: 40_123 }));
  render(
    <SheetHost>
      <OpenOrdersList instrument="BTC-PERPETUAL" />
    </SheetHost>,
    app,
  );
  fireEvent.click(screen.getByText('BTC-PERPETUAL'));
  const sheet = () => screen.queryByRole('dialog')?.textContent ?? '';
  await until(() => sheet().includes('40,123'));

  report(...['1', '2', '3', '4', '5'].map((id) => order(id, { creation_timestamp: 2 })));
  expect(screen.queryByTestId('order-card-old')).toBeNull();
  report(order('old', { price: 40_456 }));
  await until(() => sheet().includes('40,456'));

  report(order('old', { order_state: 'cancelled' }));
  await until(() => screen.queryByRole('dialog') === null);
});

test('an order that is reported before the others have loaded is not taken for all', async () => {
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
