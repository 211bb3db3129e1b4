import type { Markets } from '../markets/Markets.ts';

/** One kind of public channel that sends by itself. `name` is the middle of the channel: an instrument or an index. */
export type PublicChannel<State> = {
  /** What there is to know now; nothing for a name that does not exist. */
  read(markets: Markets, name: string): State | undefined;
  /** What a new subscriber gets at once. */
  first?(state: State, markets: Markets): unknown;
  /** What changed since the last notification; nothing sends none. */
  change(before: State, now: State, markets: Markets): unknown;
  type: 'full' | 'partial';
};
