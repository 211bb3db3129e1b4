import type { ZolvantClient } from '../../api-client/client/ZolvantClient';
import {
  describeError,
  isNoAnswerError,
  isNotSentError,
  noAnswerError,
  notSentError,
} from '../../api-client/connection/apiErrors';
import type { SecurityKeyRequirement } from '../../api-client/types/security';
import { reportError } from '../../errors/reportError';
import { t } from '../../i18n/translate';
import { withTimeout } from '../../live/withTimeout';
import type { AppStore } from '../../store/store';
import { hideToast, showToastOnce } from '../../store/toasts/showToastOnce';
import type { ToastData } from '../../store/toasts/ToastData';
import type { Action, Outcome } from './Action';
import { CANCELLED, Confirmations } from './Confirmations';
import { isSecurityKeyRequirement } from './isSecurityKeyRequirement';
import { isRefusal, refusalToast } from './refusals';
import { UnconfirmedError } from './UnconfirmedError';
import { waitUntil } from './waitUntil';

const LONGEST_RELOAD_MS = 5_000;
/** Rejection of a request that must no longer be sent: the app was locked, or the user changed. */
const DROPPED = 'dropped';

type Ending<Answer> = { outcome: Outcome<Answer>; toast?: ToastData | Promise<ToastData | undefined> };

/** The client, with the store and toasts that belong to it. */
type App = { client: ZolvantClient; store: AppStore; showToast: (data: ToastData) => void };

/**
 * Sends requests that must not go out twice, late or for another user, and reports how they ended. It outlives the
 * screens, so a request continues when its sheet is closed.
 */
export class Actions {
  /** Asks the user for the second factor that a request needs. */
  readonly confirmations = new Confirmations();
  private app: App | undefined;
  private isLocked = false;
  /** How often the app was locked, so that a request notices a short lock too. */
  private locks = 0;
  /** Pending actions by key. */
  private readonly underWay = new Map<string, object>();
  /** The number of pending actions without one. */
  private withoutKey = 0;
  /** Answered actions that are still in their cool-down. */
  private readonly answered = new WeakSet<object>();
  private readonly listeners = new Set<() => void>();

  /** Never rejects. */
  readonly act = async <Params extends object, Answer>(action: Action<Params, Answer>): Promise<Outcome<Answer>> => {
    const { app } = this;
    const { key } = action;
    const isTaken = key !== undefined && this.underWay.has(key);
    if (!app || this.isLocked || isTaken) return { status: 'notSent' };
    const { user } = app.client.mainConnection;
    const isCurrent = () => this.app === app && app.client.mainConnection.user === user;

    const release = this.blockKey(action);
    const { outcome, toast } = await this.carryOut({ ...action, params: { ...action.params } }, app, isCurrent);
    release();

    // A locked app shows nothing: neither a toast nor the caller's reaction to the outcome
    await waitUntil(() => !this.isLocked || !isCurrent());
    const data = await toast;
    if (!isCurrent()) return { status: outcome.status === 'notSent' ? 'notSent' : 'unanswered' };
    if (data?.persistent) showToastOnce(app.store, data);
    else if (data) app.showToast(data);
    return outcome;
  };

  /** Whether an action with this key, or one in this group, is pending or in its cool-down. */
  isUnderWay(key: string): boolean {
    return this.find(key).length > 0;
  }

  /** Whether any action is pending or in its cool-down. */
  isBusy(): boolean {
    return this.underWay.size + this.withoutKey > 0;
  }

  /** Like `isUnderWay`, but false during the cool-down. */
  isUnanswered(key: string): boolean {
    return this.find(key).some((action) => !this.answered.has(action));
  }

  /** Whether a request would be sent at once. */
  readonly isConnected = (): boolean => this.app !== undefined && isReady(this.app.client);

  readonly subscribe = (listener: () => void): (() => void) => {
    this.listeners.add(listener);
    return () => this.listeners.delete(listener);
  };

  /** Starts to send through this client. Call the returned function when the app no longer uses the client. */
  start(app: App): () => void {
    this.app = app;
    const { mainConnection } = app.client;
    let { user } = mainConnection;
    // When the user goes, their data are cleared from the store: a moment to check
    const stopFollowing = app.store.subscribe(() => {
      if (mainConnection.user !== user) this.endUserActions();
      user = mainConnection.user;
    });
    return () => {
      this.app = undefined;
      stopFollowing();
      this.endUserActions();
    };
  }

  setLocked(isLocked: boolean): void {
    if (isLocked) this.locks++;
    this.isLocked = isLocked;
  }

  /** Ends the actions of one user. They are neither sent for the next one nor reported to them, and block no key. */
  private endUserActions(): void {
    this.confirmations.cancelAll();
    this.change(() => this.underWay.clear());
  }

  /** Blocks the action's key until the returned function is called and the cool-down is over. */
  private blockKey(action: Pick<Action<object, unknown>, 'key' | 'cooldownMs'>): () => void {
    const { key, cooldownMs } = action;
    if (key === undefined) {
      this.withoutKey++;
      return () => void this.withoutKey--;
    }
    this.change(() => this.underWay.set(key, action));
    const release = () => {
      // The next user may have started an action with the same key
      if (this.underWay.get(key) === action) this.change(() => this.underWay.delete(key));
    };
    if (!cooldownMs) return release;
    const cooldown = new Promise((resolve) => setTimeout(resolve, cooldownMs));
    return () => {
      this.answered.add(action);
      void cooldown.then(release);
    };
  }

  private async carryOut<Params extends object, Answer>(
    action: Action<Params, Answer>,
    app: App,
    isCurrent: () => boolean,
  ): Promise<Ending<Answer>> {
    const { request, params, longestWaitMs = 0, client = app.client } = action;
    /** Runs for the first request, and again for the one with the second factor. */
    const send = async (confirmed: Params) => {
      const { locks } = this;
      const isDropped = () => this.locks !== locks || !isCurrent();
      const isConnected = await waitUntil(() => isDropped() || isReady(client), longestWaitMs);
      if (isDropped()) throw DROPPED;
      const noConnection = t('appStatus.noConnection.description');
      if (!isConnected) {
        showToastOnce(app.store, { variant: 'error', bottomText: noConnection });
        throw notSentError();
      }
      hideToast(app.store, noConnection);
      return request(confirmed);
    };
    try {
      const answer = await this.confirmations.securityKeyWrapper(send, [params]);
      if (isSecurityKeyRequirement(answer)) throw new UnconfirmedError();
      // An empty answer says neither yes nor no
      if (answer === null) throw noAnswerError('empty');
      // The type guard can't narrow a type parameter
      return { outcome: { status: 'done', answer: answer as Exclude<Answer, SecurityKeyRequirement> } };
    } catch (error) {
      if (error === CANCELLED) return { outcome: { status: 'cancelled' } };
      if (error === DROPPED || isNotSentError(error)) return { outcome: { status: 'notSent' } };
      if (isRefusal(error)) {
        console.info(`Refused: ${describeError(error)}`);
        return { outcome: { status: 'refused', error }, toast: refusalToast(error, action) };
      }
      // The app may have failed after the exchange had carried out the request
      if (!isNoAnswerError(error)) reportError('An action failed', error);
      return reloadAfterLoss(action, app, isCurrent);
    }
  }

  private find(key: string): object[] {
    return [...this.underWay].flatMap(([other, action]) => (`${other}/`.startsWith(`${key}/`) ? action : []));
  }

  private change(change: () => void): void {
    change();
    for (const listener of this.listeners) listener();
  }
}

/** Whether a request would be sent at once. After a reconnect, the session comes back later than the connection. */
function isReady({ mainConnection }: ZolvantClient): boolean {
  const { isOpen, user, authData } = mainConnection;
  return isOpen && (user === null || authData !== null);
}

/** Waits for the connection, then reloads what a request without an answer may have changed. */
async function reloadAfterLoss(
  action: Pick<Action<object, unknown>, 'reload' | 'unansweredText' | 'client'>,
  app: App,
  isCurrent: () => boolean,
): Promise<Ending<never>> {
  const { reload, unansweredText = t('commonScreen.error.noAnswer'), client = app.client } = action;
  // A client other than the app's own may be gone with its screen
  await waitUntil(() => client !== app.client || !isCurrent() || isReady(client));
  if (reload && isCurrent()) await withTimeout(LONGEST_RELOAD_MS, Promise.resolve().then(reload));
  const outcome = { status: 'unanswered' } as const;
  const bottomText = typeof unansweredText === 'function' ? unansweredText() : unansweredText;
  if (bottomText === null) return { outcome };
  return { outcome, toast: { variant: 'error', bottomText, persistent: true } };
}
