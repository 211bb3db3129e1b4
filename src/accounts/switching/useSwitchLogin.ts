import type { ZolvantClient } from '../../api-client/client/ZolvantClient';
import { MMKVStorage } from '../../api-client/storage/MMKVStorage';
import { mobileSessionsManager } from '../../api-client/storage/MobileSessionsManager';
import type { SessionInfoRecord } from '../../api-client/storage/sessionTypes';
import { IS_SWITCHING_TO_MAIN_ACCOUNT } from '../../api-client/storage/storageKeys';
import { useEnvironment } from '../../config/EnvironmentContext';
import { reloadApp } from '../../platform/reload/reloadApp';
import { useVirtualZolvantClient } from '../../startup/connection/useVirtualZolvantClient';
import { resumeLogin } from './resumeLogin';

type Outcome =
  | 'reloading'
  /** The exchange accepts neither the session nor a key any more: the user has to log in again. */
  | 'refused'
  /** Nothing has changed; the user may try again. */
  | 'failed';

/**
 * Switches to another saved login. A second client tries it first, so that the app and the device stay with the current
 * login until the reload, or if anything fails before.
 */
export function useSwitchLogin(isCancelled: () => boolean): (name: string) => Promise<Outcome> {
  const production = useVirtualZolvantClient(false, true);
  const test = useVirtualZolvantClient(true, true);
  const { isTestnet, setTestnet } = useEnvironment();

  const enter = async (client: ZolvantClient, { isTest, isSwitchingFromMainAccount }: SessionInfoRecord) => {
    const [nameBefore = ''] = (await mobileSessionsManager.getCurrentSessionData()) ?? [];
    const tokens = client.getAuthData();
    if (isCancelled() || !tokens) return false;
    if (isTest !== isTestnet && !setTestnet(isTest, true)) return false;
    if (isSwitchingFromMainAccount) MMKVStorage.setItem(IS_SWITCHING_TO_MAIN_ACCOUNT, 'true');
    void mobileSessionsManager.setSessionData(client.mainConnection.sessionName, tokens);
    if (await reloadApp()) return true;
    mobileSessionsManager.selectSession(mobileSessionsManager.getSessionInfoAndData(nameBefore) && nameBefore);
    MMKVStorage.setItem(IS_SWITCHING_TO_MAIN_ACCOUNT, 'false');
    if (isTest !== isTestnet) setTestnet(isTestnet, true);
    return false;
  };

  return async (name) => {
    const login = mobileSessionsManager.getSessionInfoAndData(name)?.info;
    if (!login || !MMKVStorage.hasRoom(true)) return 'failed';
    const { virtualZolvantClient: client, connectVirtualZolvantClient } = login.isTest ? test : production;
    await connectVirtualZolvantClient();
    const renewal = client.mainConnection.isOpen ? await resumeLogin(client, login) : 'undecided';
    if (renewal === 'renewed' && (await enter(client, login))) return 'reloading';
    client.clean();
    return renewal === 'refused' ? 'refused' : 'failed';
  };
}
