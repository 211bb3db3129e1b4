/*
 * Checks when QRCodeScanner asks for the camera permission and when it hides the camera. The first
 * test drives the app state through the document's visibility and counts the permission requests;
 * the second replaces the camera view with a text that can be searched for.
 */
import { act, render, screen } from '@testing-library/react';
import { Text } from 'react-native';
import { MMKVStorage } from '../../api-client/storage/MMKVStorage';
import { PIN_ENABLED_STORAGE_KEY } from '../../api-client/storage/storageKeys';
import { camera } from '../../platform/camera/camera';
import { createTestApp } from '../../testing/createTestApp';
import { QRCodeScanner } from './QRCodeScanner';

const show = (visibilityState: 'visible' | 'hidden') =>
  act(async () => {
    // Must be configurable, because each further call defines the property anew with another
    // value.
    Object.defineProperty(document, 'visibilityState', { configurable: true, value: visibilityState });
    document.dispatchEvent(new Event('visibilitychange'));
  });

test('the camera permission is requested once and read again whenever the app resumes', async () => {
  let permission = 'denied';
  // Both mocks read the variable when called, so changing it while the app is hidden acts like a
  // change in the device's settings.
  const ask = jest.spyOn(camera, 'askPermission').mockImplementation(async () => permission);
  jest.spyOn(camera, 'readPermission').mockImplementation(async () => permission);
  const handlePermission = jest.fn();
  render(
    <QRCodeScanner isScanned={false} handleCodeScanned={() => {}} handlePermission={handlePermission} />,
    createTestApp(),
  );
  await show('hidden');
  await show('visible');
  expect(handlePermission).toHaveBeenLastCalledWith('denied');
  await show('hidden');
  permission = 'granted';
  await show('visible');
  expect(handlePermission).toHaveBeenLastCalledWith('granted');
  expect(ask).toHaveBeenCalledTimes(1);
});

const Camera = () => <Text>camera</Text>;

test('a locked app scans no codes', async () => {
  Object.assign(camera, { View: Camera });
  MMKVStorage.setItem(PIN_ENABLED_STORAGE_KEY, 'true');
  const app = createTestApp();
  render(
    <QRCodeScanner hasPermission isScanned={false} handleCodeScanned={() => {}} handlePermission={() => {}} />,
    app,
  );
  expect(screen.queryByText('camera')).not.toBeNull();
  // The camera is still visible before this, although the PIN flag is set; logging in is what
  // covers the app.
  await app.logIn();
  expect(screen.queryByText('camera')).toBeNull();
});
