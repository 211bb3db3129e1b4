import type { PositionRecord } from '../../api-client/types/orders';

/** What a shared picture says about a position. */
export type SharedResult = {
  /** As `formatInstrumentName` gives it */
  instrumentName: string;
  direction: PositionRecord['direction'];
  /** Return on investment in percent; missing if unknown */
  roi: number | undefined;
  /** In the settlement currency */
  totalProfitLoss: number;
  /** Counts for inverse options only; missing if unknown */
  totalProfitLossUsd: number | undefined;
  /** Turns the profit of linear instruments into dollars */
  indexPrice: number;
  /** Turns the profit of inverse futures into dollars */
  positionIndexPrice: number;
  markPrice: number;
  entryPrice: number;
};
