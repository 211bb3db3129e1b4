/*
 * Runs the order edit against a simulated exchange, once through the real screen and once through
 * the bare hook. `start` brings up the app, places `ORDER` and mounts the given component once
 * that order is in the store. Both tests then enter a figure that is off its step, confirm, and
 * check that the first press only rounds and that a later one sends. The bare hook hands its
 * result to the test through the module variable `form`.
 */
import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, fireEvent, screen } from '@testing-library/react';
import type { PropsWithChildren, ReactNode } from 'react';
import { useAppSelector } from '../../store/hooks';
import { openOrdersSelector } from '../../store/selectors/orderSelectors';
import { startApp } from '../../testing/startApp';
import { startLockableExchange } from '../../testing/startLockableExchange';
import { touchAt } from '../../testing/touchAt';
import { until } from '../../testing/until';
import { EditOrderScreen } from './EditOrderScreen';
import { useOrderEdit } from './useOrderEdit';

// It measures the keyboard, which jsdom doesn't have
jest.mock('../../design-system/inputs/KeyboardAwareScrollView', () => ({
  KeyboardAwareScrollView: ({ children }: PropsWithChildren) => children,
}));

/**
 * Created once, outside the components, because a new navigator type on each render would remount
 * the screen and lose what was typed.
 */
const Stack = createNativeStackNavigator();

const ORDER = { instrument_name: 'BTC-PERPETUAL', direction: 'buy', type: 'limit', price: 1000, amount: 10 } as const;

/**
 * The hook's result as of the latest render. Read it anew after each `act`, since an older copy
 * keeps the old figures and callbacks.
 */
let form: ReturnType<typeof useOrderEdit> | undefined;

/** The order with the lowest price. */
function useOrder() {
  // A price that isn't numeric becomes NaN, which fails the comparison, so such orders are
  // skipped.
  const orders = Object.values(useAppSelector(openOrdersSelector)[ORDER.instrument_name] ?? {});
  return orders.find(({ price }) => Number(price) <= ORDER.price);
}

function Form() {
  form = useOrderEdit({ ...ORDER, order_id: useOrder()?.order_id ?? '' });
  return null;
}

function Screens({ component }: { component: () => ReactNode }) {
  // Nothing is mounted until the order is in the store, as the screen takes it from its initial
  // params.
  const order = useOrder();
  return (
    order && (
      <NavigationContainer>
        <Stack.Navigator>
          <Stack.Screen name="EditOrder" component={component} initialParams={{ order }} />
        </Stack.Navigator>
      </NavigationContainer>
    )
  );
}

/** Opens a screen with an order to edit. */
async function start(component: () => ReactNode) {
  const exchange = await startLockableExchange();
  const app = startApp(exchange, undefined, { content: <Screens component={component} /> });
  await until(() => app.status.initialized);
  await app.logIn();
  await act(async () => app.status.setIsAuthenticated(true));
  await act(() => app.client.makeOrder(ORDER));
  // A function rather than a list, so that each call reads the requests made so far.
  return () => exchange.control.requests({ method: 'private/edit' });
}

afterEach(() => jest.restoreAllMocks());

test.each([
  { name: 'amount', typed: '125', shown: '130', sent: 130 },
  { name: 'price', typed: '999.3', shown: '999.5', sent: 999.5 },
])('when a press rounds the $name, its field shows the new one before it is sent', async (figure) => {
  const { name, typed, shown, sent } = figure;
  const edits = await start(EditOrderScreen);
  const field = await screen.findByTestId<HTMLInputElement>(`EditOrder.${name}`);
  // Without a blur, as on phones
  fireEvent.change(field, { target: { value: typed } });
  const button = screen.getByTestId('EditOrder.confirm');
  // The empty `act` lets the promises and state updates that the touch started settle before the
  // test looks at the field.
  const pressAt = async (time: number) => {
    touchAt(button, time);
    await act(async () => {});
  };
  await pressAt(1000);
  expect(field.value).toBe(shown);
  // The second tap of a double tap
  await pressAt(1300);
  // The tap at 1300 comes 300 ms after the one that rounded, and must not count as the user's
  // consent to the new figure.
  expect(edits()).toEqual([]);
  await pressAt(2000);
  await until(() => edits().length);
  expect(edits()).toMatchObject([{ params: { [name]: sent } }]);
});

test('a price is rounded and shown before it is sent, however the button is pressed', async () => {
  const edits = await start(Form);
  await until(() => form?.canConfirm);

  // 0.2 is no valid price for this instrument, so the button is off before anything is sent.
  await act(async () => form?.change('price')(0.2));
  expect(form?.canConfirm).toBe(false);
  await act(async () => form?.change('price')(999.3));
  // 999.3 differs from its rounded 999.5, so this call stores the rounded price and returns.
  // `void` keeps `act` from waiting for the whole callback.
  await act(async () => void form?.confirm());
  expect(form?.figures.price).toBe(999.5);
  expect(edits()).toEqual([]);
  // Now the shown and the rounded figures agree, so the edit goes out, with the unchanged amount
  // of 10 taken from the order.
  await act(async () => void form?.confirm());
  await until(() => edits().length);
  expect(edits()).toMatchObject([{ params: { price: 999.5, amount: 10 } }]);
});
