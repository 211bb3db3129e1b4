import type { InstrumentRecord } from '../../api-client/types/instruments';

export type SortingOrder = 'asc' | 'desc';

export type OptionsPage = 'all' | 'calls' | 'puts';

/** The settings in the chain's settings sheet. */
export type OptionChainFilters = {
  /** Shows under each strike how far it lies from the underlying price. */
  enableDistance: boolean;
  /** Shows only the strikes around the underlying price, `amountATM` on each side of it. */
  enableATM: boolean;
  /** A whole number, at least 1. */
  amountATM: number;
  enableExpectedPriceMove: boolean;
  /** Shows the prices of inverse options in dollars. */
  enableUSDPrice: boolean;
};

/** The settings of the option chain that are stored on the device. */
export type OptionChainSettings = OptionChainFilters & { sortingOrder: SortingOrder };

export type SetOptionChainFilter = <Field extends keyof OptionChainFilters>(
  field: Field,
  value: OptionChainFilters[Field],
) => void;

/** An expiry of the chosen pair. */
export type OptionExpiry = {
  /** Any option with this expiry */
  instrumentName: string;
  /** ms since the epoch */
  expiry: number;
};

/** The two options of one strike. */
export type OptionPair = { call?: InstrumentRecord; put?: InstrumentRecord };

/** The range in which the underlying price is expected to stay until the options expire. */
export type ExpectedMove = {
  /** Distances from the underlying price, both positive; 0 while unknown */
  expectedMoveUp: number;
  expectedMoveDown: number;
  /** 0 until the moves are known */
  underlyingPrice: number | undefined;
  /** Called by the rows of the chain with the price in their tickers. */
  setUnderlyingPrice: (price: number) => void;
};
