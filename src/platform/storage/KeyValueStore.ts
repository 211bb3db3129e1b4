/** A store of texts on the device that answers at once. */
export type KeyValueStore = {
  getString(key: string): string | undefined;
  /** False when the device has no room for the value. It then holds until the app is closed. */
  set(key: string, value: string): boolean;
  remove(key: string): void;
  contains(key: string): boolean;
  getAllKeys(): string[];
  clearAll(): void;
};

/** `encrypted` is missing where it could not be opened. */
export type DeviceStores = { plain: KeyValueStore; encrypted?: KeyValueStore };
