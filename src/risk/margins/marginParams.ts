import { ZolvantTypes } from '../../model/instruments/ZolvantTypes';
import type { Currency } from '../enums';

export type CurrencyMarginParams = {
  /** Margins of a future as fractions of its size. Both increase by `marginIncrement` per coin of size. */
  initialMarginStart: number;
  maintenanceMarginStart: number;
  marginIncrement: number;
  /** What portfolio margin adds for a future, as a fraction of its size. */
  futureContingency: number;
  /** Relative volatility moves in the scenarios of portfolio margin. */
  volatilityRangeUp: number;
  volatilityRangeDown: number;
  /** Relative price moves in these scenarios. */
  ivMoves: readonly number[];
  /** Ratio of initial to maintenance margin, for portfolio margin. */
  initialMarginFactor: number;
};

const MOVES = [-0.17, -0.136, -0.102, -0.068, -0.034, 0, 0.034, 0.068, 0.102, 0.136, 0.17];
const WIDE_MOVES = [-0.2, -0.16, -0.12, -0.08, -0.04, 0, 0.04, 0.08, 0.12, 0.16, 0.2];

const BTC: CurrencyMarginParams = {
  initialMarginStart: 0.02,
  maintenanceMarginStart: 0.01,
  marginIncrement: 0.00005,
  futureContingency: 0.006,
  volatilityRangeUp: 0.45,
  volatilityRangeDown: -0.3,
  ivMoves: MOVES,
  initialMarginFactor: 1.3,
};

/** Parameters of a coin that only has linear futures. */
const withIncrement = (marginIncrement: number): CurrencyMarginParams => ({
  initialMarginStart: 0.04,
  maintenanceMarginStart: 0.02,
  marginIncrement,
  futureContingency: 0,
  volatilityRangeUp: 0,
  volatilityRangeDown: 0,
  ivMoves: [],
  initialMarginFactor: 1.2,
});

/** By coin. */
export const paramsMap: Readonly<Partial<Record<string, CurrencyMarginParams>>> = {
  BTC,
  ETH: { ...BTC, marginIncrement: 0.000004, futureContingency: 0.009 },
  XRP: withIncrement(4.5e-8),
  SOL: {
    initialMarginStart: 0.1,
    maintenanceMarginStart: 0.02,
    marginIncrement: 0.000005,
    futureContingency: 0.01,
    volatilityRangeUp: 0.5,
    volatilityRangeDown: -0.4,
    ivMoves: WIDE_MOVES,
    initialMarginFactor: 1.5,
  },
  ADA: withIncrement(6e-8),
  ALGO: withIncrement(4.5e-8),
  BNB: withIncrement(0.000005),
  AVAX: withIncrement(0.000005),
  BCH: withIncrement(0.000005),
  DOT: withIncrement(0.000001),
  DOGE: withIncrement(2e-8),
  LINK: withIncrement(0.000001),
  LTC: withIncrement(0.000005),
  MATIC: withIncrement(6e-8),
  TRX: withIncrement(1e-8),
  UNI: withIncrement(0.000001),
  SHIB: withIncrement(1e-10),
};

const UNKNOWN: CurrencyMarginParams = {
  initialMarginStart: Number.NaN,
  maintenanceMarginStart: Number.NaN,
  marginIncrement: Number.NaN,
  futureContingency: Number.NaN,
  volatilityRangeUp: Number.NaN,
  volatilityRangeDown: Number.NaN,
  ivMoves: [],
  initialMarginFactor: Number.NaN,
};

/** The parameters of an instrument's base currency. They are NaN if it is unknown, and so are the margins. */
export const getMarginParams = (name: string): CurrencyMarginParams =>
  paramsMap[ZolvantTypes.getBaseCurrency(name)] ?? UNKNOWN;

/** The price moves of a currency. `ALL` and unknown ones have those of BTC. */
export const getIVMoves = (currency: Currency): readonly number[] => (paramsMap[currency] ?? BTC).ivMoves;
