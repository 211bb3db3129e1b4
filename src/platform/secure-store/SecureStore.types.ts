export type SecureStore = {
  /** Null also for a damaged entry. Fails while the store can't be opened. */
  getItem(key: string): Promise<string | null>;
  deleteItem(key: string): Promise<void>;
};
