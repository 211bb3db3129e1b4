import {
  getAndroidId,
  getInstallationTimeAsync,
  getIosIdForVendorAsync,
  nativeApplicationVersion,
} from 'expo-application';
import { brand, modelName } from 'expo-device';
import { Platform } from 'react-native';
import type { DeviceInfo } from './DeviceInfo';

/** Null if the platform doesn't know it. */
export const appVersion: string | null = nativeApplicationVersion;

export async function readDeviceInfo(): Promise<DeviceInfo> {
  return {
    brand: brand ?? '',
    model: modelName ?? '',
    deviceId: (Platform.OS === 'android' ? getAndroidId() : await getIosIdForVendorAsync()) ?? '',
    firstInstallTime: (await getInstallationTimeAsync()).getTime(),
  };
}
