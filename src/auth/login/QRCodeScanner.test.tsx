import { act, render } from '@testing-library/react';
import { camera } from '../../platform/camera/camera';
import { QRCodeScanner } from './QRCodeScanner';

const show = (visibilityState: 'visible' | 'hidden') =>
  act(async () => {
    Object.defineProperty(document, 'visibilityState', { configurable: true, value: visibilityState });
    document.dispatchEvent(new Event('visibilitychange'));
  });

test('the camera is asked for once, though the question pauses the app, and read again on each return', async () => {
  let permission = 'denied';
  const ask = jest.spyOn(camera, 'askPermission').mockImplementation(async () => permission);
  jest.spyOn(camera, 'readPermission').mockImplementation(async () => permission);
  const handlePermission = jest.fn();
  render(<QRCodeScanner isScanned={false} handleCodeScanned={() => {}} handlePermission={handlePermission} />);
  await show('hidden');
  await show('visible');
  expect(handlePermission).toHaveBeenLastCalledWith('denied');
  await show('hidden');
  permission = 'granted';
  await show('visible');
  expect(handlePermission).toHaveBeenLastCalledWith('granted');
  expect(ask).toHaveBeenCalledTimes(1);
});
