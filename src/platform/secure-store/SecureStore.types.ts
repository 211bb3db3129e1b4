export type SecureStore = {
  /** Null also for a damaged entry. Rejects if the store can't be opened. */
  getItem(key: string): Promise<string | null>;
  deleteItem(key: string): Promise<void>;
};
