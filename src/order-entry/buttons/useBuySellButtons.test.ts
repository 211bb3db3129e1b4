/*
 * Runs the hook for a futures spread in a fresh test app and reads its two reasons as a pair, the
 * one for buying first. The helper sets up the scope, the instruments, the positions in the legs
 * and a ticker, so each test only names what differs. The tests cover reduce-only spreads, their
 * prices and the right to trade.
 */
import { act, renderHook } from '@testing-library/react';
import type { OrderSpec } from '../../api-client/types/orders';
import { inventoryActions } from '../../store/inventory/inventorySlice';
import { instrument, position } from '../../store/testing/records';
import { userAsyncActions } from '../../store/thunks/userAsyncActions';
import { userActions } from '../../store/user/userSlice';
import { createTestApp } from '../../testing/createTestApp';
import { useBuySellButtons } from './useBuySellButtons';

const SPREAD = 'BTC-FS-27JUN25_PERP';
/**
 * The sizes follow this order, so [2, -2] is a long position in the spread and [-2, 2] a short
 * one.
 */
const LEGS = ['BTC-27JUN25', 'BTC-PERPETUAL'] as const;

/** `sizes` are the positions in the legs, null while they load. */
async function reasons(order: Partial<OrderSpec>, sizes: number[] | null = [0, 0], scope = 'trade:read_write') {
  const app = createTestApp();
  // Has to be in place before the scope is fetched, as the rights in the store result from it.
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
  // Given sizes put both legs in the store; with null, the login leaves the positions unknown,
  // which the hook treats differently from 0.
  if (sizes) app.store.dispatch(userActions.updatePositions(LEGS.map((name, leg) => position(name, sizes[leg] ?? 0))));
  else await app.logIn();
  const orderSpec: OrderSpec = { instrument_name: SPREAD, type: 'limit', price: 0, amount: 1, ...order };
  const { result } = renderHook(() => useBuySellButtons({ orderSpec }), app);
  // Sent after rendering, when the hook is listening, and the result is read only afterwards, so
  // the reasons take the mark price of 15 into account.
  app.notify(`incremental_ticker.${SPREAD}`, { instrument_name: SPREAD, mark_price: 15 });
  const { buyButtonDisabledReason, sellButtonDisabledReason } = result.current;
  return [buyButtonDisabledReason, sellButtonDisabledReason];
}

test('a reduce-only spread needs an opposite position in its legs', async () => {
  const reduce = { reduce_only: true };
  // The spread is held long, so a sale reduces it and a buy would add to it.
  expect(await reasons(reduce, [2, -2])).toEqual(['not_enough_short_position', null]);
  expect(await reasons(reduce, [-2, 2])).toEqual([null, 'not_enough_long_position']);
  // Half a unit is too little to close, so neither direction is offered.
  expect(await reasons(reduce, [0.5, -0.5])).toEqual(['not_enough_short_position', 'not_enough_long_position']);
  expect(await reasons(reduce, null)).toEqual([null, null]);
  // A missing amount is reported ahead of the missing short position.
  expect(await reasons({ ...reduce, amount: 0 }, [2, -2])).toEqual(['not_enough_amount', 'not_enough_amount']);
});

test('a reduce-only spread needs its prices, too', async () => {
  // Takes the second reason, that of selling, with a long position that a sale can reduce, so what
  // remains is down to the prices.
  const sell = async (order: Partial<OrderSpec>) => (await reasons({ reduce_only: true, ...order }, [2, -2]))[1];
  const stop = { type: 'stop_market', trigger: 'mark_price' } as const;
  expect(await sell({ price: undefined })).toBe('invalid_price');
  // A selling stop waits for a fall, so 14 is ahead of the mark price of 15.
  expect(await sell({ ...stop, trigger_price: 14 })).toBeNull();
  // It would trigger at once
  expect(await sell({ ...stop, trigger_price: 16 })).toBe('invalid_trigger_value');
});

test('trading needs the right to trade', async () => {
  expect(await reasons({})).toEqual([null, null]);
  expect(await reasons({}, [0, 0], 'trade:read')).toEqual(['no_write_rights', 'no_write_rights']);
});
