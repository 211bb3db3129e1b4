import type { PositionRecord } from '../api-client/types/orders';

/** A position at the live mark price. Missing figures are not known yet or don't apply to its kind. */
export type ComposedPosition = PositionRecord & {
  /** Inverse futures: US dollars; all others: the base coin. Negative for a short position. */
  amount: number;
  /** Linear options only. */
  contracts?: number;
  /** The value of a future or a linear option in its settlement currency; 0 for others. */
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
  /** The path to the position in a tree of currencies, kinds and expiries; its own name comes last. */
  dataPath: string[];
};
