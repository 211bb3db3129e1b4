/*
 * Renders the whole screen against a test store and checks what the user sees and what the next
 * screen receives. The helper open fills the store with instruments and a position before it
 * renders, and a navigation wrapper swaps navigate for a mock. The tests then drive the form by
 * test id or text, and look at the mock's calls, the toasts or the text shown. The mock is shared,
 * so it is cleared before each test.
 */
import { NavigationContext, NavigationRouteContext } from '@react-navigation/native';
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react';
import { type PropsWithChildren, useContext, useMemo } from 'react';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { SheetHost } from '../../design-system/sheet/SheetHost';
import type { RouteParams } from '../../navigation/routes';
import { inventoryActions } from '../../store/inventory/inventorySlice';
import { account, instrument, position, summary } from '../../store/testing/records';
import { userAsyncActions } from '../../store/thunks/userAsyncActions';
import { userActions } from '../../store/user/userSlice';
import { createTestApp } from '../../testing/createTestApp';
import { CreateBlockRFQScreen } from './CreateBlockRFQScreen';

// Its worklets don't run in Node
jest.mock('react-native-keyboard-controller', () => jest.requireActual('react-native-keyboard-controller/jest'));

const LINEAR_CALL = 'BTC_USDC-27JUN25-60000-C';
/**
 * Amounts go in steps of 0.1, and a block takes at least 1: the tests use 1.2 and 2 as good
 * amounts, and 0.9 as one that is too small.
 */
const option = { min_trade_amount: 0.1, block_trade_min_trade_amount: 1, block_trade_tick_size: 0.0001 };
const strikes = [50_000, 60_000, 70_000];
/**
 * Three strikes with a call and a put each make 6 options. The linear call and the perpetual bring
 * the list to 8.
 */
const instruments = [
  ...strikes.flatMap((strike) => ['C', 'P'].map((type) => instrument(`BTC-27JUN25-${strike}-${type}`, option))),
  instrument(LINEAR_CALL, { ...option, contract_size: 0.1 }),
  instrument('BTC-PERPETUAL', { min_trade_amount: 10, block_trade_min_trade_amount: 100_000 }),
];

/**
 * Given initial metrics, SafeAreaProvider renders its children at once instead of waiting for a
 * measurement.
 */
const PHONE = { frame: { x: 0, y: 0, width: 390, height: 844 }, insets: { top: 0, left: 0, right: 0, bottom: 0 } };
const navigate = jest.fn();
beforeEach(() => navigate.mockClear());

function Navigation({ params, children }: PropsWithChildren<{ params?: RouteParams['CreateBlockRFQScreen'] }>) {
  const navigation = useContext(NavigationContext);
  // Keeps the rest of the navigation object, which the focus effects need, and memoizes the copy
  // so that a re-render doesn't set them off again.
  const value = useMemo(() => ({ ...navigation, navigate }) as unknown as typeof navigation, [navigation]);
  return (
    <NavigationContext value={value}>
      <NavigationRouteContext value={{ key: 'create', name: 'CreateBlockRFQScreen', params }}>
        {children}
      </NavigationRouteContext>
    </NavigationContext>
  );
}

const nothing = {
  currencies: [],
  allCurrencies: [],
  indexPriceNames: [],
  comboIndexNames: { futures: [], options: [] },
};

/**
 * The instruments are stored before the render, so the screen opens past its loading state. An
 * empty listed keeps it there.
 */
function open(params?: RouteParams['CreateBlockRFQScreen'], app = createTestApp(), listed = instruments) {
  app.store.dispatch(userActions.updatePositions([position(LINEAR_CALL, 2.5)]));
  app.store.dispatch(inventoryActions.setInventory({ instruments: listed, ...nothing }));
  render(
    <SafeAreaProvider initialMetrics={PHONE}>
      <SheetHost>
        <Navigation params={params}>
          <CreateBlockRFQScreen />
        </Navigation>
      </SheetHost>
    </SafeAreaProvider>,
    { wrapper: app.wrapper },
  );
}

/** A sheet that is sliding away still has its buttons: presses the last match. */
const press = (testId: string) =>
  act(async () => void fireEvent.click(screen.getAllByTestId(testId).at(-1) as HTMLElement));
const amount = () => screen.getByTestId<HTMLInputElement>('leg-0.amount');
/** Types one key at a time, as a keyboard does. */
function type(field: HTMLInputElement, text: string) {
  // Each key is added to what the field shows at that moment, so a rejected minus is gone before
  // the next key, and typing 0 after 2 gives 20.
  for (const key of text) fireEvent.change(field, { target: { value: field.value + key } });
}

const CALL = 'BTC-27JUN25-60000-C';
/**
 * The leg has no amount, so tests that use it start from an empty amount field.
 */
const singleCall = {
  initialStrategy: { strategy: 'Single Leg', legs: [{ instrument: CALL, direction: 'buy' as const }] },
};

test('an option is passed on to the choice of makers as its fields show it', async () => {
  open();
  await press('leg-0.expiry');
  await press('wheel-confirm');
  await press('leg-0.strike');
  await press('wheel.70000');
  await press('wheel-confirm');
  // No amount has been typed yet, so the RFQ is not valid.
  expect(screen.getByTestId('rfq-continue')).toHaveProperty('ariaDisabled', 'true');
  type(amount(), '1.2');
  await press('rfq-continue');
  const legs = [{ instrument_name: 'BTC-27JUN25-70000-C', direction: 'buy', amount: 1.2, price: 0 }];
  expect(navigate).toHaveBeenCalledWith(
    'BlockRFQSelectMakersScreen',
    expect.objectContaining({ legs, currency: 'BTC' }),
  );
});

test('an amount keeps its text while it is typed, rejects a minus and is rounded to a step on blur', async () => {
  open(singleCall);
  // The minus is dropped on its own keystroke. 1.05 then stays as typed until blur, where the step
  // of 0.1 rounds it to 1.1.
  type(amount(), '-1.05');
  expect(amount().value).toBe('1.05');
  fireEvent.focus(amount());
  fireEvent.blur(amount());
  expect(amount().value).toBe('1.1');
});

test('a wheel opens at the current choice, and only Confirm changes it', async () => {
  open(singleCall);
  const strike = () => screen.getByTestId('leg-0.strike').textContent;
  await press('leg-0.strike');
  await press('wheel-confirm');
  expect(strike()).toContain('60,000');
  await press('leg-0.strike');
  await press('wheel.50000');
  await press('wheel-cancel');
  expect(strike()).toContain('60,000');
});

test('Confirm takes the row to which the wheel was turned, even if the screen is too busy to show it yet', async () => {
  open(singleCall);
  await press('leg-0.strike');
  const wheel = screen.getByTestId('wheel');
  // The events share one act, with no wait between the scroll and the click, so Confirm can't
  // count on a render that shows the new row.
  await act(async () => {
    fireEvent.wheel(wheel);
    wheel.scrollTop = 80;
    fireEvent.scroll(wheel);
    fireEvent.click(screen.getByTestId('wheel-confirm'));
  });
  expect(screen.getByTestId('leg-0.strike').textContent).toContain('70,000');
});

// The columns are the title, the strategy, its legs, whether a hedge is added without a price, and
// how often navigate is to be called.
test.each([
  ['a leg goes on', 'Custom', [{ instrument: CALL, direction: 'buy', amount: 2 }], false, 1],
  [
    'a future of an earlier RFQ goes on, also from an open card',
    'Custom',
    [
      { instrument: 'BTC-PERPETUAL', direction: 'sell', amount: 100_000 },
      { instrument: CALL, direction: 'buy', amount: 2 },
    ],
    false,
    1,
  ],
  ['legs that only sell stay', 'Custom', [{ instrument: CALL, direction: 'sell', amount: 2 }], false, 0],
  ['a hedge without a price stays', 'Custom', [{ instrument: CALL, direction: 'buy', amount: 2 }], true, 0],
  ['an amount below the minimum stays', 'Single Leg', [{ instrument: CALL, direction: 'buy', amount: 0.9 }], false, 0],
] as const)('%s', async (_, strategy, legs, isHedged, times) => {
  open({ initialStrategy: { strategy, legs: [...legs] } });
  if (isHedged) await press('add-hedge');
  await press('rfq-continue');
  expect(navigate).toHaveBeenCalledTimes(times);
});

test('an earlier RFQ waits for the instruments before it tells which of its legs have expired', async () => {
  const app = createTestApp();
  // The March option is not among the listed instruments, so it is the leg that counts as expired,
  // while the June call remains.
  const legs = [CALL, 'BTC-28MAR25-60000-C'].map((name) => ({
    instrument: name,
    direction: 'buy' as const,
    amount: 2,
  }));
  open({ initialStrategy: { strategy: 'Custom', legs } }, app, []);
  const toasts = () => app.store.getState().toasts.toasts.map(({ data }) => data.bottomText);
  // Lets pending work finish, so that a toast raised late would be caught too.
  await act(async () => {});
  expect([screen.queryByTestId('leg-0.header'), toasts()]).toEqual([null, []]);
  act(() => void app.store.dispatch(inventoryActions.setInventory({ instruments, ...nothing })));
  expect(screen.getByTestId('leg-0.header').textContent).toContain(CALL);
  expect((await screen.findByTestId('leg-1.header')).textContent).toContain('Select expiry');
  await waitFor(() => expect(toasts()).toEqual([expect.stringContaining('Some instruments have expired')]));
});

test('the parts of a long structure that are out of view render a moment later', async () => {
  // 20 legs are more than fit, so the last card and the parts below it are missing at first.
  // waitFor gets 4 seconds, because the screen holds them back for one, which is as long as
  // waitFor tries by default.
  const legs = [...Array(20)].map(() => ({ instrument: CALL, direction: 'buy' as const, amount: 2 }));
  open({ initialStrategy: { strategy: 'Custom', legs } });
  const parts = () => ['leg-19', 'add-hedge', 'rfq-mark'].map((id) => screen.queryByTestId(id));
  expect(parts()).toEqual([null, null, null]);
  await waitFor(() => expect(parts()).not.toContain(null), { timeout: 4000 });
});

test('the position in an option is in the same unit as the amount beside it', () => {
  // The contract size is 0.1, yet the position must show as the 2.5 that was stored, not as 25
  // contracts.
  open({ initialStrategy: { strategy: 'Single Leg', legs: [{ instrument: LINEAR_CALL, direction: 'buy' }] } });
  expect(screen.getByTestId('leg-0').textContent).toContain('Position: 2.5');
});

test('a margin that was estimated for another amount never shows', async () => {
  // Each simulation request leaves its resolver here, so the test decides when the answer arrives.
  let answer = (_: object) => {};
  const answers: Record<string, unknown> = {
    'private/simulate_portfolio': () => new Promise<object>((resolve) => (answer = resolve)),
  };
  const app = createTestApp(answers);
  await app.logIn();
  // Added after login and then fetched, so that the account has portfolio margining before the
  // screen opens.
  answers['private/get_account_summaries'] = account(5, {
    summaries: [{ ...summary('BTC'), portfolio_margining_enabled: true }],
  });
  await app.store.dispatch(userAsyncActions.fetchAccountSummary());
  const legs = [{ instrument: CALL, direction: 'buy' as const, amount: 2 }];
  open({ initialStrategy: { strategy: 'Single Leg', legs } }, app);

  const calculate = () => screen.queryByText('Calculate Bid');
  await act(async () => void fireEvent.click(calculate() as HTMLElement));
  // Turns 2 into 20 while the request for 2 is still pending. Its answer of 1.5 then has to be
  // dropped, so the calculate button is still there. A new request, made at 20, brings the 15 that
  // shows.
  type(amount(), '0');
  await act(async () => answer({ maintenance_margin: 1.5 }));
  expect([amount().value, calculate()]).toEqual(['20', expect.anything()]);
  await act(async () => void fireEvent.click(calculate() as HTMLElement));
  await act(async () => answer({ maintenance_margin: 15 }));
  expect(screen.getByText('15.0000')).toBeTruthy();
});
