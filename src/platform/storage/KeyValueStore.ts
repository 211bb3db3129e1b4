/** A store of texts on the device that answers at once. */
export type KeyValueStore = {
  getString(key: string): string | undefined;
  set(key: string, value: string): void;
  remove(key: string): void;
  contains(key: string): boolean;
  getAllKeys(): string[];
  clearAll(): void;
};

export type DeviceStores = { plain: KeyValueStore; encrypted: KeyValueStore };
