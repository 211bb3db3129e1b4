/*
 * Runs `useCurrentMargins` beside `usePositionsAll` in a test app on fake time, and checks what
 * its repeated loads change and when they pause. `start` connects, logs in, unlocks and lets the
 * opening second pass, so both tests begin after the first load. From there they change a mocked
 * margin or take away one condition, and move the clock by the ten-second pause.
 */
import { act, renderHook } from '@testing-library/react';
import { MMKVStorage } from '../api-client/storage/MMKVStorage';
import { PIN_ENABLED_STORAGE_KEY } from '../api-client/storage/storageKeys';
import { useLocalAuthState } from '../session/LocalAuthStateContext';
import { inventoryActions } from '../store/inventory/inventorySlice';
import { position } from '../store/testing/records';
import { createTestApp } from '../testing/createTestApp';
import { passTime } from '../testing/passTime';
import { useCurrentMargins } from './useCurrentMargins';
import { usePositionsAll } from './usePositionsAll';

const POSITIONS = 'private/get_positions';

const show = (visibilityState: 'visible' | 'hidden') =>
  act(() => {
    Object.defineProperty(document, 'visibilityState', { configurable: true, value: visibilityState });
    document.dispatchEvent(new Event('visibilitychange'));
  });

async function start() {
  // The handler below reads this object at each request, so a test that changes a margin here
  // changes the next answer.
  const margins = { 'BTC-PERPETUAL': 0.1, 'ETH-PERPETUAL': 0.1 };
  const app = createTestApp({
    [POSITIONS]: () =>
      Object.entries(margins).map(([name, initial_margin]) => ({
        ...position(name, -10),
        // 0.00005 BTC of profit
        average_price: 50_000,
        mark_price: 40_000,
        initial_margin,
      })),
  });
  MMKVStorage.setItem(PIN_ENABLED_STORAGE_KEY, 'true');
  const connect = (isConnected: boolean) =>
    act(() => void app.store.dispatch(inventoryActions.setConnectionState(isConnected)));
  connect(true);
  await app.logIn();
  const { result } = renderHook(() => {
    useCurrentMargins(true);
    const lock = useLocalAuthState();
    const bitcoin = usePositionsAll({ showAllInstruments: false, instrument: 'BTC-PERPETUAL' }).positions[0];
    const ether = usePositionsAll({ showAllInstruments: false, instrument: 'ETH-PERPETUAL' }).positions[0];
    return { lock, bitcoin, ether };
  }, app);
  const unlock = (isUnlocked: boolean) => act(() => result.current.lock.setIsAuthenticated(isUnlocked));
  unlock(true);
  await passTime(1000);
  return {
    app,
    margins,
    connect,
    unlock,
    result,
    // Counts from the start of the app, so the test compares it with an earlier count instead of a
    // fixed number.
    loads: () => app.sent.filter((method) => method === POSITIONS).length,
  };
}

beforeEach(() => jest.useFakeTimers());
afterEach(() => {
  MMKVStorage.clearAll();
  // The document is shared by the tests of this file, so a hidden state would carry over into the
  // next one.
  show('visible');
  jest.useRealTimers();
});

test('the return follows the margin as it moves with the price, and unchanged positions do not render', async () => {
  const { margins, result } = await start();
  // 0.00005 BTC over a margin of 0.1 is 0.0005, given as 0.05 percent. Doubling the margin halves
  // it to 0.025.
  expect(result.current.bitcoin?.return_on_investment).toBeCloseTo(0.05);
  const { ether } = result.current;
  margins['BTC-PERPETUAL'] = 0.2;
  await passTime(10_000);
  expect(result.current.bitcoin?.return_on_investment).toBeCloseTo(0.025);
  // `toBe` compares identity: the second load brings a new record with equal values, and the
  // composed position must still be the same object.
  expect(result.current.ether).toBe(ether);
});

test('nothing loads while the screen is out of view, and again once it is back', async () => {
  const { app, connect, unlock, loads } = await start();
  const ways: [leave: () => void, comeBack: () => void][] = [
    [() => app.setFocus(false), () => app.setFocus(true)],
    [() => show('hidden'), () => show('visible')],
    [() => connect(false), () => connect(true)],
    [() => unlock(false), () => unlock(true)],
  ];
  // Each round has to end with loading under way, because the next one starts from there. Sixty
  // seconds would have room for several loads. After the return, one load follows the opening
  // second and another the ten-second pause.
  for (const [leave, comeBack] of ways) {
    const before = loads();
    leave();
    await passTime(60_000);
    expect(loads()).toBe(before);
    comeBack();
    await passTime(1000);
    expect(loads()).toBe(before + 1);
    await passTime(10_000);
    expect(loads()).toBe(before + 2);
  }
});
