import { useIsomorphicEffect } from '../live/useIsomorphicEffect';
import { useOwnedState } from '../live/useOwnedState';
import type { LoadStatus } from '../store/LoadStatus';

type Channel = `verification.${string}` | undefined;
type State<Data> = { record: Data | null; isLost: boolean };

/**
 * The latest report on the user's verification, from a channel that is listened to while the screen has the focus. Null
 * before the first one, and as long as the channel isn't known.
 */
export const useVerificationRecord = <Data>(channel: Channel): Data | null =>
  useVerificationReport<Data>(channel).record;

/** The same, for whoever draws conclusions from a record that is missing. */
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
