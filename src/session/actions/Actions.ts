import type { ZolvantClient } from '../../api-client/client/ZolvantClient.ts';
import {
  describeError,
  isNoAnswerError,
  isNotSentError,
  noAnswerError,
  notSentError,
} from '../../api-client/connection/apiErrors.ts';
import type { SecurityKeyRequirement } from '../../api-client/types/security.ts';
import { reportError } from '../../errors/reportError';
import { t } from '../../i18n/translate';
import { withTimeout } from '../../live/withTimeout';
import type { AppStore } from '../../store/store';
import { showToastOnce } from '../../store/toasts/showToastOnce';
import type { ToastData } from '../../store/toasts/ToastData';
import type { Action, Outcome } from './Action';
import { CANCELLED, Confirmations } from './Confirmations';
import { isSecurityKeyRequirement } from './isSecurityKeyRequirement';
import { isRefusal, refusalToast } from './refusals';
import { UnconfirmedError } from './UnconfirmedError';
import { waitUntil } from './waitUntil';

const LONGEST_RELOAD_MS = 5_000;
/** What a request rejects with that must no longer go out. */
const DROPPED = 'dropped';

type Ending<Answer> = { outcome: Outcome<Answer>; toast?: ToastData | Promise<ToastData | undefined> };

/** What there is one of for each client. */
type App = { client: ZolvantClient; store: AppStore; showToast: (data: ToastData) => void };

/**
 * Sends what must not go out twice, late or for somebody else, and reports how it went. It outlives the screens, so a
 * request goes on when its sheet is closed.
 */
export class Actions {
  /** The user's side of the requests that need a second factor. */
  readonly confirmations = new Confirmations();
  private app: App | undefined;
  private isLocked = false;
  /** Counts the locks, so that a short one isn't missed. */
  private locks = 0;
  /** By key. */
  private readonly underWay = new Map<string, object>();
  /** Those of them that only hold their key a little longer. */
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

    const release = this.hold(action);
    const { outcome, toast } = await this.carryOut({ ...action, params: { ...action.params } }, app, isCurrent);
    release();

    // A locked phone shows nothing, neither a toast nor what the caller makes of the outcome
    await waitUntil(() => !this.isLocked || !isCurrent());
    const data = await toast;
    if (!isCurrent()) return { status: outcome.status === 'notSent' ? 'notSent' : 'unanswered' };
    if (data?.persistent) showToastOnce(app.store, data);
    else if (data) app.showToast(data);
    return outcome;
  };

  /** Whether an action with this key, or one of the group that it names, is under way. */
  isUnderWay(key: string): boolean {
    return this.find(key).length > 0;
  }

  /** The same, but only until the answer has come or the user has cancelled. */
  isUnanswered(key: string): boolean {
    return this.find(key).some((action) => !this.answered.has(action));
  }

  /** Whether a request would go out at once. */
  readonly isConnected = (): boolean => this.app !== undefined && isReady(this.app.client);

  readonly subscribe = (listener: () => void): (() => void) => {
    this.listeners.add(listener);
    return () => this.listeners.delete(listener);
  };

  /** Returns what ends it, for the moment when the app has done with the client. */
  start(app: App): () => void {
    this.app = app;
    const { mainConnection } = app.client;
    let { user } = mainConnection;
    // The store lets go of a user's data in the moment when he goes
    const stopFollowing = app.store.subscribe(() => {
      if (mainConnection.user !== user) this.leaveUser();
      user = mainConnection.user;
    });
    return () => {
      this.app = undefined;
      stopFollowing();
      this.leaveUser();
    };
  }

  setLocked(isLocked: boolean): void {
    if (isLocked) this.locks++;
    this.isLocked = isLocked;
  }

  /** What was asked for one user is neither sent nor reported to another, and holds nothing back there. */
  private leaveUser(): void {
    this.confirmations.cancelAll();
    this.change(() => this.underWay.clear());
  }

  /** Keeps others with the same key away until what it returns is called, or longer if the action says so. */
  private hold(action: Pick<Action<object, unknown>, 'key' | 'cooldownMs'>): () => void {
    const { key, cooldownMs } = action;
    if (key === undefined) return () => {};
    this.change(() => this.underWay.set(key, action));
    const release = () => {
      // The next user may have begun the same
      if (this.underWay.get(key) === action) this.change(() => this.underWay.delete(key));
    };
    if (!cooldownMs) return release;
    const hasRested = new Promise((resolve) => setTimeout(resolve, cooldownMs));
    return () => {
      this.answered.add(action);
      void hasRested.then(release);
    };
  }

  private async carryOut<Params extends object, Answer>(
    action: Action<Params, Answer>,
    app: App,
    isCurrent: () => boolean,
  ): Promise<Ending<Answer>> {
    const { request, params, longestWaitMs = 0, client = app.client } = action;
    /** For the press on the button, and for that which confirms it. */
    const send = async (confirmed: Params) => {
      const { locks } = this;
      const isDropped = () => this.locks !== locks || !isCurrent();
      const isConnected = await waitUntil(() => isDropped() || isReady(client), longestWaitMs);
      if (isDropped()) throw DROPPED;
      if (isConnected) return request(confirmed);
      app.showToast({ variant: 'error', bottomText: t('appStatus.noConnection.description') });
      throw notSentError();
    };
    try {
      const answer = await this.confirmations.securityKeyWrapper(send, [params]);
      if (isSecurityKeyRequirement(answer)) throw new UnconfirmedError();
      // It says neither yes nor no
      if (answer === null) throw noAnswerError('empty');
      // The type guard can't take the demand out of a type parameter
      return { outcome: { status: 'done', answer: answer as Exclude<Answer, SecurityKeyRequirement> } };
    } catch (error) {
      if (error === CANCELLED) return { outcome: { status: 'cancelled' } };
      if (error === DROPPED || isNotSentError(error)) return { outcome: { status: 'notSent' } };
      if (isRefusal(error)) {
        console.info(`Refused: ${describeError(error)}`);
        return { outcome: { status: 'refused', error }, toast: refusalToast(error, action) };
      }
      // A fault of the app can come after the exchange has done what it was asked for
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

/** Whether a request would go out at once. After a break, the user's session comes back later than the connection. */
function isReady({ mainConnection }: ZolvantClient): boolean {
  const { isOpen, user, authData } = mainConnection;
  return isOpen && (user === null || authData !== null);
}

/** Once there is a connection again, brings up to date what a request without an answer may have changed. */
async function reloadAfterLoss(
  action: Pick<Action<object, unknown>, 'reload' | 'unansweredText' | 'client'>,
  app: App,
  isCurrent: () => boolean,
): Promise<Ending<never>> {
  const { reload, unansweredText = t('commonScreen.error.noAnswer'), client = app.client } = action;
  // Another client than the app's may be gone with its screen
  await waitUntil(() => client !== app.client || !isCurrent() || isReady(client));
  if (reload && isCurrent()) await withTimeout(LONGEST_RELOAD_MS, Promise.resolve().then(reload));
  const outcome = { status: 'unanswered' } as const;
  const bottomText = typeof unansweredText === 'function' ? unansweredText() : unansweredText;
  if (bottomText === null) return { outcome };
  return { outcome, toast: { variant: 'error', bottomText, persistent: true } };
}
