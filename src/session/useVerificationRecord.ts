import { useIsomorphicEffect } from '../live/useIsomorphicEffect';
import { useOwnedState } from '../live/useOwnedState';
import type { LoadStatus } from '../store/LoadStatus';

type Channel = `verification.${string}` | undefined;
type State<Data> = { record: Data | null; isLost: boolean };

/**
 * The latest notification of a verification channel, subscribed while the screen has focus. Null before the first one,
 * and while the channel's name isn't known.
 */
export const useVerificationRecord = <Data>(channel: Channel): Data | null =>
  useVerificationReport<Data>(channel).record;

/** Like `useVerificationRecord`, with a status that tells "not loaded yet" from "failed". */
export function useVerificationReport<Data>(channel: Channel): { record: Data | null; status: LoadStatus } {
  const [{ record, isLost }, owned] = useOwnedState<State<Data>>({ record: null, isLost: false }, [channel], true);

  useIsomorphicEffect(() => {
    const { client, hasOwner, get, set } = owned;
    if (!hasOwner || !channel) return;
    const report = ({ data }: { data: Data | null }) => {
      if (data) set({ record: data });
    };
    const setLost = (isLost: boolean) => {
      if (!get().record) set({ isLost });
    };
    return client.subscribe(channel, report, { onLost: () => setLost(true), onResumed: () => setLost(false) });
  }, [owned, channel]);

  return { record, status: record ? 'loaded' : isLost ? 'failed' : 'loading' };
}
