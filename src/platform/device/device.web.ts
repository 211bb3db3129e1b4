import { randomUUID } from 'expo-crypto';
import { createMMKV } from 'react-native-mmkv';
import app from '../../../app.json';
import { withMemoryFallback } from '../storage/withMemoryFallback';
import type { DeviceInfo } from './DeviceInfo';

export const appVersion: string | null = app.expo.version;

// A store of its own, since a reset of the app doesn't make the browser another one
const store = withMemoryFallback(createMMKV({ id: 'zolvant.device' }));

function kept(key: string, make: () => string): string {
  const value = store.getString(key) ?? make();
  store.set(key, value);
  return value;
}

// Those that also name another one come before it
const SYSTEMS = ['Android', 'Windows', 'iPhone', 'iPad', 'Mac OS', 'CrOS', 'Linux'];

export async function readDeviceInfo(): Promise<DeviceInfo> {
  return {
    brand: 'Browser',
    model: SYSTEMS.find((name) => navigator.userAgent.includes(name)) ?? '',
    deviceId: kept('id', randomUUID),
    firstInstallTime: Number(kept('firstInstallTime', () => String(Date.now()))),
  };
}
