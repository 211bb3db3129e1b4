import type { PositionRecord } from '../../api-client/types/orders';

/** The figures of a position on a shared picture. */
export type SharedResult = {
  /** As `formatInstrumentName` gives it */
  instrumentName: string;
  direction: PositionRecord['direction'];
  /** Return on investment in percent; missing if unknown */
  roi: number | undefined;
  /** In the settlement currency */
  totalProfitLoss: number;
  /** Used for inverse options only; missing if unknown */
  totalProfitLossUsd: number | undefined;
  /** Converts the profit of linear instruments to dollars */
  indexPrice: number;
  /** Converts the profit of inverse futures to dollars */
  positionIndexPrice: number;
  markPrice: number;
  entryPrice: number;
};
