export type DeviceInfo = {
  brand: string;
  model: string;
  /** The same on every start. */
  deviceId: string;
  /** In ms since the epoch. */
  firstInstallTime: number;
};
