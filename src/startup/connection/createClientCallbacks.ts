import type { ClientCallbacks, ZolvantClient } from '../../api-client/client/ZolvantClient';
import { describeError, errorDetails, errorReason, isSessionLostError } from '../../api-client/connection/apiErrors';
import { MMKVStorage } from '../../api-client/storage/MMKVStorage';
import { mobileSessionsManager } from '../../api-client/storage/MobileSessionsManager';
import { IS_SWITCHING_TO_MAIN_ACCOUNT } from '../../api-client/storage/storageKeys';
import { readApiKey } from '../../api-client/storage/storedApiKey';
import type { WalletTypeRecord } from '../../api-client/types/account';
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

/** How long the start and a login wait for a load before they continue without it. */
const LOAD_TIMEOUT_MS = 5_000;

/** Retried until they succeed: without them, the user, their orders and their positions are unknown. */
const ESSENTIAL_LOADS: readonly UserLoad[] = ['fetchAccountSummary', 'fetchOrders', 'fetchPositions'];

const INVALID_CREDENTIALS = 13004;
const INVALID_PARAMS = -32602;

/** The parts of the app that the callbacks read and change. */
export type AppBridge = {
  store: AppStore;
  /** False once the app uses another client. */
  isCurrent: () => boolean;
  /** The user has unlocked the app. */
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
 * Handles the client's events for the app: loads data, subscribes to channels and reports problems to the user.
 */
export function createClientCallbacks(client: ZolvantClient, isTest: boolean, app: AppBridge): ClientCallbacks {
  const { store, showError, setIsConnecting, setIsLoggingIn } = app;
  const isConnected = () => app.isCurrent() && isConnectedSelector(store.getState());
  const isLoggedIn = () => isLoggedInSelector(store.getState());
  const getUserId = () => userIdSelector(store.getState());
  const recovery = createSessionRecovery(client, isTest, setIsLoggingIn, getUserId);
  const loadMarkets = followMarkets(client, isTest, store, isConnected);
  let connections = 0;
  let logins = 0;
  /** Nobody has logged in since the app started. */
  let isStarting = true;
  let isLossReported = false;
  /** Screens of a logged-in user may be open. */
  let hasUserScreens = client.mainConnection.hasUser;

  const reportSessionLost = () => {
    if (!isLossReported) showError(t('commonScreen.common.authTokenExpired'));
    isLossReported = true;
  };

  // Defined once, so that a reconnect doesn't subscribe a second listener

  const onWalletType = ({ data }: { data: WalletTypeRecord | null }) =>
    data && store.dispatch(userActions.setWalletType(data));

  const onPositionLock = ({ data }: { data: { locked: boolean } | null }) =>
    data && store.dispatch(userActions.updateIsPositionLocked(data.locked));

  const onUserLock = ({ data }: { data: { currency: string; locked: boolean } | null }) =>
    data && store.dispatch(userAsyncActions.prepareUserLockedData(data));

  /** Completes a switch back to the main account if the app was closed during it. */
  async function returnToMainAccount(): Promise<void> {
    if (MMKVStorage.getItem(IS_SWITCHING_TO_MAIN_ACCOUNT) !== 'true') return;
    try {
      const [accounts, present] = await Promise.all([
        client.getSubaccounts(),
        client.getAccountSummaryByCurrency({ currency: 'BTC', extended: true }),
      ]);
      const main = accounts.find(({ type }) => type === 'main');
      // Already there: avoid another reload
      if (main && main.id !== present.id) await client.loginToSubaccount({ accountId: main.id });
    } finally {
      MMKVStorage.setItem(IS_SWITCHING_TO_MAIN_ACCOUNT, 'false');
    }
  }

  /** Loads all data of the user, and retries the essential ones until they succeed. */
  function loadUser(isWanted: () => boolean): Promise<unknown> {
    let missing: UserLoad[] | undefined;
    const loadData = async () => {
      // Subscribe first, or changes between the answer and the first notification would be missed
      await client.subscriptionManagers.settled(USER_CHANGES);
      if (!isWanted()) return;
      // The first failure has been reported; retries fail silently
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

  /** Marks the stored session as expired, so that the next start doesn't restore it. */
  async function expireStoredSession(): Promise<void> {
    const session = await mobileSessionsManager.getCurrentSessionData();
    // Another page of the app may have made a different login current
    if (session?.[0] !== client.mainConnection.sessionName) return;
    await mobileSessionsManager.setSessionData(session[0], { ...session[1], expires_in: 0 });
  }

  /** Runs a step whose failure is only logged. */
  async function attempt(what: string, step: () => unknown): Promise<void> {
    try {
      await step();
    } catch (error) {
      console.error(`${what} failed:`, describeError(error));
    }
  }

  /**
   * The text for a request that failed because the session was lost. If the session is recovered, the user has to
   * repeat the request. If not, the text is empty, since the end of the session is reported once for all requests.
   */
  const textOfLostSession = async (text: string | null) =>
    (await recovery.recover()) !== 'refused' ? text && t('commonScreen.error.notCarriedOut') : '';

  async function onLogin(): Promise<void> {
    const login = ++logins;
    const isWanted = () => login === logins && app.isCurrent() && client.getAuthData() !== null;
    isLossReported = false;
    hasUserScreens = true;
    setIsLoggingIn(true);
    // Later, another tab of the app may be about to restart for such a switch
    if (isStarting) await withTimeout(LOAD_TIMEOUT_MS, attempt('The return to the main account', returnToMainAccount));
    isStarting = false;
    setIsConnecting(false);
    client.subscribe('user.wallet_type', onWalletType);
    client.subscribe('user.position_lock', onPositionLock);
    client.subscribe('user.lock', onUserLock);
    if (isWanted()) await withTimeout(LOAD_TIMEOUT_MS, loadUser(isWanted));
    if (login === logins) setIsLoggingIn(false);
    app.setInitialized(true);
  }

  return {
    onConnect: async ({ country }) => {
      // The loads and subscriptions below need to know whether there is a session
      await recovery.settled();
      connections++;
      setIsConnecting(true);
      store.dispatch(inventoryActions.setConnectionState(true));
      app.setRequestsOverLimit(false);
      app.setServerStatus(200);
      if (country) store.dispatch(userActions.setCountryCode(country));
      await withTimeout(LOAD_TIMEOUT_MS, loadMarkets());
    },

    onDisconnect: async ({ type }, reason) => {
      const connectionsBefore = connections;
      setIsConnecting(false);
      if (reason === 'over_limit') app.setRequestsOverLimit(true);
      store.dispatch(type === 'public' ? inventoryActions.setPricesLost() : inventoryActions.setConnectionState(false));
      // The app no longer uses this client
      if (reason === 'clean') return;
      await attempt('Asking for the status', async () => {
        const { status } = await client.getServerStatus();
        // Ignore a late answer if there is a new connection already
        if (app.isCurrent() && connections === connectionsBefore) app.setServerStatus(status);
      });
    },

    onAnonymous: async () => {
      setIsConnecting(false);
      app.setInitialized(true);
      if (client.getAuthData() || !client.mainConnection.hasUser) return;
      // The session expired while the connection was down
      if ((await recovery.recover()) !== 'refused') return;
      reportSessionLost();
      client.mainConnection.endUser();
    },

    onLogin,

    onLoginToSubaccount: () => {
      // A switch that is completed at the next start must not skip the lock
      if (app.isAuthenticated()) app.setAccountSwitch(accountSwitchMark());
      setIsLoggingIn(true);
      setTimeout(reloadApp, 0);
      // If the reload doesn't happen, continue in the new account
      client.timer.set('missed_reload', 'timeout', onLogin, LOAD_TIMEOUT_MS);
    },

    onAccountNotStored: () => showError(t('commonScreen.error.notCarriedOut')),

    onUserReplaced: () => void store.dispatch(userActions.clearUserData()),

    // The app logs in again by itself, with the stored API key
    canLogInAgain: () => !!readApiKey(getUserId()),

    onLogout: () => {
      logins++;
      setIsLoggingIn(false);
      store.dispatch(userActions.clearUserData());
      if (hasUserScreens) store.dispatch(userActions.countLogout());
      hasUserScreens = false;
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
