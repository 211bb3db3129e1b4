import { useZolvantClient } from '../api-client/react/ZolvantClientContext';
import { useIsomorphicEffect } from '../live/useIsomorphicEffect';
import { useAppSelector } from '../store/hooks';
import { usernameSelector } from '../store/selectors/userSelectors';
import { useUserState } from './useUserState';

/** The latest report on the user's verification, from a channel that is listened to while the screen has the focus. */
export function useVerificationRecord<Data>(channel: `verification.${string}`): Data | null {
  const client = useZolvantClient();
  const username = useAppSelector(usernameSelector);
  const [record, setRecord] = useUserState<Data | null>(null);

  useIsomorphicEffect(() => {
    if (!username) return;
    return client.subscribe<Data | null>(channel, ({ data }) => {
      if (data) setRecord(data);
    });
  }, [client, channel, username]);

  return record;
}
