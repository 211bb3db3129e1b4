/*
 * Reads the device's data and shapes it into the flat record that useAnalyticsProfileIdentifier
 * sends as profile properties. If the reading fails, the promise rejects and the caller has to
 * handle it.
 */
import { appVersion, readDeviceInfo } from '../platform/device/device';

export type DeviceDescription = {
  platform: string;
  appVersion: string;
  deviceBrand: string;
  deviceId: string;
  deviceModel: string;
  /** UTC, as 2025-01-31 09:05:00. */
  firstInstallTime: string;
};

/**
 * The first 19 characters of the ISO text leave out the milliseconds and the Z:
 * 1970-01-01T00:00:00.000Z becomes 1970-01-01 00:00:00.
 */
export async function getDeviceInfo(): Promise<DeviceDescription> {
  const { brand, model, deviceId, firstInstallTime } = await readDeviceInfo();
  return {
    platform: 'android',
    appVersion: appVersion ?? '',
    deviceBrand: brand,
    deviceId,
    deviceModel: model,
    firstInstallTime: new Date(firstInstallTime).toISOString().slice(0, 19).replace('T', ' '),
  };
}
