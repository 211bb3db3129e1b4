/*
 * Shows the same toast twice through the store and checks that it remains a single one whose time
 * starts again.
 */
import { act, render, screen } from '@testing-library/react';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { showToastOnce } from '../../store/toasts/showToastOnce';
import { createTestApp } from '../../testing/createTestApp';
import { ToastContainer } from './ToastContainer';

const METRICS = { frame: { x: 0, y: 0, width: 390, height: 844 }, insets: { top: 0, left: 0, right: 0, bottom: 0 } };

// Runs after a failure too, so fake timers don't reach a later test.
afterEach(() => jest.useRealTimers());

test('a toast that is shown again stays as long as a new one, so that a second press is not left without an answer', async () => {
  const app = createTestApp();
  render(
    <SafeAreaProvider initialMetrics={METRICS}>
      <ToastContainer />
    </SafeAreaProvider>,
    app,
  );
  jest.useFakeTimers();
  const pass = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms));
  const show = () => showToastOnce(app.store, { variant: 'error', bottomText: 'Offline' });
  show();
  // Just short of the 5000 ms that a toast stays.
  await pass(4800);
  show();
  await pass(4800);
  // By now 9600 ms have passed since the first showing but only 4800 since the second.
  expect(screen.getAllByText('Offline')).toHaveLength(1);
  // Makes 5800 ms since the second showing, enough for the 5000 ms and the fade of 200 ms.
  await pass(1000);
  expect(screen.queryByText('Offline')).toBeNull();
});
