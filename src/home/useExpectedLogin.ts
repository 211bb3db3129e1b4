import { timeLeftMs } from '../api-client/auth/SessionConnection.ts';
import { useZolvantClient } from '../api-client/react/ZolvantClientContext';
import { mobileSessionsManager } from '../api-client/storage/MobileSessionsManager.ts';
import { useEnvironment } from '../config/EnvironmentContext';
import { reportError } from '../errors/reportError';
import { useLocalAuthState } from '../session/LocalAuthStateContext';
import { useServerStatus } from '../startup/connection/ServerStatusContext';
import { useAppSelector } from '../store/hooks';
import { isUserConnectedSelector } from '../store/selectors/inventorySelectors';

/** Whether the next connection takes up a login that the device keeps. */
function keepsLogin(isTestnet: boolean): boolean {
  try {
    const current = mobileSessionsManager.getActiveSessionsInfo().find(({ isCurrent }) => isCurrent);
    const session = current?.isTest === isTestnet && mobileSessionsManager.getSessionInfoAndData(current.name);
    return !!session && timeLeftMs(session.data) > 0;
  } catch (error) {
    reportError('The saved login was not read', error);
    return false;
  }
}

/**
 * While nobody is logged in: what keeps a login back that is there already. Nothing for a visitor. A slow or closed
 * exchange would otherwise make its users believe that they were logged out.
 */
export function useExpectedLogin(): 'connecting' | 'maintenance' | undefined {
  const { mainConnection } = useZolvantClient();
  const { isTestnet } = useEnvironment();
  const { serverStatus } = useServerStatus();
  const { isConnecting } = useLocalAuthState();
  const isConnected = useAppSelector(isUserConnectedSelector);

  const isOpen = isConnected && !isConnecting;
  const isExpected = mainConnection.hasUser || (!isOpen && keepsLogin(isTestnet));
  if (!isExpected) return undefined;
  return !isConnected && (serverStatus === 502 || serverStatus === 503) ? 'maintenance' : 'connecting';
}
