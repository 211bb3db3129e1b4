import { useAccountScopes } from '../session/useAccountScopes';

/** Whether this login may move money and change addresses. */
export function useWalletWriteAccess(): boolean {
  const { read, write } = useAccountScopes().wallet;
  return read && write;
}
