import { act, renderHook } from '@testing-library/react';
import { Alert } from 'react-native';
import { reloadApp } from '../../platform/reload/reloadApp';
import { downloadUpdate } from '../../platform/updates/appUpdates';
import { useAppUpdate } from './useAppUpdate';

jest.mock('../../platform/updates/appUpdates', () => ({ downloadUpdate: jest.fn() }));
jest.mock('../../platform/reload/reloadApp', () => ({ reloadApp: jest.fn() }));

async function show(visibilityState: 'visible' | 'hidden') {
  Object.defineProperty(document, 'visibilityState', { configurable: true, value: visibilityState });
  await act(async () => document.dispatchEvent(new Event('visibilitychange')));
}

test('each return to the app checks for an update, and offers one that is ready', async () => {
  const alert = jest.spyOn(Alert, 'alert').mockImplementation(() => {});
  jest.spyOn(console, 'error').mockImplementation(() => {});
  const download = jest.mocked(downloadUpdate).mockResolvedValue(false);
  const { rerender } = renderHook(useAppUpdate);
  rerender();
  expect(download).toHaveBeenCalledTimes(1);

  download.mockRejectedValue(new Error('no network'));
  await show('hidden');
  expect(download).toHaveBeenCalledTimes(1);
  await show('visible');
  expect(download).toHaveBeenCalledTimes(2);
  expect(alert).not.toHaveBeenCalled();

  download.mockResolvedValue(true);
  await show('hidden');
  await show('visible');
  await show('hidden');
  await show('visible');
  expect(alert).toHaveBeenCalledTimes(1);
  const [title, , buttons] = alert.mock.calls[0] ?? [];
  expect(title).toBe('App Update');
  buttons?.[0]?.onPress?.();
  expect(reloadApp).toHaveBeenCalledTimes(1);
});
