import { useIsomorphicEffect } from '../live/useIsomorphicEffect';
import { useOwnedState } from '../live/useOwnedState';

/**
 * The latest report on the user's verification, from a channel that is listened to while the screen has the focus. Null
 * before the first one, and as long as the channel isn't known.
 */
export function useVerificationRecord<Data>(channel: `verification.${string}` | undefined): Data | null {
  const [{ record }, owned] = useOwnedState<{ record: Data | null }>({ record: null }, [channel], true);

  useIsomorphicEffect(() => {
    const { client, hasOwner, set } = owned;
    if (!hasOwner || !channel) return;
    return client.subscribe<Data | null>(channel, ({ data }) => {
      if (data) set({ record: data });
    });
  }, [owned, channel]);

  return record;
}
