import { act, fireEvent, render, screen } from '@testing-library/react';
import { EnvProvider } from '../../config/EnvironmentContext';
import { reloadApp } from '../../platform/reload/reloadApp';
import { createTestApp } from '../../testing/createTestApp';
import { passTime } from '../../testing/passTime';
import { AppStatusEnvSwitch } from './AppStatusEnvSwitch';

jest.mock('../../platform/reload/reloadApp', () => ({ reloadApp: jest.fn() }));

test('the app reconnects when the exchange answers again, once for each outage', async () => {
  jest.useFakeTimers();
  jest.spyOn(console, 'info').mockImplementation(() => {});
  let isAnswering = false;
  jest.spyOn(globalThis, 'fetch').mockImplementation(async () => {
    if (!isAnswering) throw new TypeError('Failed to fetch');
    return new Response(JSON.stringify({ result: 1 }));
  });
  const app = createTestApp();
  const wakeUp = jest.spyOn(app.client, 'wakeUp');
  render(<AppStatusEnvSwitch showTestnet={false} />, app);
  const calls: number[] = [];
  for (isAnswering of [false, true, false, true]) {
    await passTime(6000);
    calls.push(wakeUp.mock.calls.length);
  }
  expect(calls).toEqual([0, 1, 1, 2]);
  jest.restoreAllMocks();
  jest.useRealTimers();
});

test('a tap that was meant for the screen below does not switch the region and end the login', async () => {
  jest.useFakeTimers();
  const replaceClient = jest.fn();
  render(
    <EnvProvider reinitializeZolvantClient={replaceClient}>
      <AppStatusEnvSwitch showTestnet={false} />
    </EnvProvider>,
    createTestApp(),
  );
  const press = () => act(async () => void fireEvent.click(screen.getByText('Switch to Asia server')));
  await press();
  expect(reloadApp).not.toHaveBeenCalled();
  await passTime(1000);
  await press();
  expect(reloadApp).toHaveBeenCalledTimes(1);
  // Before the restart, a new client would log in at the other server, and delete the login if that refuses it
  expect(replaceClient).not.toHaveBeenCalled();
  jest.useRealTimers();
});
