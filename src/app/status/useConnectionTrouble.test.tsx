import { act, renderHook } from '@testing-library/react';
import { useServerStatus } from '../../startup/connection/ServerStatusContext';
import { inventoryActions } from '../../store/inventory/inventorySlice';
import { createTestApp } from '../../testing/createTestApp';
import { useConnectionTrouble } from './useConnectionTrouble';

jest.useFakeTimers();

function start() {
  const app = createTestApp();
  const { result } = renderHook(() => ({ ...useConnectionTrouble(), ...useServerStatus() }), app);
  return {
    connect: (isConnected: boolean) => act(() => app.store.dispatch(inventoryActions.setConnectionState(isConnected))),
    answer: (status: number) => act(() => result.current.setServerStatus(status)),
    wait: (ms: number) => act(() => jest.advanceTimersByTime(ms)),
    look: (state: 'visible' | 'hidden') =>
      act(() => {
        Object.defineProperty(document, 'visibilityState', { configurable: true, value: state });
        document.dispatchEvent(new Event('visibilitychange'));
      }),
    isShown: () => result.current.isAppStatusShown,
  };
}

test('a lost connection is reported after seven seconds in the foreground, but three after a return', () => {
  const app = start();
  for (const ms of [5000, 1000]) {
    app.wait(ms);
    app.look('hidden');
    app.wait(60_000);
    app.look('visible');
  }
  app.wait(2999);
  expect(app.isShown()).toBe(false);
  app.wait(1);
  expect(app.isShown()).toBe(true);

  app.connect(true);
  expect(app.isShown()).toBe(false);
  app.connect(false);
  app.wait(6999);
  expect(app.isShown()).toBe(false);
});

test('maintenance that comes back while the connection lasts is reported at once', () => {
  const app = start();
  app.connect(true);
  app.answer(503);
  app.wait(7000);
  expect(app.isShown()).toBe(true);
  app.answer(200);
  expect(app.isShown()).toBe(false);
  app.answer(502);
  expect(app.isShown()).toBe(true);
});
