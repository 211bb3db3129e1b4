import { Deferred } from '../../api-client/auth/Deferred';
import { isNotSentError, isUserGoneError } from '../../api-client/connection/apiErrors';
import type { SecurityKeyAuthorization, SecurityKeyRequirement } from '../../api-client/types/security';
import { isSecurityKeyRequirement } from './isSecurityKeyRequirement';
import { UnconfirmedError } from './UnconfirmedError';

/** Rejection of a request whose second factor the user didn't give. */
export const CANCELLED = 'SecurityKey confirmation cancelled';

/**
 * Sends a request and, if the exchange asks for a second factor, sends it again with the one that the user gives.
 * Resolves with the last answer, which may ask for a factor again: check it with `isSecurityKeyRequirement`. Rejects
 * with the request's error, or with `CANCELLED`.
 */
export type SecurityKeyWrapper = <Args extends [params?: object], Answer>(
  request: (...args: Args) => Promise<Answer>,
  args: NoInfer<Args>,
) => Promise<Answer>;

/** A request that waits for the user's second factor. */
type Confirmation = {
  id: number;
  requirement: SecurityKeyRequirement;
  isOpen: boolean;
  /** The confirmed request has been sent and can no longer be cancelled. */
  isSending: boolean;
  accept: (authorization: SecurityKeyAuthorization) => Promise<void>;
  cancel: () => void;
};

type Waiting = Confirmation & {
  /** The screen on which the user started the request. */
  screen: unknown;
  giveUp: (reason: unknown) => void;
};

/** Adds the second factor to the request's parameters. */
function withAuthorization<Args extends [params?: object]>(args: Args, authorization: SecurityKeyAuthorization): Args {
  return Object.assign([], args, [{ ...args[0], ...authorization }]);
}

/** A queue of requests that need a second factor. The user is asked for one at a time. */
export class Confirmations {
  /** The confirmation on screen. The last one stays here closed, for the sheet's closing animation. */
  private shown: Waiting | null = null;
  private readonly waiting: Waiting[] = [];
  private readonly listeners = new Set<() => void>();
  private lastId = 0;
  private getScreen: () => unknown = () => undefined;

  readonly securityKeyWrapper: SecurityKeyWrapper = async <Args extends [params?: object], Answer>(
    request: (...args: Args) => Promise<Answer>,
    args: Args,
  ): Promise<Answer> => {
    const screen = this.getScreen();
    const answer = await request(...args);
    if (!isSecurityKeyRequirement(answer)) return answer;
    if (screen !== this.getScreen()) throw new UnconfirmedError();
    const { promise, resolve, reject } = new Deferred<Answer>();
    const id = ++this.lastId;
    const canSettle = () => this.shown?.id === id && this.shown.isOpen && !this.shown.isSending;
    this.waiting.push({
      id,
      requirement: answer,
      isOpen: true,
      isSending: false,
      screen,
      giveUp: reject,
      accept: async (authorization) => {
        if (!canSettle()) return;
        this.change({ isSending: true });
        try {
          resolve(await request(...withAuthorization(args, authorization)));
        } catch (error) {
          const isHeldBack = isNotSentError(error) && !isUserGoneError(error);
          // It was never sent, so the user may try again while the screen still shows what they confirm
          if (isHeldBack && screen === this.getScreen()) return this.change({ isSending: false });
          reject(error);
        }
        this.showNext();
      },
      cancel: () => {
        if (!canSettle()) return;
        reject(CANCELLED);
        this.showNext();
      },
    });
    if (!this.shown?.isOpen) this.showNext();
    return promise;
  };

  /** For the end of the session that the requests belong to. */
  cancelAll(): void {
    this.giveUp(CANCELLED, () => true);
  }

  /**
   * Cancels a confirmation when the user leaves the screen that shows what they would confirm. `getScreen` identifies
   * the screen in view. Call the returned function whenever that may have changed.
   */
  followScreens(getScreen: () => unknown): () => void {
    this.getScreen = getScreen;
    return () => this.giveUp(new UnconfirmedError(), ({ screen }) => screen !== getScreen());
  }

  readonly getShown = (): Confirmation | null => this.shown;

  readonly subscribe = (listener: () => void): (() => void) => {
    this.listeners.add(listener);
    return () => this.listeners.delete(listener);
  };

  private giveUp(reason: unknown, isOver: (confirmation: Waiting) => boolean): void {
    for (const confirmation of this.waiting.splice(0)) {
      if (isOver(confirmation)) confirmation.giveUp(reason);
      else this.waiting.push(confirmation);
    }
    if (!this.shown?.isOpen || this.shown.isSending || !isOver(this.shown)) return;
    this.shown.giveUp(reason);
    this.showNext();
  }

  private showNext(): void {
    const next = this.waiting.shift();
    if (next) this.shown = next;
    this.change({ isOpen: next !== undefined, isSending: false });
  }

  private change(changes: Partial<Confirmation>): void {
    if (this.shown) this.shown = { ...this.shown, ...changes };
    for (const listener of this.listeners) listener();
  }
}
