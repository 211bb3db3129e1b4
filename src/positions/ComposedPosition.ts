import type { PositionRecord } from '../api-client/types/orders.ts';

/** A position at the live mark price. What is missing is not known yet or means nothing for its kind. */
export type ComposedPosition = PositionRecord & {
  /** Inverse futures: US dollars; all others: the base coin. Negative for a short position. */
  amount: number;
  /** Linear options only. */
  contracts?: number;
  /** What a future or a linear option is worth in its settlement currency; 0 for others. */
  size_crypto: number;
  /** Futures only. */
  estimated_liquidation_price?: number;
  /** Inverse options only. */
  total_profit_loss_usd?: number;
  /** Percent. */
  return_on_investment?: number;
  /** Without the premium of an inverse option, which is held in coins itself. */
  net_delta: number;
  rho?: number;
  underlying_price?: number;
  /** Where the position stands in a tree of currencies, kinds and expiries; its own name comes last. */
  dataPath: string[];
};
