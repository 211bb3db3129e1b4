import type { WithdrawalDelayRecord } from '../../api-client/types/wallet';
import { useIsomorphicEffect } from '../../live/useIsomorphicEffect';
import { useOwnedState } from '../../live/useOwnedState';

/** How long new withdrawal addresses are blocked, with any pending change. Undefined until the exchange reports it. */
export function useWithdrawalDelay(): WithdrawalDelayRecord | undefined {
  const [{ record }, owned] = useOwnedState<{ record?: WithdrawalDelayRecord }>({}, [], true);

  useIsomorphicEffect(() => {
    const { client, hasOwner, set } = owned;
    if (!hasOwner) return;
    return client.subscribe<WithdrawalDelayRecord | null>('wallet.withdrawal_delay', ({ data }) =>
      set({ record: data ?? undefined }),
    );
  }, [owned]);

  return record;
}
