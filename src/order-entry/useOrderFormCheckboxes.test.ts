/*
 * Covers which checkboxes an order form offers, when reduce-only is forced on, and which
 * instruments a disabled product affects. The first test calls the availability rule directly, the
 * second renders the hook with a test app's store, and the third runs a selector on the state of
 * such a store.
 */
import { act, renderHook } from '@testing-library/react';
import type { SubaccountRecord } from '../api-client/types/account';
import type { OrderType, TimeInForce } from '../api-client/types/orders';
import { isProductDisabledSelector } from '../store/selectors/userSelectors';
import { userActions } from '../store/user/userSlice';
import { createTestApp } from '../testing/createTestApp';
import { isCheckboxAvailable } from '../trading/orders/isCheckboxAvailable';
import { useOrderFormCheckboxes } from './useOrderFormCheckboxes';

// The two booleans of a row are the expected post-only and iceberg results. For a
// good_til_cancelled limit order, isOption removes iceberg but keeps post-only, and
// isAdvancedOptionOrderForm removes post-only as well.
test.each<[OrderType, TimeInForce, object, boolean, boolean]>([
  ['limit', 'good_til_day', {}, true, true],
  ['limit', 'immediate_or_cancel', {}, false, false],
  ['market_limit', 'good_til_cancelled', {}, false, true],
  ['stop_market', 'good_til_cancelled', {}, false, false],
  ['trailing_stop', 'good_til_cancelled', {}, false, false],
  ['limit', 'good_til_cancelled', { isOption: true }, true, false],
  ['limit', 'good_til_cancelled', { isOption: true, isAdvancedOptionOrderForm: true }, false, false],
  ['limit', 'good_til_cancelled', { isFutureCombo: true }, true, false],
])('%s with %s %j offers post-only: %p, iceberg: %p', (orderType, timeInForce, form, postOnly, iceberg) => {
  expect(isCheckboxAvailable('postOnly', { orderType, timeInForce, ...form })).toBe(postOnly);
  expect(isCheckboxAvailable('iceberg', { orderType, timeInForce, ...form })).toBe(iceberg);
});

test('locked positions turn reduce-only on once, and never off', () => {
  const app = createTestApp();
  const setReduceOnly = jest.fn();
  const { result, rerender } = renderHook(
    ({ reduceOnly }: { reduceOnly?: boolean }) =>
      useOrderFormCheckboxes({
        instrument: 'BTC-PERPETUAL',
        orderType: 'limit',
        timeInForce: 'good_til_cancelled',
        reduceOnly,
        setReduceOnly,
      }),
    { ...app, initialProps: {} },
  );
  expect(result.current).toMatchObject({ reduceCheckboxDisabled: false, showReduceCheckbox: true });
  // The effect has run on mount by now, but without a lock it must leave the form alone.
  expect(setReduceOnly).not.toHaveBeenCalled();

  // The mock stores nothing, so the form's reduceOnly is still undefined after this call.
  act(() => void app.store.dispatch(userActions.updateIsPositionLocked(true)));
  expect(result.current.reduceCheckboxDisabled).toBe(true);
  // Plays the parent's part by passing the new value back. The flag isn't a dependency of the
  // hook's effect, so the count of calls stays at one.
  rerender({ reduceOnly: true });
  expect(setReduceOnly.mock.calls).toEqual([[true]]);
});

test('dated futures and perpetuals are disabled separately', () => {
  const { store } = createTestApp();
  const isDisabled = (name: string) => isProductDisabledSelector(store.getState(), name);
  expect(isDisabled('BTC-27JUN25')).toBe(false);

  const id = store.getState().user.id;
  const trading_products_details = [{ product: 'futures', enabled: false }];
  // Only the fields that matter here are filled in, hence the cast.
  store.dispatch(userActions.setSubaccounts([{ id, trading_products_details } as SubaccountRecord]));
  // Disabling futures affects the dated future alone: the perpetual and the spot pair stay
  // enabled.
  expect(['BTC-27JUN25', 'BTC-PERPETUAL', 'BTC_USDC'].map(isDisabled)).toEqual([true, false, false]);
});
