/*
 * Follows a lazy screen through a failed load, a later retry and a second mount.
 */
import { render, screen } from '@testing-library/react';
import { Text } from 'react-native';
import { createTestApp } from '../../testing/createTestApp';
import { passTime } from '../../testing/passTime';
import { lazyScreen } from './lazyScreen';

test('a screen whose code could not be loaded appears once the connection is back', async () => {
  jest.useFakeTimers();
  jest.spyOn(console, 'error').mockImplementation(() => {});
  const load = jest.fn().mockResolvedValue(() => <Text>loaded</Text>);
  // Only the first call rejects; later calls get the component above.
  load.mockRejectedValueOnce(new Error('offline'));
  const Screen = lazyScreen(load);
  const app = createTestApp();
  const { unmount } = render(<Screen />, app);
  await passTime(1000);
  expect(screen.queryByText('loaded')).toBeNull();
  await passTime(1000);
  screen.getByText('loaded');

  // No time passes before the second check: a new mount must show the already loaded component at
  // once.
  unmount();
  render(<Screen />, app);
  screen.getByText('loaded');
});
