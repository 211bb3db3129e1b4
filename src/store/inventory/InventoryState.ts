import type { CurrencyRecord, InstrumentRecord } from '../../api-client/types/instruments';
import type { ComboLeg } from '../../model/combos/comboNames';
import type { ComboType } from '../../model/combos/combos';

export const ComboState = { active: 'Active', inactive: 'Inactive', rfq: 'RFQ', expired: 'Expired' } as const;
export type ComboState = (typeof ComboState)[keyof typeof ComboState];

export type ComboDetailsRecord = {
  instrumentName: string;
  legs: ComboLeg[];
  type: ComboType;

  // The app doesn't read the fields below.
  /** Missing if the app doesn't know the exchange's state. */
  comboState?: ComboState;
  /** Milliseconds since the epoch. */
  timestamps: { creation?: number; lastChange?: number };
};

export type Instruments = Record<string, InstrumentRecord>;

export type Currencies = Record<string, CurrencyRecord>;

/**
 * Call strikes, ascending, by currency (BTC) or pair of linear options (BTC_USDC), then by expiry code. An expiry with
 * puts only has an empty list.
 */
export type OptionExpirations = Record<string, Record<string, number[]>>;

export type InventoryState = {
  /** All instruments by name. */
  instruments: Instruments;
  /** Including perpetuals. */
  futures: Instruments;
  options: Instruments;
  spots: Instruments;
  /** The currencies that the app shows. */
  currencies: Currencies;
  currencySymbols: string[];
  settlementCurrencySymbols: string[];
  optionExpirations: OptionExpirations;
  /** Price indexes for which the exchange allows new combos. */
  comboIndexNames: { futures: string[]; options: string[] };
  isConnected: boolean;
  /** Only the public connection is down. The user's data are still updated. */
  arePricesLost: boolean;
  combosDetails: Record<string, ComboDetailsRecord>;
  areCombosLoaded: boolean;

  // The app doesn't read the fields below.
  allCurrencies: Currencies;
  allCurrencySymbols: string[];
  /** Pairs of linear options, such as BTC_USDC. */
  currencyPairs: string[];
  tradeCurrencySymbols: string[];
  /** Price indexes by currency in upper case. */
  indexPriceNames: Record<string, string[]>;
};
