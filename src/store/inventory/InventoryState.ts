import type { CurrencyRecord, InstrumentRecord } from '../../api-client/types/instruments.ts';
import type { ComboLeg } from '../../model/combos/comboNames.ts';
import type { ComboType } from '../../model/combos/combos.ts';

export const ComboState = { active: 'Active', inactive: 'Inactive', rfq: 'RFQ', expired: 'Expired' } as const;
export type ComboState = (typeof ComboState)[keyof typeof ComboState];

export type ComboDetailsRecord = {
  instrumentName: string;
  /** Absent when the exchange gives a state that the app doesn't know. */
  comboState?: ComboState;
  legs: ComboLeg[];
  /** Milliseconds since the epoch. */
  timestamps: { creation?: number; lastChange?: number };
  type: ComboType;
};

export type Instruments = Record<string, InstrumentRecord>;

export type Currencies = Record<string, CurrencyRecord>;

/**
 * Call strikes, ascending, by currency (BTC) or pair of linear options (BTC_USDC), then by expiry code. An expiry that
 * has only puts has an empty list.
 */
export type OptionExpirations = Record<string, Record<string, number[]>>;

export type InventoryState = {
  /** Every instrument by its name. */
  instruments: Instruments;
  /** With perpetuals. */
  futures: Instruments;
  options: Instruments;
  spots: Instruments;
  allCurrencies: Currencies;
  allCurrencySymbols: string[];
  /** Those that the app shows. */
  currencies: Currencies;
  currencySymbols: string[];
  /** Of linear options. */
  currencyPairs: string[];
  settlementCurrencySymbols: string[];
  tradeCurrencySymbols: string[];
  optionExpirations: OptionExpirations;
  /** Price indexes by currency in upper case. */
  indexPriceNames: Record<string, string[]>;
  /** Price indexes on which the exchange lets combos be created. */
  comboIndexNames: { futures: string[]; options: string[] };
  isConnected: boolean;
  /** Only the connection for prices is down. The user's own data still come. */
  arePricesLost: boolean;
  combosDetails: Record<string, ComboDetailsRecord>;
};
