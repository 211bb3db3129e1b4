import { timeLeftMs } from '../api-client/auth/SessionConnection';
import { useZolvantClient } from '../api-client/react/ZolvantClientContext';
import { mobileSessionsManager } from '../api-client/storage/MobileSessionsManager';
import { useEnvironment } from '../config/EnvironmentContext';
import { reportError } from '../errors/reportError';
import type { MessageId } from '../i18n/messages/en';
import { useLocalAuthState } from '../session/LocalAuthStateContext';
import { useServerStatus } from '../startup/connection/ServerStatusContext';
import { useAppSelector } from '../store/hooks';
import { isUserConnectedSelector } from '../store/selectors/inventorySelectors';

/** Whether the next connection will restore a saved login. */
function hasSavedLogin(isTestnet: boolean): boolean {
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
 * Says why a saved login hasn't been restored yet, while nobody is logged in. Undefined for visitors.
 * Show it wherever visitors are asked to log in: a slow or closed exchange would make users believe that they were
 * logged out.
 */
export function usePendingLoginText(): MessageId | undefined {
  const { mainConnection } = useZolvantClient();
  const { isTestnet } = useEnvironment();
  const { serverStatus } = useServerStatus();
  const { isConnecting } = useLocalAuthState();
  const isConnected = useAppSelector(isUserConnectedSelector);

  const isOpen = isConnected && !isConnecting;
  const isExpected = mainConnection.hasUser || (!isOpen && hasSavedLogin(isTestnet));
  if (!isExpected) return undefined;
  const isInMaintenance = !isConnected && (serverStatus === 502 || serverStatus === 503);
  return isInMaintenance ? 'appStatus.maintenance.description' : 'homeScreen.welcomeToZolvant.connecting';
}
