import { useState } from 'react';
import { useZolvantClient } from '../../api-client/react/ZolvantClientContext';
import { useAppSelector } from '../../store/hooks';
import { usernameSelector } from '../../store/selectors/userSelectors';
import { useIsomorphicEffect } from '../live/useIsomorphicEffect';

/**
 * The latest report on the user's verification, from a channel that is listened to while the screen has the focus.
 * After a logout it stays until somebody else is logged in.
 */
export function useVerificationRecord<Data>(channel: `verification.${string}`): Data | null {
  const client = useZolvantClient();
  const username = useAppSelector(usernameSelector);
  const [held, setHeld] = useState<{ username: string; record: Data } | null>(null);

  useIsomorphicEffect(() => {
    if (!username) return;
    return client.subscribe<Data | null>(channel, ({ data }) => {
      if (data) setHeld({ username, record: data });
    });
  }, [client, channel, username]);

  return held && (!username || username === held.username) ? held.record : null;
}
