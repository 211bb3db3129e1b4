import { NavigationContext } from '@react-navigation/native';
import { act, renderHook } from '@testing-library/react';
import type { ContextType, PropsWithChildren } from 'react';
import { Provider } from 'react-redux';
import { ZolvantClient } from '../api-client/client/ZolvantClient.ts';
import { ZolvantClientProvider } from '../api-client/react/ZolvantClientContext';
import type { AccountSummaryRecord } from '../api-client/types/account.ts';
import { IsPageInView } from '../design-system/tabs/IsPageInView';
import { inventoryActions } from '../store/inventory/inventorySlice';
import { setupStore } from '../store/store';
import { userActions } from '../store/user/userSlice';
import { useExpirations } from './useExpirations';
import { useIndexPrice } from './useIndexPrice';
import { useTicker } from './useTicker';
import { useTickers } from './useTickers';
import { useTotalAccountValue } from './useTotalAccountValue';

type Listener = (notification: { channel: string; data: unknown }) => void;

/** A screen whose focus and channels the test moves. */
function openScreen() {
  const channels = new Map<string, Set<Listener>>();
  const client = new ZolvantClient();
  Object.assign(client, {
    subscribe: (channel: string, listener: Listener) => {
      channels.set(channel, (channels.get(channel) ?? new Set()).add(listener));
    },
    unsubscribe: (channel: string, listener: Listener) => {
      channels.get(channel)?.delete(listener);
      if (channels.get(channel)?.size === 0) channels.delete(channel);
    },
  });
  const store = setupStore({ zolvantClient: client });
  const focus = new EventTarget();
  let isFocused = true;
  const navigation = {
    isFocused: () => isFocused,
    addListener: (event: string, listener: () => void) => {
      focus.addEventListener(event, listener);
      return () => focus.removeEventListener(event, listener);
    },
  } as unknown as ContextType<typeof NavigationContext>;

  return {
    client,
    store,
    followed: () => [...channels.keys()],
    wrapper: ({ children }: PropsWithChildren) => (
      <NavigationContext value={navigation}>
        <ZolvantClientProvider zolvantClient={client}>
          <Provider store={store}>{children}</Provider>
        </ZolvantClientProvider>
      </NavigationContext>
    ),
    setFocus: (next: boolean) =>
      act(() => {
        isFocused = next;
        focus.dispatchEvent(new Event(next ? 'focus' : 'blur'));
      }),
    tell: (channel: string, data: unknown) =>
      act(() => {
        for (const listener of channels.get(channel) ?? []) listener({ channel, data });
      }),
  };
}

type Screen = ReturnType<typeof openScreen>;

const tick = ({ tell }: Screen, instrument_name: string, mark_price: number) =>
  tell(`incremental_ticker.${instrument_name}`, { instrument_name, mark_price });
const price = ({ tell }: Screen, index_name: string, value: number) =>
  tell(`zolvant_price_index.${index_name}`, { index_name, price: value });
const wait = (ms: number) => act(() => jest.advanceTimersByTime(ms));

beforeEach(() => {
  jest.useFakeTimers();
});
afterEach(() => {
  jest.useRealTimers();
});

test('a ticker shows at once, then the latest one at the end of each interval', () => {
  const screen = openScreen();
  const { result } = renderHook(() => useTicker('A', { updateInterval: 1000 }), screen);
  for (const mark of [1, 2, 3]) tick(screen, 'A', mark);
  expect(result.current?.mark_price).toBe(1);
  wait(999);
  expect(result.current?.mark_price).toBe(1);
  wait(1);
  expect(result.current?.mark_price).toBe(3);
  tick(screen, 'A', 4);
  expect(result.current?.mark_price).toBe(3);
  wait(1000);
  expect(result.current?.mark_price).toBe(4);
});

test('without an interval the prices of all rows change together, ten times a second, and the last ones show', () => {
  const screen = openScreen();
  const drawn = jest.fn();
  const { result } = renderHook(() => {
    drawn();
    return [useTicker('A')?.mark_price, useTicker('B')?.mark_price];
  }, screen);
  for (const mark of [1, 2, 3]) for (const name of ['A', 'B']) tick(screen, name, mark);
  expect(result.current).toEqual([1, 1]);
  drawn.mockClear();
  wait(100);
  expect(result.current).toEqual([3, 3]);
  expect(drawn).toHaveBeenCalledTimes(1);
});

test('a page beside the one in view changes seldom, and is right as soon as it comes into view', () => {
  const screen = openScreen();
  let isInView = false;
  const wrapper = ({ children }: PropsWithChildren) => (
    <IsPageInView value={isInView}>{screen.wrapper({ children })}</IsPageInView>
  );
  const { result, rerender } = renderHook(() => useTicker('A')?.mark_price, { wrapper });
  for (const mark of [1, 2]) tick(screen, 'A', mark);
  wait(2999);
  expect(result.current).toBe(1);
  wait(1);
  expect(result.current).toBe(2);
  tick(screen, 'A', 3);
  isInView = true;
  rerender();
  tick(screen, 'A', 4);
  expect(result.current).toBe(4);
});

test('a ticker belongs to its instrument, and stays while the screen is out of sight', () => {
  const screen = openScreen();
  const { result, rerender, unmount } = renderHook(({ name }) => useTicker(name, { updateInterval: 1000 }), {
    ...screen,
    initialProps: { name: 'A' },
  });
  tick(screen, 'A', 1);
  tick(screen, 'A', 2);
  screen.setFocus(false);
  expect(screen.followed()).toEqual([]);
  wait(5000);
  expect(result.current?.mark_price).toBe(1);
  screen.setFocus(true);
  expect(result.current?.mark_price).toBe(1);

  rerender({ name: 'B' });
  expect(result.current).toBeUndefined();
  expect(screen.followed()).toEqual(['incremental_ticker.B']);
  tick(screen, 'B', 5);
  expect(result.current?.mark_price).toBe(5);
  rerender({ name: '' });
  expect(result.current).toBeUndefined();
  expect(screen.followed()).toEqual([]);
  unmount();
});

test('several tickers show as soon as all are there, and those of a list that changed are dropped', () => {
  const screen = openScreen();
  const { result, rerender } = renderHook(({ names }) => useTickers(names, { updateInterval: 3000 }), {
    ...screen,
    initialProps: { names: ['A', 'B'] },
  });
  const marks = () => Object.fromEntries(Object.values(result.current).map((t) => [t.instrument_name, t.mark_price]));
  tick(screen, 'A', 1);
  tick(screen, 'A', 2);
  expect(marks()).toEqual({ A: 1 });
  tick(screen, 'B', 3);
  expect(marks()).toEqual({ A: 2, B: 3 });
  tick(screen, 'B', 4);
  expect(marks()).toEqual({ A: 2, B: 3 });

  const before = result.current;
  rerender({ names: ['A', 'B'] });
  expect(result.current).toBe(before);
  rerender({ names: ['B', 'C'] });
  expect(marks()).toEqual({ B: 3 });
  tick(screen, 'C', 6);
  expect(marks()).toEqual({ B: 4, C: 6 });
});

test('after a change of currency its price is unknown, not that of the one before', () => {
  const screen = openScreen();
  const { result, rerender } = renderHook(({ currency }) => useIndexPrice({ currency }), {
    ...screen,
    initialProps: { currency: 'BTC' },
  });
  expect(result.current).toBe(0);
  price(screen, 'btc_usd', 100_000);
  expect(result.current).toBe(100_000);
  rerender({ currency: 'ETH' });
  expect(result.current).toBe(0);
  expect(screen.followed()).toEqual(['zolvant_price_index.eth_usd']);
});

test('a list of indexes loses none within the interval', () => {
  const screen = openScreen();
  const options = { updateInterval: 1000 };
  const byCurrency = renderHook(() => useIndexPrice({ currency: ['BTC', 'ETH'] }, options), screen).result;
  const byIndex = renderHook(() => useIndexPrice({ index: ['btc_usdc', 'eth_usd'] }, options), screen).result;
  price(screen, 'btc_usd', 1);
  price(screen, 'btc_usdc', 2);
  price(screen, 'eth_usd', 3);
  price(screen, 'btc_usd', 4);
  price(screen, 'eth_usd', 5);
  wait(1000);
  expect(byCurrency.current).toEqual({ btc: 4, eth: 5 });
  expect(byIndex.current).toEqual({ btc_usdc: 2, eth_usd: 5 });
});

test('a price that is asked for once comes anew with each gain of the focus, and stays when that fails', async () => {
  jest.spyOn(console, 'error').mockImplementation(() => {});
  const screen = openScreen();
  const ask = jest.fn().mockResolvedValueOnce({ index_price: 7 }).mockRejectedValueOnce(new Error('busy'));
  screen.client.getIndexPrice = ask;
  const { result } = renderHook(() => useIndexPrice({ currency: 'BTC' }, { fetchOnce: true }), screen);
  await act(async () => {});
  expect(result.current).toBe(7);
  screen.setFocus(false);
  screen.setFocus(true);
  await act(async () => {});
  expect(ask.mock.calls).toEqual([[{ index_name: 'btc_usd' }], [{ index_name: 'btc_usd' }]]);
  expect([result.current, screen.followed()]).toEqual([7, []]);
});

test('the value of an account is unknown without its balances, and on request without every price', () => {
  const screen = openScreen();
  const { result } = renderHook(() => [useTotalAccountValue(), useTotalAccountValue(true)], screen);
  const report = (currency: string, equity: number) =>
    act(() => {
      screen.store.dispatch(userActions.updatePortfolio({ currency, equity } as AccountSummaryRecord));
    });
  const currencies = ['BTC', 'ETH'].map((currency) => ({ currency, withdrawal_fee: 0, fee_precision: 4 }));
  const rest = { instruments: [], indexPriceNames: [], comboIndexNames: { futures: [], options: [] } };
  act(() => {
    screen.store.dispatch(inventoryActions.setInventory({ ...rest, currencies, allCurrencies: currencies }));
  });
  report('BTC', 2);
  expect(result.current).toEqual([undefined, undefined]);
  report('ETH', 10);
  expect(result.current).toEqual([0, undefined]);
  price(screen, 'btc_usd', 100);
  expect(result.current).toEqual([200, undefined]);
  price(screen, 'eth_usd', 5);
  expect(result.current).toEqual([250, 250]);
});

test('an answer for another currency never takes the place of the one asked for last', async () => {
  const screen = openScreen();
  const answers: Record<string, (codes: string[]) => void> = {};
  const asked: unknown[] = [];
  Object.assign(screen.client, {
    send: (_method: string, params: { currency?: string; currency_pair?: string }) => {
      asked.push(params);
      const subject = (params.currency_pair ?? params.currency ?? '').toLowerCase();
      return new Promise((resolve) => {
        answers[subject] = (codes) => resolve({ [subject]: { option: codes } });
      });
    },
  });
  const { result, rerender } = renderHook(({ currency }) => useExpirations(currency, 'option'), {
    ...screen,
    initialProps: { currency: 'BTC' },
  });
  rerender({ currency: 'SOL_USDC' });
  await act(async () => answers.sol_usdc?.(['27DEC24']));
  await act(async () => answers.btc?.(['28MAR25']));
  expect(result.current).toEqual({ expirations: ['27DEC24'], isLoading: false });
  expect(asked).toEqual([
    { kind: 'option', currency: 'BTC' },
    { kind: 'option', currency_pair: 'SOL_USDC' },
  ]);
  rerender({ currency: 'BTC' });
  expect(result.current).toEqual({ expirations: [], isLoading: true });
});
