import { Deferred } from '../../api-client/auth/Deferred.ts';
import { isNotSentError, isUserGoneError } from '../../api-client/connection/apiErrors.ts';
import type { SecurityKeyAuthorization, SecurityKeyRequirement } from '../../api-client/types/security.ts';
import { isSecurityKeyRequirement } from './isSecurityKeyRequirement';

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

type Waiting = Confirmation & { giveUp: () => void };

/** Whatever such a request takes, it takes the authorization beside it. */
function withAuthorization<Args extends [params?: object]>(args: Args, authorization: SecurityKeyAuthorization): Args {
  return Object.assign([], args, [{ ...args[0], ...authorization }]);
}

/** Requests that need a second factor. The user is asked for one at a time; the others wait their turn. */
export class Confirmations {
  /** The one to show; after the last it stays, closed. */
  private shown: Confirmation | null = null;
  private readonly waiting: Waiting[] = [];
  private readonly listeners = new Set<() => void>();
  private lastId = 0;

  readonly securityKeyWrapper: SecurityKeyWrapper = async <Args extends [params?: object], Answer>(
    request: (...args: Args) => Promise<Answer>,
    args: Args,
  ): Promise<Answer> => {
    const answer = await request(...args);
    if (!isSecurityKeyRequirement(answer)) return answer;
    const { promise, resolve, reject } = new Deferred<Answer>();
    const id = ++this.lastId;
    const giveUp = () => reject(CANCELLED);
    const canSettle = () => this.shown?.id === id && this.shown.isOpen && !this.shown.isSending;
    this.waiting.push({
      id,
      requirement: answer,
      isOpen: true,
      isSending: false,
      accept: async (authorization) => {
        if (!canSettle()) return;
        this.change({ isSending: true });
        try {
          resolve(await request(...withAuthorization(args, authorization)));
        } catch (error) {
          // It has not left the device, so the user may try again
          if (isNotSentError(error) && !isUserGoneError(error)) return this.change({ isSending: false });
          reject(error);
        }
        this.showNext();
      },
      cancel: () => {
        if (!canSettle()) return;
        giveUp();
        this.showNext();
      },
      giveUp,
    });
    if (!this.shown?.isOpen) this.showNext();
    return promise;
  };

  /** For the moment when the account that they belong to is gone. */
  cancelAll(): void {
    for (const { giveUp } of this.waiting.splice(0)) giveUp();
    this.shown?.cancel();
  }

  readonly getShown = (): Confirmation | null => this.shown;

  readonly subscribe = (listener: () => void): (() => void) => {
    this.listeners.add(listener);
    return () => this.listeners.delete(listener);
  };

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
