import { randomUUID } from 'expo-crypto';
import { createMMKV } from 'react-native-mmkv';
import app from '../../../app.json';
import { holdRefused } from '../storage/holdRefused';
import type { DeviceInfo } from './DeviceInfo';

export const appVersion: string | null = app.expo.version;

// A store of its own, since a reset of the app doesn't make the browser another one
const store = holdRefused(createMMKV({ id: 'zolvant.device' }));

function kept(key: string, make: () => string): string {
  const value = store.getString(key) ?? make();
  store.set(key, value);
  return value;
}

export async function readDeviceInfo(): Promise<DeviceInfo> {
  // It takes the browser's name apart as soon as it is loaded
  const { osName } = await import('expo-device');
  return {
    brand: 'Browser',
    model: osName ?? '',
    deviceId: kept('id', randomUUID),
    firstInstallTime: Number(kept('firstInstallTime', () => String(Date.now()))),
  };
}
