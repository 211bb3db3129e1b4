import type { ClientCallbacks, ZolvantClient } from '../../api-client/client/ZolvantClient.ts';
import { describeError, errorDetails, errorReason } from '../../api-client/connection/apiErrors.ts';
import { MMKVStorage } from '../../api-client/storage/MMKVStorage.ts';
import { mobileSessionsManager } from '../../api-client/storage/MobileSessionsManager.ts';
import { IS_SWITCHING_ACCOUNT, IS_SWITCHING_TO_MAIN_ACCOUNT } from '../../api-client/storage/storageKeys.ts';
import type { SubaccountRecord, WalletTypeRecord } from '../../api-client/types/account.ts';
import type { JsonRpcError } from '../../api-client/types/errors.ts';
import { requestErrorText } from '../../errors/errorDictionary';
import { reportUnlessClaimed } from '../../errors/failureReports';
import { t } from '../../i18n/translate';
import { ZolvantTypes } from '../../model/instruments/ZolvantTypes.ts';
import { reloadApp } from '../../platform/reload/reloadApp';
import { inventoryActions } from '../../store/inventory/inventorySlice';
import { currencySymbolsSelector, isConnectedSelector } from '../../store/selectors/inventorySelectors';
import { isLoggedInSelector } from '../../store/selectors/userSelectors';
import type { AppStore } from '../../store/store';
import { addComboDetails, initAllCombos } from '../../store/thunks/comboDetails';
import { initializeUserData } from '../../store/thunks/initializeUserData';
import { userAsyncActions } from '../../store/thunks/userAsyncActions';
import { userActions } from '../../store/user/userSlice';
import { accountSwitchMark } from './accountSwitch';
import { createSessionRecovery } from './createSessionRecovery';
import { fetchInstruments, getInventory } from './getInventory';

const REFRESH_TIMER = 'refresh_instruments';
const REFRESH_PAUSE_MS = 500;
const CLOSING_PAUSE_MS = 100;

const UNAUTHORIZED = 13009;
const INVALID_CREDENTIALS = 13004;
const INVALID_PARAMS = -32602;

/** The exchange no longer knows the session, though the app still holds it. */
const isSessionLost = (error: JsonRpcError): boolean =>
  error.code === UNAUTHORIZED && ['session_not_found', 'invalid_token'].includes(errorReason(error) ?? '');

/** What the callbacks read and change of the app. */
export type AppBridge = {
  store: AppStore;
  /** False once the app has gone on to another client. */
  isCurrent: () => boolean;
  /** The user has passed the app's lock. */
  isAuthenticated: () => boolean;
  showError: (text: string) => void;
  saveSetting: (key: string, value: string) => void;
  setServerStatus: (status: number) => void;
  setRequestsOverLimit: (isOverLimit: boolean) => void;
  setIsConnecting: (isConnecting: boolean) => void;
  setIsLoggingIn: (isLoggingIn: boolean) => void;
  setInitialized: (isInitialized: boolean) => void;
};

type InstrumentStateChange = { instrument_name: string; state: string };

/** Keeps the app in step with its client: what is loaded, listened to and told to the user at each of its events. */
export function createClientCallbacks(client: ZolvantClient, isTest: boolean, app: AppBridge): ClientCallbacks {
  const { store, showError, setIsConnecting, setIsLoggingIn } = app;
  const isConnected = () => app.isCurrent() && isConnectedSelector(store.getState());
  const isLoggedIn = () => isLoggedInSelector(store.getState());
  const recovery = createSessionRecovery(client, isTest, { isLoggedIn, setIsLoggingIn });
  let connections = 0;
  let logins = 0;
  let isLossTold = false;

  const tellLoss = () => {
    if (!isLossTold) showError(t('commonScreen.common.authTokenExpired'));
    isLossTold = true;
  };

  // One function for each channel, so that a further connection doesn't listen twice.

  const refreshInstruments = async () => {
    try {
      const instruments = await fetchInstruments(client, !isTest);
      if (isConnected()) store.dispatch(inventoryActions.updateInstrumentsList(instruments));
    } catch (error) {
      console.error('error in fetchAndUpdateInstrumentsList', describeError(error));
    }
  };

  // An expiry closes and lists hundreds of instruments at once; each update of the store costs every list on screen.
  const closed: string[] = [];
  const removeSoon = (name: string) => {
    closed.push(name);
    if (closed.length > 1) return;
    setTimeout(() => store.dispatch(inventoryActions.removeInstruments(closed.splice(0))), CLOSING_PAUSE_MS);
  };

  const onInstrumentState = ({ data }: { data?: InstrumentStateChange | null }) => {
    if (!data) return;
    const { instrument_name: name, state } = data;
    const isNew = state === 'created' || state === 'started';
    if (state === 'closed') removeSoon(name);
    if (isNew) client.timer.set(REFRESH_TIMER, 'timeout', refreshInstruments, REFRESH_PAUSE_MS);
    if (!ZolvantTypes.isComboInstrument(name)) return;
    if (isNew) void store.dispatch(addComboDetails(name));
    else if (state === 'deactivated') store.dispatch(inventoryActions.removeComboDetails(name));
  };

  const onWalletType = ({ data }: { data: WalletTypeRecord }) => store.dispatch(userActions.setWalletType(data));

  const onPositionLock = ({ data }: { data: { locked: boolean } }) =>
    store.dispatch(userActions.updateIsPositionLocked(data.locked));

  const onUserLock = ({ data }: { data: { currency: string; locked: boolean } }) =>
    store.dispatch(userAsyncActions.prepareUserLockedData(data));

  const findMainAccount = async (): Promise<SubaccountRecord | undefined> =>
    (await client.getSubaccounts()).find(({ type }) => type === 'main');

  /** Ends a visit to a subaccount when the app was left while it switched back. */
  async function returnToMainAccount(): Promise<void> {
    if (MMKVStorage.getItem(IS_SWITCHING_TO_MAIN_ACCOUNT) !== 'true') return;
    try {
      const main = await findMainAccount();
      if (main) await client.loginToSubaccount({ accountId: main.id });
    } finally {
      MMKVStorage.setItem(IS_SWITCHING_TO_MAIN_ACCOUNT, 'false');
    }
  }

  async function saveSessionInfo(): Promise<void> {
    const [currency = 'BTC'] = currencySymbolsSelector(store.getState());
    const { email, username, id } = await client.getAccountSummaryByCurrency({ currency, extended: true });
    const info = { email, username, userId: id, isTest };
    const [name] = (await mobileSessionsManager.getCurrentSessionData()) ?? [];
    const stored = name ? mobileSessionsManager.getSessionInfoAndData(name)?.info : undefined;
    if (!stored?.isSwitchingFromMainAccount) return mobileSessionsManager.setSessionInfo(info);
    // the saved login stays that of the main account
    const main = await findMainAccount();
    const { username: mainName = username, email: mainEmail = email } = main ?? {};
    mobileSessionsManager.setSessionInfo({ ...info, username: mainName, email: mainEmail }, true);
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
    (await recovery.recover()) ? text && t('commonScreen.error.notCarriedOut') : '';

  const onLogout = () => {
    store.dispatch(userActions.clearUserData());
  };

  return {
    onConnect: async ({ country }) => {
      // what follows reads and listens for the session, if there is one
      await recovery.settled();
      const connection = ++connections;
      setIsConnecting(true);
      store.dispatch(inventoryActions.setConnectionState(true));
      app.setRequestsOverLimit(false);
      app.setServerStatus(200);
      await attempt('Loading the markets', async () => {
        if (country) store.dispatch(userActions.setCountryCode(country));
        const inventory = await getInventory(client, !isTest);
        // the next connection loads its own
        if (connection !== connections || !isConnected()) return;
        store.dispatch(inventoryActions.setInventory(inventory));
        void store.dispatch(initAllCombos());
        client.subscribe('instrument.state.any.any', onInstrumentState);
      });
    },

    onDisconnect: async (_, reason) => {
      const connectionsBefore = connections;
      setIsConnecting(false);
      if (reason === 'over_limit') app.setRequestsOverLimit(true);
      store.dispatch(inventoryActions.setConnectionState(false));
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
      // The session ran out while the line was down.
      if (!isLoggedIn() || client.getAuthData() || (await recovery.recover())) return;
      tellLoss();
      onLogout();
    },

    onLogin: async () => {
      const login = ++logins;
      isLossTold = false;
      setIsLoggingIn(true);
      await attempt('The return to the main account', returnToMainAccount);
      setIsConnecting(false);
      await store.dispatch(initializeUserData(true));
      client.subscribe('user.wallet_type', onWalletType);
      client.subscribe('user.position_lock', onPositionLock);
      client.subscribe('user.lock', onUserLock);
      await attempt('Saving the session', saveSessionInfo);
      if (login === logins) setIsLoggingIn(false);
      app.setInitialized(true);
    },

    onLoginToSubaccount: () => {
      // A switch that goes on at a start must not let anybody in
      if (app.isAuthenticated()) app.saveSetting(IS_SWITCHING_ACCOUNT, accountSwitchMark());
      setTimeout(reloadApp, 0);
    },

    onAccountNotStored: () => showError(t('commonScreen.error.notCarriedOut')),

    onLogout,

    onUnauthorized: async (_, error) => {
      const stayLoggedIn = !isSessionLost(error) || (await recovery.recover());
      if (!stayLoggedIn) tellLoss();
      return { stayLoggedIn };
    },

    onRequestError: ({ message, response: { error } }) => {
      if (error.code === INVALID_PARAMS && errorReason(error) === 'session_not_found') {
        void attempt('Marking the session as expired', expireStoredSession);
      }
      const hasInvalidScope = errorDetails(error).invalid === 'scope_or_secret';
      if (error.code === INVALID_CREDENTIALS && hasInvalidScope) {
        if (!isLoggedIn()) return;
        isLossTold = true;
        onLogout();
        showError(t('common.scopesOfTheAccountHaveBeenChanged'));
        return;
      }
      console.info(`${message.method} failed: ${describeError(error)}`);
      const text = requestErrorText(error, message);
      reportUnlessClaimed(error, isSessionLost(error) ? textOfLostSession(text) : text, showError);
    },
  };
}
