import { act, renderHook } from '@testing-library/react';
import type { OrderSpec } from '../../api-client/types/orders';
import { inventoryActions } from '../../store/inventory/inventorySlice';
import { instrument, position } from '../../store/testing/records';
import { userAsyncActions } from '../../store/thunks/userAsyncActions';
import { userActions } from '../../store/user/userSlice';
import { createTestApp } from '../../testing/createTestApp';
import { useBuySellButtons } from './useBuySellButtons';

const SPREAD = 'BTC-FS-27JUN25_PERP';
const LEGS = ['BTC-27JUN25', 'BTC-PERPETUAL'] as const;

async function reasons(order: Partial<OrderSpec>, [later, perpetual] = [0, 0], scope = 'trade:read_write') {
  const app = createTestApp();
  app.client.getScopeStringFromAuthData = () => scope;
  await act(() => app.store.dispatch(userAsyncActions.fetchScope()));
  app.store.dispatch(
    inventoryActions.setInventory({
      instruments: [...LEGS, SPREAD].map((name) => instrument(name)),
      currencies: [],
      allCurrencies: [],
      indexPriceNames: [],
      comboIndexNames: { futures: [], options: [] },
    }),
  );
  app.store.dispatch(userActions.updatePositions([position(LEGS[0], later), position(LEGS[1], perpetual)]));
  const orderSpec: OrderSpec = { instrument_name: SPREAD, type: 'limit', price: 0, amount: 1, ...order };
  const { buyButtonDisabledReason, sellButtonDisabledReason } = renderHook(() => useBuySellButtons({ orderSpec }), app)
    .result.current;
  return [buyButtonDisabledReason, sellButtonDisabledReason];
}

test('a reduce-only spread leads out of the position that its legs make up', async () => {
  const reduce = { reduce_only: true };
  expect(await reasons(reduce, [2, -2])).toEqual(['not_enough_short_position', null]);
  expect(await reasons(reduce, [-2, 2])).toEqual([null, 'not_enough_long_position']);
  expect(await reasons(reduce, [0.5, -0.5])).toEqual(['not_enough_short_position', 'not_enough_long_position']);
  expect(await reasons({ ...reduce, amount: 0 }, [2, -2])).toEqual(['not_enough_amount', 'not_enough_amount']);
});

test('nobody trades without the right to', async () => {
  expect(await reasons({})).toEqual([null, null]);
  expect(await reasons({}, [0, 0], 'trade:read')).toEqual(['no_write_rights', 'no_write_rights']);
});
