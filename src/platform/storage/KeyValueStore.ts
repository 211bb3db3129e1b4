/** A synchronous store of strings on the device. */
export type KeyValueStore = {
  getString(key: string): string | undefined;
  /** False if the device is full. The value is then kept until the app is closed. */
  set(key: string, value: string): boolean;
  remove(key: string): void;
  contains(key: string): boolean;
  getAllKeys(): string[];
  clearAll(): void;
};

/** `encrypted` is missing if it could not be opened. */
export type DeviceStores = { plain: KeyValueStore; encrypted?: KeyValueStore };
