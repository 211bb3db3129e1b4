import { useCallback, useEffect, useLayoutEffect } from 'react';
import { useZolvantClient } from '../../api-client/react/ZolvantClientContext';
import { MMKVStorage } from '../../api-client/storage/MMKVStorage';
import { sessionDataKey } from '../../api-client/storage/MobileSessionsManager';
import { useAppState } from '../../platform/app-state/appState';
import { reloadApp } from '../../platform/reload/reloadApp';
import { onChangeInOtherTab } from '../../platform/storage/onChangeInOtherTab';
import { isSignedOutElsewhere } from '../../session/sign-out/signOutMark';

/** Logs this browser tab out when another one has ended all logins, and with them turned off the lock. */
export function useFollowSignOut(): void {
  const client = useZolvantClient();
  const appState = useAppState();

  const follow = useCallback(() => {
    if (!isSignedOutElsewhere()) return;
    const { mainConnection } = client;
    client.clean();
    mainConnection.endUser();
    // Refreshed tokens that arrived just before have stored the login again. The list of logins may be newer than this tab
    MMKVStorage.deleteItem(sessionDataKey(mainConnection.sessionName), true);
    void reloadApp();
  }, [client]);

  useEffect(() => onChangeInOtherTab(follow), [follow]);
  // A tab that slept may have missed the change
  // biome-ignore lint/correctness/useExhaustiveDependencies: each return to the app counts
  useLayoutEffect(follow, [follow, appState]);
}
