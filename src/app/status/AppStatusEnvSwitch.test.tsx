import { act, fireEvent, render, screen } from '@testing-library/react';
import { reloadApp } from '../../platform/reload/reloadApp';
import { createTestApp } from '../../testing/createTestApp';
import { passTime } from '../../testing/passTime';
import { AppStatusEnvSwitch } from './AppStatusEnvSwitch';

jest.mock('../../platform/reload/reloadApp', () => ({ reloadApp: jest.fn() }));

test('a tap that was meant for the screen below does not switch the region and end the login', async () => {
  jest.useFakeTimers();
  render(<AppStatusEnvSwitch showTestnet={false} />, createTestApp());
  const press = () => act(async () => void fireEvent.click(screen.getByText('Switch to Asia server')));
  await press();
  expect(reloadApp).not.toHaveBeenCalled();
  await passTime(1000);
  await press();
  expect(reloadApp).toHaveBeenCalledTimes(1);
  jest.useRealTimers();
});
