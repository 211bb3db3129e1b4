import { AuthenticatedConnection } from '../auth/AuthenticatedConnection.ts';
import type {
  ApiKeyParams,
  AuthCallbacks,
  AuthenticateParams,
  AuthPlugins,
  OAuthTokenParams,
} from '../auth/authTypes.ts';
import { describeError } from '../connection/apiErrors.ts';
import { assertConnectionTypeIsMainOrPublic, Connection } from '../connection/Connection.ts';
import type {
  ConnectionDetails,
  ErrorLogEntry,
  FetchRequest,
  Logger,
  MessageOptions,
  MessageParams,
  RestAnswer,
} from '../connection/connectionTypes.ts';
import { fetchJson, fetchWithin } from '../connection/fetchJson.ts';
import {
  type ChannelCallback,
  type SubscribeOptions,
  SubscriptionManagers,
} from '../connection/SubscriptionManagers.ts';
import { Timer } from '../connection/Timer.ts';
import { HEARTBEAT_METHOD } from '../connection/wire.ts';
import { ClientCalls, longestWaits } from '../methods/callTable.ts';
import type { Send } from '../methods/sentMethods.ts';
import type { ClientDetails, HelloRecord, TokenSetRecord } from '../types/tokens.ts';
import type { ConnectionParams, DiscoveredEndpoints, GetConnectionDetails } from './connectionDetails.ts';

const STATUS_TIMEOUT_MS = 3_000;
const DISCOVERY_TIMEOUT_MS = 5_000;

type OwnConnectionType = 'main' | 'public';

/** The client's events, for the app. */
export type ClientCallbacks = Omit<AuthCallbacks, 'onConnect' | 'onSubscriptionData' | 'onSessionStarted'> & {
  /** Both connections are up. Afterwards comes either `onLogin` or `onAnonymous`. */
  onConnect?: (event: { details: ConnectionDetails; country?: string }) => unknown;
};

export type ClientSetup = {
  callbacks: ClientCallbacks;
  getConnectionDetails: GetConnectionDetails;
  plugins: AuthPlugins;
  clientDetails: ClientDetails;
  /** Starts without restoring the device's session. */
  skipRestoreSession?: boolean;
};

/**
 * The app's client for the exchange. It has a main connection for the user's session and all requests, and a public one
 * for public channels. Besides the methods below, it has one for each row of the call table. It is complete on purpose,
 * though the app doesn't use all of it.
 */
export class ZolvantClient extends ClientCalls {
  readonly timer = new Timer();
  originalClientCallbacks: ClientCallbacks = {};
  /** The main connection has restored a session, and `onLogin` is still to be called for it. */
  callLoggedIn = false;
  readonly connectionState = { main: false, public: false };
  onConnectCalled = false;
  skipRestoreSession = false;
  readonly logger: Logger | undefined;
  readonly mainConnection: AuthenticatedConnection;
  readonly publicConnection: Connection;
  readonly subscriptionManagers: SubscriptionManagers;
  clientDetails: ClientDetails | undefined;
  country: string | undefined;
  /** Number of breaks, by which a handshake notices that its connection is gone. */
  private readonly breaks = { main: 0, public: 0 };

  constructor(logger?: Logger) {
    const mainConnection = new AuthenticatedConnection(logger);
    super(mainConnection);
    this.logger = logger;
    this.mainConnection = mainConnection;
    this.publicConnection = new Connection(logger);
    this.mainConnection.longestWaits = longestWaits;
    this.subscriptionManagers = new SubscriptionManagers({
      mainConnection,
      publicSubConnection: this.publicConnection,
      mayRead: (channel) => mainConnection.mayRead(channel),
    });
  }

  init({ callbacks, getConnectionDetails, plugins, clientDetails, skipRestoreSession = false }: ClientSetup): void {
    this.log('init()');
    this.originalClientCallbacks = callbacks;
    this.clientDetails = clientDetails;
    this.skipRestoreSession = skipRestoreSession;
    const connectionCallbacks: AuthCallbacks = {
      ...callbacks,
      onSubscriptionData: (message) => this.subscriptionManagers.handleSubscriptions(message),
      onSessionStarted: () => this.subscriptionManagers.restartPrivateChannels(),
      onDisconnect: (details, reason) => this.onDisconnect(details, reason),
      onConnect: ({ details }) => this.onConnect(details),
    };
    this.mainConnection.init({
      callbacks: connectionCallbacks,
      getConnectionDetails: () => getConnectionDetails('main'),
      plugins,
    });
    this.publicConnection.init({
      callbacks: connectionCallbacks,
      getConnectionDetails: () => getConnectionDetails('public'),
    });
  }

  /** Opens the connections. Resolves with the result of the first attempts; further ones follow automatically. */
  async connect<Type extends OwnConnectionType>(
    types: readonly Type[] = ['main', 'public'] as Type[],
  ): Promise<{ isConnected: boolean; details: Record<Type, boolean> }> {
    this.log('connect()');
    const results = await Promise.all(types.map((type) => this.connectionOf(type).connect()));
    return {
      isConnected: results.every(Boolean),
      details: Object.fromEntries(types.map((type, index) => [type, results[index]])) as Record<Type, boolean>,
    };
  }

  /** Checks or reopens both connections at once. For when the app comes to the foreground or the network is back. */
  wakeUp(): void {
    this.mainConnection.wakeUp();
    this.publicConnection.wakeUp();
  }

  clean(): void {
    this.timer.clearAll();
    this.mainConnection.clean();
    this.publicConnection.clean();
  }

  closeAllConnections(): void {
    this.mainConnection.disconnect();
    this.publicConnection.disconnect();
  }

  getAuthData(): TokenSetRecord | null {
    return this.mainConnection.getAuthData();
  }

  getScopeStringFromAuthData(): string | null {
    return this.mainConnection.getScopeStringFromAuthData();
  }

  getEnabledFeaturesFromAuthData(): string[] | undefined {
    return this.getAuthData()?.enabled_features;
  }

  /**
   * Subscribes to a channel; returns the function that unsubscribes. A private channel sends nothing without a session
   * that may read it.
   */
  subscribe<Data>(channel: string, callback: ChannelCallback<Data>, options?: SubscribeOptions): () => void {
    return this.subscriptionManagers.subscribe(channel, callback, options);
  }

  unsubscribe<Data>(channel: string, callback: ChannelCallback<Data>, options?: SubscribeOptions): void {
    this.subscriptionManagers.unsubscribe(channel, callback, options);
  }

  /**
   * The latest data of a subscribed channel. Undefined before the first notification, and while the channel is lost.
   */
  latest<Data>(channel: string): Data | undefined {
    return this.subscriptionManagers.latest(channel);
  }

  /** Sends any wire method on the main connection. */
  readonly send: Send = (method: string, params?: MessageParams, options?: MessageOptions) =>
    // `never` is assignable to the result type of every method
    this.mainConnection.sendMessage<never>(method, params, options);

  /** An HTTP request with the session's token. */
  fetch<Result = unknown>(request: Omit<FetchRequest, 'baseUrl'>): Promise<RestAnswer<Result> | undefined> {
    return this.mainConnection.fetch<Result>(request);
  }

  hello(clientDetails: ClientDetails | undefined, type: OwnConnectionType): Promise<HelloRecord> {
    const connection = this.connectionOf(type);
    const { silenceMs, heartbeatMs } = connection.timings;
    // An exchange that has been silent may answer heartbeats again, but not what it missed
    return connection.sendMessage<HelloRecord>('public/hello', clientDetails, { timeout: silenceMs + heartbeatMs });
  }

  test(): Promise<unknown> {
    return this.send(HEARTBEAT_METHOD);
  }

  sendWaitingRequests({ type }: ConnectionDetails): void {
    this.connectionOf(type).sendWaitingRequests();
  }

  resubscribe(details: ConnectionDetails): void {
    this.subscriptionManagers.resubscribe(details);
  }

  restoreSession(sessionName?: string) {
    return this.mainConnection.restoreSession(sessionName);
  }

  /** Gets the exchange's status over HTTP. Rejects if no answer comes within three seconds. */
  async getServerStatus(): Promise<{ status: number; resp: unknown }> {
    const url = `${this.mainConnection.getRestApiEndpoint()}/public/test`;
    // A server in maintenance often answers with a page instead of JSON
    return fetchWithin(url, STATUS_TIMEOUT_MS, async (response) => ({
      status: response.status,
      resp: await response.json().catch(() => undefined),
    }));
  }

  /** Gets the addresses to connect to from the exchange. */
  async fetchConnectionsParams({
    apiHost,
    forceInsecureProtocols,
  }: Pick<ConnectionParams, 'apiHost' | 'forceInsecureProtocols'>): Promise<DiscoveredEndpoints> {
    const url = `${forceInsecureProtocols ? 'http://' : 'https://'}${apiHost}/api/v2/public/services`;
    const { body } = await fetchJson<RestAnswer<DiscoveredEndpoints>>(url, DISCOVERY_TIMEOUT_MS);
    if (!body.result) throw body.error;
    return body.result;
  }

  /** Failed requests of both connections, the oldest first. */
  getErrorLogs(): ErrorLogEntry[] {
    const entries = [...this.mainConnection.getErrorLogs(), ...this.publicConnection.getErrorLogs()];
    return entries.sort((a, b) => (a.requestTimestamp ?? 0) - (b.requestTimestamp ?? 0));
  }

  log(text: string): void {
    this.logger?.(new Date(), `[ZolvantClient] ${text}`);
  }

  logout() {
    return this.mainConnection.logout();
  }

  loginHello(params: MessageParams) {
    return this.mainConnection.loginHello(params);
  }

  loginAuthenticate(params: AuthenticateParams) {
    return this.mainConnection.loginAuthenticate(params);
  }

  loginByApiKey(params: ApiKeyParams, options?: { isSameUser?: boolean }) {
    return this.mainConnection.loginByApiKey(params, options);
  }

  loginToSubaccount(params: { accountId: number }) {
    return this.mainConnection.loginToSubaccount(params);
  }

  initiateOAuth(params: MessageParams) {
    return this.mainConnection.initiateOAuth(params);
  }

  getOAuthToken(params: OAuthTokenParams) {
    return this.mainConnection.getOAuthToken(params);
  }

  registerOAuth<Result = unknown>(params: MessageParams & { scope?: string }) {
    return this.mainConnection.registerViaOAuth<Result>(params);
  }

  getOktaRedirectUrl() {
    return this.mainConnection.getOktaRedirectUrl();
  }

  authByOkta(params: { state_code: string; authorization_code: string; scope?: string }) {
    return this.mainConnection.authByOkta(params);
  }

  changePassword<Result extends Partial<TokenSetRecord>>(params: MessageParams) {
    return this.mainConnection.changePassword<Result>(params);
  }

  activateSecurityKey<Result extends Partial<TokenSetRecord>>(params: MessageParams) {
    return this.mainConnection.activateSecurityKey<Result>(params);
  }

  activateSecurityKeyForOAuthRegistration<Result = unknown>(params: MessageParams) {
    return this.mainConnection.activateSecurityKeyForOAuthRegistration<Result>(params);
  }

  private connectionOf(type: string): Connection {
    return type === 'public' ? this.publicConnection : this.mainConnection;
  }

  /** The handshake, on each connection after each time it opens. */
  private async onConnect(details: ConnectionDetails): Promise<void> {
    this.log('onConnect()');
    const { type } = details;
    assertConnectionTypeIsMainOrPublic(type);
    const breaks = this.breaks[type];
    const isGone = () => breaks !== this.breaks[type];
    try {
      const { country } = await this.hello(this.clientDetails, type);
      if (isGone()) return;
      this.connectionOf(type === 'main' ? 'public' : 'main').endPause();
      if (type === 'main' && !this.skipRestoreSession) {
        const { sessionRecreated, sessionRestored, isUndecided } = await this.restoreSession();
        if (isGone()) return;
        if (isUndecided) throw new Error('The session could not be restored yet');
        this.callLoggedIn = sessionRecreated || sessionRestored;
        this.country = country;
      }
      this.resubscribe(details);
      this.sendWaitingRequests(details);
      this.connectionState[type] = true;
      await this.onBothConnected(details);
    } catch (error) {
      console.error('onConnect error!!!', describeError(error));
      // Left open, the connection would stay unusable until it happens to break
      if (!isGone() && !this.connectionState[type]) this.connectionOf(type).reopen('handshake_failed');
    }
  }

  private async onBothConnected(details: ConnectionDetails): Promise<void> {
    if (!this.connectionState.main || !this.connectionState.public || this.onConnectCalled) return;
    this.log('onConnect() - onConnectCalled = true');
    this.onConnectCalled = true;
    const { main, public: publicBreaks } = this.breaks;
    await this.originalClientCallbacks.onConnect?.({ details, country: this.country });
    // One of the connections broke meanwhile. The session is reported once both are open again
    if (main !== this.breaks.main || publicBreaks !== this.breaks.public) return;
    if (this.callLoggedIn) {
      this.callLoggedIn = false;
      this.mainConnection.onLogin();
    } else this.mainConnection.onAnonymous();
  }

  private onDisconnect(details: ConnectionDetails, reason: string): void {
    const { type } = details;
    assertConnectionTypeIsMainOrPublic(type);
    this.breaks[type]++;
    this.connectionState[type] = false;
    this.onConnectCalled = false;
    this.subscriptionManagers.clearCache(details, reason);
    this.originalClientCallbacks.onDisconnect?.(details, reason);
  }
}
