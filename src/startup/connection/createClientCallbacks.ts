import type { ClientCallbacks, ZolvantClient } from '../../api-client/client/ZolvantClient.ts';
import { describeError, errorDetails, errorReason, isSessionLostError } from '../../api-client/connection/apiErrors.ts';
import { MMKVStorage } from '../../api-client/storage/MMKVStorage.ts';
import { mobileSessionsManager } from '../../api-client/storage/MobileSessionsManager.ts';
import { IS_SWITCHING_TO_MAIN_ACCOUNT } from '../../api-client/storage/storageKeys.ts';
import { readApiKey } from '../../api-client/storage/storedApiKey.ts';
import type { WalletTypeRecord } from '../../api-client/types/account.ts';
import { requestErrorText } from '../../errors/errorDictionary';
import { claimReport, reportUnlessClaimed } from '../../errors/failureReports';
import { t } from '../../i18n/translate';
import { loadWithRetry } from '../../live/loadWithRetry';
import { withTimeout } from '../../live/withTimeout';
import { reloadApp } from '../../platform/reload/reloadApp';
import { USER_CHANGES } from '../../session/useUserData';
import { inventoryActions } from '../../store/inventory/inventorySlice';
import { isConnectedSelector } from '../../store/selectors/inventorySelectors';
import { isLoggedInSelector, userIdSelector } from '../../store/selectors/userSelectors';
import type { AppStore } from '../../store/store';
import { initializeUserData, type UserLoad } from '../../store/thunks/initializeUserData';
import { userAsyncActions } from '../../store/thunks/userAsyncActions';
import { userActions } from '../../store/user/userSlice';
import { accountSwitchMark } from './accountSwitch';
import { createSessionRecovery } from './createSessionRecovery';
import { followMarkets } from './followMarkets';
import { saveSessionInfo } from './saveSessionInfo';

/** How long the app waits for what it loads before it goes on without. */
const PATIENCE_MS = 5_000;

/** Without these nobody knows who is logged in, and with what at stake. */
const ESSENTIAL_LOADS: readonly UserLoad[] = ['fetchAccountSummary', 'fetchOrders', 'fetchPositions'];

const INVALID_CREDENTIALS = 13004;
const INVALID_PARAMS = -32602;

/** What the callbacks read and change of the app. */
export type AppBridge = {
  store: AppStore;
  /** False once the app has gone on to another client. */
  isCurrent: () => boolean;
  /** The user has passed the app's lock. */
  isAuthenticated: () => boolean;
  showError: (text: string) => void;
  setAccountSwitch: (mark: string) => void;
  setServerStatus: (status: number) => void;
  setRequestsOverLimit: (isOverLimit: boolean) => void;
  setIsConnecting: (isConnecting: boolean) => void;
  setIsLoggingIn: (isLoggingIn: boolean) => void;
  setInitialized: (isInitialized: boolean) => void;
};

/**
 * Keeps the app in step with its client: what is loaded, listened to and reported to the user at each of its events.
 */
export function createClientCallbacks(client: ZolvantClient, isTest: boolean, app: AppBridge): ClientCallbacks {
  const { store, showError, setIsConnecting, setIsLoggingIn } = app;
  const isConnected = () => app.isCurrent() && isConnectedSelector(store.getState());
  const isLoggedIn = () => isLoggedInSelector(store.getState());
  const recovery = createSessionRecovery(client, isTest, setIsLoggingIn);
  const loadMarkets = followMarkets(client, isTest, store, isConnected);
  let connections = 0;
  let logins = 0;
  let isLossReported = false;
  /** Screens may be open that belong to a user. */
  let hasUserScreens = false;

  const reportSessionLost = () => {
    if (!isLossReported) showError(t('commonScreen.common.authTokenExpired'));
    isLossReported = true;
  };

  // One function for each channel, so that a further connection doesn't listen twice.

  const onWalletType = ({ data }: { data: WalletTypeRecord }) => store.dispatch(userActions.setWalletType(data));

  const onPositionLock = ({ data }: { data: { locked: boolean } }) =>
    store.dispatch(userActions.updateIsPositionLocked(data.locked));

  const onUserLock = ({ data }: { data: { currency: string; locked: boolean } }) =>
    store.dispatch(userAsyncActions.prepareUserLockedData(data));

  /** Ends a visit to a subaccount when the app was left while it switched back. */
  async function returnToMainAccount(): Promise<void> {
    if (MMKVStorage.getItem(IS_SWITCHING_TO_MAIN_ACCOUNT) !== 'true') return;
    try {
      const [accounts, present] = await Promise.all([
        client.getSubaccounts(),
        client.getAccountSummaryByCurrency({ currency: 'BTC', extended: true }),
      ]);
      const main = accounts.find(({ type }) => type === 'main');
      // another reload would be for nothing
      if (main && main.id !== present.id) await client.loginToSubaccount({ accountId: main.id });
    } finally {
      MMKVStorage.setItem(IS_SWITCHING_TO_MAIN_ACCOUNT, 'false');
    }
  }

  /** Loads all that belongs to the user, and again what he can't do without, as long as it fails. */
  function loadUser(isWanted: () => boolean): Promise<unknown> {
    let missing: UserLoad[] | undefined;
    const loadData = async () => {
      // what changes between the answer and the first notification would be missed
      await client.subscriptionManagers.settled(USER_CHANGES);
      if (!isWanted()) return;
      // Who reads of the first failure needn't hear of the others
      missing = await store.dispatch(initializeUserData(true, missing, missing && claimReport));
      const isEssential = (load: UserLoad) => ESSENTIAL_LOADS.includes(load);
      if (missing.some(isEssential)) throw new Error(missing.join(', '));
    };
    const saveInfo = () => saveSessionInfo(client, mobileSessionsManager, isTest, store);
    return Promise.all([
      loadWithRetry(client.timer, 'Loading the user', loadData, isWanted),
      loadWithRetry(client.timer, 'Saving the session', saveInfo, isWanted),
    ]);
  }

  /** The next start leaves the session alone. */
  async function expireStoredSession(): Promise<void> {
    const session = await mobileSessionsManager.getCurrentSessionData();
    if (session) await mobileSessionsManager.setSessionData(session[0], { ...session[1], expires_in: 0 });
  }

  /** For steps that don't decide on those after them. */
  async function attempt(what: string, step: () => unknown): Promise<void> {
    try {
      await step();
    } catch (error) {
      console.error(`${what} failed:`, describeError(error));
    }
  }

  /** A loss for good is reported once for all requests; a session that is back doesn't bring back the request. */
  const textOfLostSession = async (text: string | null) =>
    (await recovery.recover()) !== 'refused' ? text && t('commonScreen.error.notCarriedOut') : '';

  async function onLogin(): Promise<void> {
    const login = ++logins;
    const isWanted = () => login === logins && app.isCurrent() && client.getAuthData() !== null;
    isLossReported = false;
    hasUserScreens = true;
    setIsLoggingIn(true);
    await withTimeout(PATIENCE_MS, attempt('The return to the main account', returnToMainAccount));
    setIsConnecting(false);
    client.subscribe('user.wallet_type', onWalletType);
    client.subscribe('user.position_lock', onPositionLock);
    client.subscribe('user.lock', onUserLock);
    if (isWanted()) await withTimeout(PATIENCE_MS, loadUser(isWanted));
    if (login === logins) setIsLoggingIn(false);
    app.setInitialized(true);
  }

  function endUserScreens(): void {
    if (hasUserScreens) store.dispatch(userActions.countLogout());
    hasUserScreens = false;
  }

  /** With a key, the app logs in again. */
  const mayReturn = (reason: string | undefined) =>
    reason === 'session_drop' && !!readApiKey(userIdSelector(store.getState()));

  return {
    onConnect: async ({ country }) => {
      // what follows reads and listens for the session, if there is one
      await recovery.settled();
      connections++;
      setIsConnecting(true);
      store.dispatch(inventoryActions.setConnectionState(true));
      app.setRequestsOverLimit(false);
      app.setServerStatus(200);
      if (country) store.dispatch(userActions.setCountryCode(country));
      await withTimeout(PATIENCE_MS, loadMarkets());
    },

    onDisconnect: async ({ type }, reason) => {
      const connectionsBefore = connections;
      setIsConnecting(false);
      if (reason === 'over_limit') app.setRequestsOverLimit(true);
      store.dispatch(type === 'public' ? inventoryActions.setPricesLost() : inventoryActions.setConnectionState(false));
      // the app itself has done with this client
      if (reason === 'clean') return;
      await attempt('Asking for the status', async () => {
        const { status } = await client.getServerStatus();
        // a late answer says nothing about the connection after it
        if (app.isCurrent() && connections === connectionsBefore) app.setServerStatus(status);
      });
    },

    onAnonymous: async () => {
      setIsConnecting(false);
      app.setInitialized(true);
      if (client.getAuthData()) return;
      if (!client.mainConnection.hasUser) return endUserScreens();
      // The session ran out while the connection was down.
      if ((await recovery.recover()) !== 'refused') return;
      reportSessionLost();
      client.mainConnection.endUser();
    },

    onLogin,

    onLoginToSubaccount: () => {
      // A switch that goes on at a start must not let anybody in
      if (app.isAuthenticated()) app.setAccountSwitch(accountSwitchMark());
      setIsLoggingIn(true);
      setTimeout(reloadApp, 0);
      // should the app still be there, it goes on as the other account
      client.timer.set('missed_reload', 'timeout', onLogin, PATIENCE_MS);
    },

    onAccountNotStored: () => showError(t('commonScreen.error.notCarriedOut')),

    onUserReplaced: () => void store.dispatch(userActions.clearUserData()),

    onLogout: (reason) => {
      logins++;
      setIsLoggingIn(false);
      const isOver = !mayReturn(reason);
      store.dispatch(userActions.clearUserData());
      if (isOver) endUserScreens();
    },

    onUnauthorized: async (_, error) => {
      const stayLoggedIn = !isSessionLostError(error) || (await recovery.recover()) !== 'refused';
      if (!stayLoggedIn) reportSessionLost();
      return { stayLoggedIn };
    },

    onRequestError: ({ message, response: { error } }) => {
      if (error.code === INVALID_PARAMS && errorReason(error) === 'session_not_found') {
        void attempt('Marking the session as expired', expireStoredSession);
      }
      const hasInvalidScope = errorDetails(error).invalid === 'scope_or_secret';
      if (error.code === INVALID_CREDENTIALS && hasInvalidScope) {
        if (!isLoggedIn()) return;
        isLossReported = true;
        showError(t('common.scopesOfTheAccountHaveBeenChanged'));
        void client.mainConnection.endSession();
        return;
      }
      console.info(`${message.method} failed: ${describeError(error)}`);
      const text = requestErrorText(error, message);
      reportUnlessClaimed(error, isSessionLostError(error) ? textOfLostSession(text) : text, showError);
    },
  };
}
