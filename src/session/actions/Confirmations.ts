import { Deferred } from '../../api-client/auth/Deferred.ts';
import { isNotSentError, isUserGoneError } from '../../api-client/connection/apiErrors.ts';
import type { SecurityKeyAuthorization, SecurityKeyRequirement } from '../../api-client/types/security.ts';
import { isSecurityKeyRequirement } from './isSecurityKeyRequirement';
import { UnconfirmedError } from './UnconfirmedError';

/** What a request rejects with when the user gives no second factor. */
export const CANCELLED = 'SecurityKey confirmation cancelled';

/**
 * Sends a request that the exchange may want confirmed by a second factor, and sends it again once the user has done so.
 * Gives the last answer, which can be a demand once more: check it with `isSecurityKeyRequirement`. Rejects with the
 * request's failure, or with a text when the user cancels.
 */
export type SecurityKeyWrapper = <Args extends [params?: object], Answer>(
  request: (...args: Args) => Promise<Answer>,
  args: NoInfer<Args>,
) => Promise<Answer>;

/** One request that waits for the user's second factor. */
type Confirmation = {
  /** Counts the confirmations. */
  id: number;
  requirement: SecurityKeyRequirement;
  isOpen: boolean;
  /** The confirmed request is on its way and can't be taken back. */
  isSending: boolean;
  accept: (authorization: SecurityKeyAuthorization) => Promise<void>;
  cancel: () => void;
};

type Waiting = Confirmation & {
  /** Where the user began the request. */
  screen: unknown;
  giveUp: (reason: unknown) => void;
};

/** Whatever such a request takes, it takes the authorization beside it. */
function withAuthorization<Args extends [params?: object]>(args: Args, authorization: SecurityKeyAuthorization): Args {
  return Object.assign([], args, [{ ...args[0], ...authorization }]);
}

/** Requests that need a second factor. The user is asked for one at a time; the others wait their turn. */
export class Confirmations {
  /** The one to show; after the last it stays, closed. */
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
          // It has not left the device, so users may try again while they see what they confirm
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

  /** For the moment when the account that they belong to is gone. */
  cancelAll(): void {
    this.giveUp(CANCELLED, () => true);
  }

  /**
   * A question goes with the screen that shows what it confirms: that may not be sent unseen. `getScreen` tells the screen
   * in view apart from others. Call what this returns whenever that may be another one.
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
