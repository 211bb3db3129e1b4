import { randomUUID } from 'expo-crypto';
import { createMMKV } from 'react-native-mmkv';
import app from '../../../app.json';
import { withMemoryFallback } from '../storage/withMemoryFallback';
import type { DeviceInfo } from './DeviceInfo';

export const appVersion: string | null = app.expo.version;

// Its own store, as resetting the app doesn't change the device
const store = withMemoryFallback(createMMKV({ id: 'zolvant.device' }));

function kept(key: string, make: () => string): string {
  const value = store.getString(key) ?? make();
  store.set(key, value);
  return value;
}

// In this order, as some systems also contain the name of a later one
const SYSTEMS = ['Android', 'Windows', 'iPhone', 'iPad', 'Mac OS', 'CrOS', 'Linux'];

export async function readDeviceInfo(): Promise<DeviceInfo> {
  return {
    brand: 'Browser',
    model: SYSTEMS.find((name) => navigator.userAgent.includes(name)) ?? '',
    deviceId: kept('id', randomUUID),
    firstInstallTime: Number(kept('firstInstallTime', () => String(Date.now()))),
  };
}
