import type { Markets } from '../markets/Markets.ts';

/** One kind of public channel that speaks by itself. `name` is the middle of the channel: an instrument or an index. */
export type PublicChannel<State> = {
  /** What there is to know now; nothing for a name that does not exist. */
  read(markets: Markets, name: string): State | undefined;
  /** What a new listener is told at once. */
  first?(state: State, markets: Markets): unknown;
  /** What changed between the last reading that was told and this one; nothing when there is nothing to say. */
  change(before: State, now: State, markets: Markets): unknown;
  type: 'full' | 'partial';
};
