import { render } from '@testing-library/react';
import type { ComponentProps } from 'react';
import { Provider } from 'react-redux';
import { createTestStore } from '../store/testing/createTestStore';
import { order } from '../store/testing/records';
import { userActions } from '../store/user/userSlice';
import { OrderTag } from './OrderTag';

const june = (day: number) => Date.UTC(2025, 5, day, 8);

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
])('an order of %s lights %o: %s', (instrument_name, props, isLit) => {
  const { store } = createTestStore({});
  store.dispatch(userActions.updateOrders([order('1', { instrument_name })]));
  const { queryByTestId } = render(
    <Provider store={store}>
      <OrderTag {...props} />
    </Provider>,
  );
  expect(queryByTestId('order-tag') !== null).toBe(isLit);
});
