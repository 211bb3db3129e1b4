export type DeviceInfo = {
  brand: string;
  model: string;
  /** Stays the same between runs. */
  deviceId: string;
  /** In ms since the epoch. */
  firstInstallTime: number;
};
