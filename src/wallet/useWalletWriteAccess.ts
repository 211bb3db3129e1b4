import { useAccountScopes } from '../session/useAccountScopes';

/** Whether this login may move funds and change saved addresses. */
export function useWalletWriteAccess(): boolean {
  const { read, write } = useAccountScopes().wallet;
  return read && write;
}
