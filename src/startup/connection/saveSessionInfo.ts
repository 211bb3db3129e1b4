import type { ZolvantClient } from '../../api-client/client/ZolvantClient';
import { MMKVStorage } from '../../api-client/storage/MMKVStorage';
import type { MobileSessionsManager } from '../../api-client/storage/MobileSessionsManager';
import { IS_SWITCHING_FROM_MAIN_ACCOUNT } from '../../api-client/storage/storageKeys';
import { currencySymbolsSelector } from '../../store/selectors/inventorySelectors';
import type { AppStore } from '../../store/store';

/**
 * Stores the user of the client's session, which adds it to the saved logins. Another login may follow before the
 * answer arrives, so the session is identified by its name.
 */
export async function saveSessionInfo(
  client: ZolvantClient,
  sessionsManager: MobileSessionsManager,
  isTest: boolean,
  store: AppStore,
): Promise<void> {
  const { sessionName } = client.mainConnection;
  const [currency = 'BTC'] = currencySymbolsSelector(store.getState());
  const isFromMainAccount =
    sessionsManager.getSessionInfoAndData(sessionName)?.info.isSwitchingFromMainAccount ||
    client.getAuthData()?.accountId !== undefined ||
    MMKVStorage.getItem(IS_SWITCHING_FROM_MAIN_ACCOUNT) === 'true' ||
    undefined;
  const [{ email, username, id }, accounts = []] = await Promise.all([
    client.getAccountSummaryByCurrency({ currency, extended: true }),
    isFromMainAccount && client.getSubaccounts(),
  ]);
  // In a subaccount, the saved login keeps the name and e-mail of the main account
  const main = accounts.find(({ type }) => type === 'main');
  sessionsManager.setSessionInfo(
    {
      email: main?.email ?? email,
      username: main?.username ?? username,
      userId: id,
      isTest,
      mainUserId: main?.id,
    },
    isFromMainAccount,
    sessionName,
  );
}
