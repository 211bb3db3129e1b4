import type { ZolvantClient } from '../../api-client/client/ZolvantClient.ts';
import { describeError, isNoAnswerError, isNotSentError, notSentError } from '../../api-client/connection/apiErrors.ts';
import type { SecurityKeyRequirement } from '../../api-client/types/security.ts';
import { reportError } from '../../errors/reportError';
import { t } from '../../i18n/translate';
import { atMost } from '../../live/atMost';
import type { AppStore } from '../../store/store';
import { showToastOnce } from '../../store/toasts/showToastOnce';
import type { ToastData } from '../../store/toasts/ToastData';
import type { Action, Outcome } from './Action';
import { CANCELLED, type Confirmations } from './Confirmations';
import { comesTrue } from './comesTrue';
import { isSecurityKeyRequirement } from './isSecurityKeyRequirement';
import { isRefusal, refusalToast } from './refusals';
import { UnconfirmedError } from './UnconfirmedError';

const LONGEST_RELOAD_MS = 5_000;
/** What a request rejects with that must no longer go out. */
const DROPPED = 'dropped';

type Ending<Answer> = { outcome: Outcome<Answer>; toast?: ToastData | Promise<ToastData | undefined> };

/**
 * Sends what must not go out twice, late or for somebody else, and reports how it went. It belongs to one client and
 * outlives the screens, so a request goes on when its sheet is closed.
 */
export class Actions {
  /** The user's side of the requests that need a second factor. */
  readonly confirmations: Confirmations;
  private isLocked = false;
  private isStarted = false;
  /** Counts the locks, so that a short one isn't missed. */
  private locks = 0;
  private readonly client: ZolvantClient;
  private readonly store: AppStore;
  private readonly showToast: (data: ToastData) => void;
  /** By key. */
  private readonly underWay = new Map<string, object>();
  private readonly listeners = new Set<() => void>();

  constructor(app: {
    client: ZolvantClient;
    store: AppStore;
    showToast: (data: ToastData) => void;
    confirmations: Confirmations;
  }) {
    this.client = app.client;
    this.store = app.store;
    this.showToast = app.showToast;
    this.confirmations = app.confirmations;
  }

  /** Never rejects. */
  readonly act = async <Params extends object, Answer>(action: Action<Params, Answer>): Promise<Outcome<Answer>> => {
    const { key } = action;
    const isTaken = key !== undefined && this.underWay.has(key);
    if (this.isLocked || !this.isStarted || isTaken) return { status: 'notSent' };
    const { user } = this;
    const isCurrent = () => this.isStarted && this.user === user;

    if (key !== undefined) this.change(() => this.underWay.set(key, action));
    const { outcome, toast } = await this.carryOut({ ...action, params: { ...action.params } }, isCurrent);
    // The next user may have begun the same
    if (key !== undefined && this.underWay.get(key) === action) this.change(() => this.underWay.delete(key));

    // A locked phone shows nothing, neither a toast nor what the caller makes of the outcome
    await comesTrue(() => !this.isLocked || !isCurrent());
    const data = await toast;
    if (!isCurrent()) return { status: outcome.status === 'notSent' ? 'notSent' : 'unanswered' };
    if (data?.persistent) showToastOnce(this.store, data);
    else if (data) this.showToast(data);
    return outcome;
  };

  /** Whether an action with this key, or one of the group that it names, is under way. */
  isUnderWay(key: string): boolean {
    return this.underWay.has(key) || [...this.underWay.keys()].some((other) => other.startsWith(`${key}/`));
  }

  readonly subscribe = (listener: () => void): (() => void) => {
    this.listeners.add(listener);
    return () => this.listeners.delete(listener);
  };

  /** Returns what ends it, for the moment when the app has done with the client. */
  start(): () => void {
    this.isStarted = true;
    let { user } = this;
    // The store lets go of a user's data in the moment when he goes
    const stopFollowing = this.store.subscribe(() => {
      if (this.user !== user) this.leaveUser();
      user = this.user;
    });
    return () => {
      this.isStarted = false;
      stopFollowing();
      this.leaveUser();
    };
  }

  setLocked(isLocked: boolean): void {
    if (isLocked) this.locks++;
    this.isLocked = isLocked;
  }

  private get user(): object | null {
    return this.client.mainConnection.user;
  }

  /** What was asked for one user is neither sent nor reported to another, and holds nothing back there. */
  private leaveUser(): void {
    this.confirmations.cancelAll();
    this.change(() => this.underWay.clear());
  }

  private async carryOut<Params extends object, Answer>(
    action: Action<Params, Answer>,
    isCurrent: () => boolean,
  ): Promise<Ending<Answer>> {
    const { request, params, longestWaitMs = 0, client = this.client } = action;
    /** For the press on the button, and for that which confirms it. */
    const send = async (confirmed: Params) => {
      const { locks } = this;
      const isDropped = () => this.locks !== locks || !isCurrent();
      const isConnected = await comesTrue(() => isDropped() || this.isReady(client), longestWaitMs);
      if (isDropped()) throw DROPPED;
      if (isConnected) return request(confirmed);
      this.showToast({ variant: 'error', bottomText: t('appStatus.noConnection.description') });
      throw notSentError();
    };
    try {
      const answer = await this.confirmations.securityKeyWrapper(send, [params]);
      if (isSecurityKeyRequirement(answer)) throw new UnconfirmedError();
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
      return this.reloadAfterLoss(action, isCurrent);
    }
  }

  /** Once there is a connection again, brings up to date what a request without an answer may have changed. */
  private async reloadAfterLoss(
    {
      reload,
      unansweredText = t('commonScreen.error.noAnswer'),
      client,
    }: Pick<Action<object, unknown>, 'reload' | 'unansweredText' | 'client'>,
    isCurrent: () => boolean,
  ): Promise<Ending<never>> {
    // Another client than the app's may be gone with its screen
    const isOther = client !== undefined && client !== this.client;
    await comesTrue(() => isOther || !isCurrent() || this.isReady(this.client));
    if (reload && isCurrent()) await atMost(LONGEST_RELOAD_MS, Promise.resolve().then(reload));
    const outcome = { status: 'unanswered' } as const;
    if (unansweredText === null) return { outcome };
    return { outcome, toast: { variant: 'error', bottomText: unansweredText, persistent: true } };
  }

  /** Whether a request would go out at once. After a break, the user's session comes back later than the connection. */
  private isReady(client: ZolvantClient): boolean {
    const { isOpen, user, authData } = client.mainConnection;
    return isOpen && (user === null || authData !== null);
  }

  private change(change: () => void): void {
    change();
    for (const listener of this.listeners) listener();
  }
}
