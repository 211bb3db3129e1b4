import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act } from '@testing-library/react';
import { useAppSelector } from '../../store/hooks';
import { openOrdersSelector } from '../../store/selectors/orderSelectors';
import { startApp } from '../../testing/startApp';
import { startLockableExchange } from '../../testing/startLockableExchange.ts';
import { until } from '../../testing/until.ts';
import { useOrderEdit } from './useOrderEdit';

const Stack = createNativeStackNavigator();

const ORDER = { instrument_name: 'BTC-PERPETUAL', direction: 'buy', type: 'limit', price: 1000, amount: 10 } as const;

let form: ReturnType<typeof useOrderEdit> | undefined;

/** The form of the order that costs least. */
function Form() {
  const orders = Object.values(useAppSelector(openOrdersSelector)[ORDER.instrument_name] ?? {});
  const { order_id = '' } = orders.find(({ price }) => Number(price) <= ORDER.price) ?? {};
  form = useOrderEdit({ ...ORDER, order_id });
  return null;
}

afterEach(() => jest.restoreAllMocks());

test('an order gets a price that the exchange takes, though its field still has the focus', async () => {
  const exchange = await startLockableExchange();
  const app = startApp(exchange, undefined, {
    content: (
      <NavigationContainer>
        <Stack.Navigator>
          <Stack.Screen name="EditOrder" component={Form} />
        </Stack.Navigator>
      </NavigationContainer>
    ),
  });
  await until(() => app.status.initialized);
  await app.logIn();
  await act(async () => app.status.setIsAuthenticated(true));
  await act(() => app.client.makeOrder(ORDER));
  await until(() => form?.canConfirm);

  await act(async () => form?.change('price')(999.3));
  await act(async () => void form?.confirm());
  const edits = () => exchange.control.requests({ method: 'private/edit' });
  await until(() => edits().length);
  expect(edits()).toMatchObject([{ params: { price: 999.5, amount: 10 } }]);
});
