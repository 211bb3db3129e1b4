export type SecureStore = {
  getItem(key: string): Promise<string | null>;
  deleteItem(key: string): Promise<void>;
};
