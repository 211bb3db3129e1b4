import type { Markets } from '../markets/Markets.ts';

/** A kind of public channel that follows the market. `name` is the channel's second part: an instrument or an index. */
export type PublicChannel<State> = {
  /** The current state, or undefined if the name doesn't exist. */
  read(markets: Markets, name: string): State | undefined;
  /** Initial notification for a new subscriber. */
  first?(state: State, markets: Markets): unknown;
  /** Notification of what changed since the last one, or undefined to send none. */
  change(before: State, now: State, markets: Markets): unknown;
  type: 'full' | 'partial';
};
