import type { ZolvantClient } from '../../api-client/client/ZolvantClient';
import type { SecurityKeyRequirement } from '../../api-client/types/security';
import type { ToastData } from '../../store/toasts/ToastData';

/** A request that moves money or changes something at the exchange, such as an order, an address or a permission. */
export type Action<Params extends object, Answer> = {
  /**
   * While an action is pending, another one with the same key is ignored, whichever screen starts it. Slashes make
   * groups, as in "securityKeys/12". Without a key, only the caller's own button guards against a double press.
   */
  key?: string;
  /** Blocks the key for at least this long after the press, even if the answer comes sooner. */
  cooldownMs?: number;
  /** Called again, with the second factor added to the parameters, when the exchange asks for one. */
  request: (params: Params) => Promise<Answer>;
  /** Copied when the action starts; empty for a request without parameters. */
  params: NoInfer<Params>;
  /** How long it may wait for a connection. By default it fails at once when there is none. */
  longestWaitMs?: number;
  /** Gives the caller's own text or toast for a refusal, if it has one. */
  explainRefusal?: (error: unknown) => string | ToastData | undefined;
  /** Loads what the request changes, in case its answer got lost. The action stays pending until then. */
  reload?: () => Promise<unknown>;
  /**
   * Toast after a lost answer, which tells the user where to check. Null if the caller shows the outcome itself. A
   * function is called after `reload`.
   */
  unansweredText?: string | null | (() => string | null);
  /** A client other than the app's own, already connected by the caller. */
  client?: ZolvantClient;
};

/** How an action ended. Everything but a success has been reported to the user by then. */
export type Outcome<Answer> =
  | { status: 'done'; answer: Exclude<Answer, SecurityKeyRequirement> }
  | { status: 'refused'; error: unknown }
  /** The request may or may not have been carried out: its answer got lost, or came after a change of user. */
  | { status: 'unanswered' }
  /** There was no connection, the same action was already pending, or the app was locked. */
  | { status: 'notSent' }
  /** The user dismissed the request for a second factor. */
  | { status: 'cancelled' };
