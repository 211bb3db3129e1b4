import type { ZolvantClient } from '../../api-client/client/ZolvantClient.ts';
import type { SecurityKeyRequirement } from '../../api-client/types/security.ts';
import type { ToastData } from '../../store/toasts/ToastData';

/** A request that moves money or changes an order, an address, a right or the like. */
export type Action<Params extends object, Answer> = {
  /**
   * While an action is under way, a further one with the same key does nothing, wherever it comes from. Slashes make
   * groups, as in "securityKeys/12". Without a key only the caller's own button holds back a further press.
   */
  key?: string;
  /** Holds the key at least this long, whatever becomes of the request. */
  cooldownMs?: number;
  /** Is called again with a second factor beside the parameters when the exchange demands one. */
  request: (params: Params) => Promise<Answer>;
  /** As they stand now; empty for a request without any. */
  params: NoInfer<Params>;
  /** How long it may wait for a connection. Without this it is refused at once when there is none. */
  longestWaitMs?: number;
  /** The caller's own text or toast for a refusal, where it has one. */
  explainRefusal?: (error: unknown) => string | ToastData | undefined;
  /** Loads what the request changes. For the case that its answer got lost; the action is under way until then. */
  reload?: () => Promise<unknown>;
  /**
   * Says, after a lost answer, where to look. Null where the caller shows what became of it. A function is asked once
   * `reload` has found out.
   */
  unansweredText?: string | null | (() => string | null);
  /** Another client than the app's own. The caller has connected it. */
  client?: ZolvantClient;
};

/** How an action ended. The user knows of everything but a success. */
export type Outcome<Answer> =
  | { status: 'done'; answer: Exclude<Answer, SecurityKeyRequirement> }
  | { status: 'refused'; error: unknown }
  /** It may have been carried out or not: the answer got lost, or came for a user who has gone. */
  | { status: 'unanswered' }
  /** There was no connection, the same is under way already, or the phone was locked. */
  | { status: 'notSent' }
  /** The user was asked for a second factor and gave none. */
  | { status: 'cancelled' };
