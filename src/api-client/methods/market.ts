/*
 * Supplies the rows for public market data: instruments, prices, charts, trades, combos and
 * announcements. Most send their argument unchanged over the connection and differ only in wire
 * method and types; two take a plain string and wrap it into parameters. `fetchInstruments` alone
 * tries HTTP first. The answer types are casts made in `rows.ts`, and only the list helpers check
 * anything at runtime, namely that no record stands where a list belongs.
 */
import { describeError } from '../connection/apiErrors.ts';
import type { ComboRecord, CurrencyRecord, InstrumentRecord, TickerRecord } from '../types/instruments.ts';
import type { PublicTradeRecord } from '../types/orders.ts';
import type { AnnouncementRecord, InsuranceDataEntry } from '../types/records.ts';
import { ask, askList, call, callList, fetchBody, own, send, sendForList } from './rows.ts';

/**
 * Sent as it is, so an option left out isn't replaced by a default on this side.
 */
export type LastTradesParams = {
  instrument_name: string;
  count?: number;
  sorting?: string;
  historical?: boolean;
  end_seq?: number;
  include_old?: boolean;
};

/**
 * Generic in the trade, so that answers with other trade records can share the shape.
 */
export type TradesPage<Trade> = { trades: Trade[]; has_more: boolean };

/** `interest_8h` and `current_interest` are fractions. */
export type FundingChartRecord = {
  data: { timestamp: number; index_price: number; interest_8h: number }[];
  interest_8h: number;
  current_interest: number;
};

/**
 * This shape belongs to a request with `extended: true`, which the parameter type of
 * `getIndexPriceNames` therefore demands.
 */
export type IndexNameRecord = {
  name: string;
  future_combo_creation_enabled: boolean;
  option_combo_creation_enabled: boolean;
};

type InstrumentsParams = { currency: string; kind?: string; expired?: boolean };

/**
 * No row here carries marks, so these calls wait for a connection without a limit and none of them
 * ends up in `moneyMethods`.
 */
export const marketCalls = {
  getCurrencies: askList<CurrencyRecord>('public/get_currencies'),
  getInstruments: callList<InstrumentsParams, InstrumentRecord>('public/get_instruments'),
  /** Over HTTP, or over the connection if that fails. */
  fetchInstruments: own(['public/get_instruments'], (connection) => async (params: InstrumentsParams) => {
    // The HTTP path has a leading slash, the wire name below has none.
    const request = { path: '/public/get_instruments', params };
    const body = await fetchBody<InstrumentRecord[]>(connection, request);
    // An empty array is truthy, so a currency without instruments returns `[]` here and causes no
    // second request.
    if (body?.result) return body.result;
    // Only a refusal has an error to describe. Without any body, the fallback starts silently.
    if (body?.error) console.error(`The instruments could not be loaded over HTTP: ${describeError(body.error)}`);
    // If this attempt fails too, its rejection goes to the caller. The answer isn't checked for
    // being a list, unlike that of `getInstruments`.
    return send<InstrumentRecord[]>(connection, 'public/get_instruments', params);
  }),
  getTicker: call<{ instrument_name: string }, TickerRecord>('public/ticker'),
  getIndexPriceNames: callList<{ extended: true }, IndexNameRecord>('public/get_index_price_names'),
  /** `index_name` is for example btc_usd. */
  getIndexPrice: call<{ index_name: string }, { index_price: number }>('public/get_index_price'),
  getIndexPriceByTime: call('public/get_index_price_by_time'),
  getIndexPriceSources: call('public/get_index_price_sources'),
  getSupportedIndexNames: call('public/get_supported_index_names'),
  getIndexChartData: call('public/get_index_chart_data'),
  getVolatilityIndexData: call('public/get_volatility_index_data'),
  getHistoricalVolatility: call('public/get_historical_volatility'),
  getFundingChartData: call<{ instrument_name: string; length: string }, FundingChartRecord>(
    'public/get_funding_chart_data',
  ),
  getDeliveryPrices: call('public/get_delivery_prices'),
  getTradingviewChartData: call('public/get_tradingview_chart_data'),
  getTradingviewChartMarkprice: call('public/get_markprice_chart_data'),
  getLastTradesByInstrument: call<LastTradesParams, TradesPage<PublicTradeRecord>>(
    'public/get_last_trades_by_instrument',
  ),
  getLastTradesByCurrency: call('public/get_last_trades_by_currency'),
  getLastTradesByCurrencyAndTime: call('public/get_last_trades_by_currency_and_time'),
  getTradeVolumes: call('public/get_trade_volumes'),
  getOptionsTradeVolumes: call('public/get_options_trade_volumes'),
  tickersByCurrency: call('public/tickers_by_currency'),
  tickersByExpiration: call('public/tickers_by_expiration'),
  getComboDetails: own(
    ['public/get_combo_details'],
    (connection) => (comboId: string) =>
      send<ComboRecord>(connection, 'public/get_combo_details', { combo_id: comboId }),
  ),
  /** "any" returns the combos of all currencies. */
  getComboDetailsList: own(
    ['public/get_combos'],
    (connection) => (currency: string) => sendForList<ComboRecord>(connection, 'public/get_combos', { currency }),
  ),
  getInsuranceData: call<{ currency: string; count: number; offset: number }, { data: InsuranceDataEntry[] }>(
    'public/get_insurance_data',
  ),
  getInsuranceChartData: call('public/get_insurance_chart_data'),
  /** Newest first. Without `start_timestamp`, starts with the latest one. */
  getAnnouncements: callList<{ start_timestamp?: number } | undefined, AnnouncementRecord>('public/get_announcements'),
  getTime: ask<number>('public/get_time'),
  pmeGetParams: call('public/pme/get_params'),
  getAffiliate: call('public/get_affiliate'),
  getCouponDetails: call('public/get_coupon_details'),
  listAffiliateRestrictedCountries: askList<string>('public/list_affiliate_restricted_countries'),
  listExemptedZoneCountries: askList<string>('public/list_exempted_zone_countries'),
};
