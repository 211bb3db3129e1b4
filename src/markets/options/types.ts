import type { InstrumentRecord } from '../../api-client/types/instruments.ts';

export type SortingOrder = 'asc' | 'desc';

export type OptionsPage = 'all' | 'calls' | 'puts';

/** What the chain's settings sheet changes. */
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

/** What the device keeps of the option chain. */
export type OptionChainSettings = OptionChainFilters & { sortingOrder: SortingOrder };

export type SetOptionChainFilter = <Field extends keyof OptionChainFilters>(
  field: Field,
  value: OptionChainFilters[Field],
) => void;

/** An expiry of the chosen pair. */
export type OptionExpiry = {
  /** Any option that expires then */
  instrumentName: string;
  /** ms since the epoch */
  expiry: number;
};

/** The two options of one strike. */
export type OptionPair = { call?: InstrumentRecord; put?: InstrumentRecord };

/** What the price of the underlying asset will most likely not leave until the options expire. */
export type ExpectedMove = {
  /** Distances from the underlying price, both positive; 0 while unknown */
  expectedMoveUp: number;
  expectedMoveDown: number;
  /** 0 until the moves are known */
  underlyingPrice: number | undefined;
  /** Takes the price that the rows of the chain hear of. */
  setUnderlyingPrice: (price: number) => void;
};
