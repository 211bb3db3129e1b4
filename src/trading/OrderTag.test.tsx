/*
 * Renders the tag with a single open order in the store and checks whether the mark appears. Each
 * row gives the name of the order's instrument, the props and the expected result.
 */
import { render } from '@testing-library/react';
import type { ComponentProps } from 'react';
import { order } from '../store/testing/records';
import { userActions } from '../store/user/userSlice';
import { createTestApp } from '../testing/createTestApp';
import { OrderTag } from './OrderTag';

/**
 * Months count from 0 in Date.UTC, so 5 is June.
 */
const june = (day: number) => Date.UTC(2025, 5, day, 8);

// Rows without a kind use the default, OPTION. That is why the future BTC-27JUN25 is not marked in
// the fifth row, but is in the sixth, where the kind is ALL. In the seventh, another expiry stands
// between FS and PERP, so only the separate check for combos can match.
test.each<[string, ComponentProps<typeof OrderTag>, boolean]>([
  ['BTC-PERPETUAL', { currencyPair: 'BTC', expiry: 'PERPETUAL', kind: 'FUTURE' }, true],
  ['BTC-27JUN25-60000-C', { currencyPair: 'BTC', expiry: june(27) }, true],
  ['BTC-27JUN25-60000-C', { currencyPair: 'BTC_USDC', expiry: june(27) }, false],
  ['BTC-27JUN25-60000-C', { currencyPair: 'ALL', expiry: june(7) }, false],
  ['BTC-27JUN25', { currencyPair: 'BTC', expiry: june(27) }, false],
  ['BTC-27JUN25', { currencyPair: 'BTC', expiry: june(27), kind: 'ALL' }, true],
  ['BTC-FS-27JUN25_PERP', { currencyPair: 'BTC', expiry: 'PERPETUAL', kind: 'FUTURES_SPREADS' }, true],
  ['BTC-FS-27JUN25_PERP', { currencyPair: 'BTC', expiry: june(7), kind: 'FUTURES_SPREADS' }, false],
  ['BTC-27JUN25-60000-C', { currencyPair: 'BTC', expiry: june(27), displayOpenOrders: false }, false],
])('an order for %s marks %o: %s', (instrument_name, props, isLit) => {
  const app = createTestApp();
  app.store.dispatch(userActions.updateOrders([order('1', { instrument_name })]));
  const { queryByTestId } = render(<OrderTag {...props} />, app);
  expect(queryByTestId('order-tag') !== null).toBe(isLit);
});
