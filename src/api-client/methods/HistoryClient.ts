/*
 * Sends each read either to a separate HTTP endpoint or to the client given to the constructor.
 * Until `init` sets the endpoint, all the reads that the client offers too go through the client.
 * After that, charts use the endpoint at once, while trades also need their flag in the config
 * and, for some methods, parameters that ask for more than the newest trades. The HTTP reads share
 * `read`, which builds the URL, adds the token on private paths and throws the error of an answer.
 */
import type { MessageParams, RestAnswer } from '../connection/connectionTypes.ts';
import { toQuery } from '../connection/wire.ts';
import type { InstrumentRecord } from '../types/instruments.ts';
import type { CallTable } from './callTable.ts';
import type { CallConnection } from './rows.ts';

type Reads = Pick<
  CallTable,
  | 'getTradingviewChartData'
  | 'getLastTradesByCurrency'
  | 'getLastTradesByCurrencyAndTime'
  | 'getLastTradesByInstrument'
  | 'getUserTradesByCurrency'
  | 'getUserTradesByInstrument'
>;

export type HistoryClientConfig = {
  isHistoryClientLastTradesEnabled?: boolean;
  isHistoryClientUserTradesEnabled?: boolean;
};

/**
 * Typed as a list of unknown values so that `includes` accepts whatever `kind` holds, undefined
 * included.
 */
const COMBO_KINDS: unknown[] = ['future_combo', 'option_combo', 'combo'];

/** Loads trades and charts through the client, or from a separate HTTP endpoint, which the app doesn't have. */
export class HistoryClient implements Reads {
  private endpoint?: string;
  /**
   * Asked for the token at each private read, so a renewed token is used without a new
   * `HistoryClient`.
   */
  private readonly client: Reads & Pick<CallConnection, 'getAuthData'>;
  private readonly config: HistoryClientConfig;

  constructor(client: Reads & Pick<CallConnection, 'getAuthData'>, config: HistoryClientConfig) {
    this.client = client;
    this.config = config;
  }

  init(endpoint: string): void {
    this.endpoint = endpoint;
  }

  /**
   * Depends on the endpoint alone; neither flag of the config applies to charts.
   */
  getTradingviewChartData: Reads['getTradingviewChartData'] = (params) =>
    this.endpoint
      ? this.read('/public/get_tradingview_chart_data', params)
      : this.client.getTradingviewChartData(params);

  /**
   * With the flag on, {currency: 'BTC'} still goes to the client; adding an `end_id` or the kind
   * "combo" moves it to the endpoint. An empty `end_id` counts as none.
   */
  getLastTradesByCurrency: Reads['getLastTradesByCurrency'] = (params) =>
    this.readsLastTrades() && (params?.end_id || COMBO_KINDS.includes(params?.kind))
      ? this.read('/public/get_last_trades_by_currency', params)
      : this.client.getLastTradesByCurrency(params);

  getLastTradesByCurrencyAndTime: Reads['getLastTradesByCurrencyAndTime'] = (params) =>
    this.readsLastTrades()
      ? this.read('/public/get_last_trades_by_currency_and_time', params)
      : this.client.getLastTradesByCurrencyAndTime(params);

  /**
   * Compares with undefined instead of testing for truth, so an `end_seq` of 0 also goes to the
   * endpoint.
   */
  getLastTradesByInstrument: Reads['getLastTradesByInstrument'] = (params) =>
    this.readsLastTrades() && params.end_seq !== undefined
      ? this.read('/public/get_last_trades_by_instrument', params)
      : this.client.getLastTradesByInstrument(params);

  getUserTradesByCurrency: Reads['getUserTradesByCurrency'] = (params) =>
    this.readsUserTrades()
      ? this.read('/private/get_user_trades_by_currency', params)
      : this.client.getUserTradesByCurrency(params);

  getUserTradesByInstrument: Reads['getUserTradesByInstrument'] = (params) =>
    this.readsUserTrades()
      ? this.read('/private/get_user_trades_by_instrument', params)
      : this.client.getUserTradesByInstrument(params);

  /**
   * Has no fallback to the client: without an endpoint it rejects with the error from `read`.
   */
  getInstrument = (instrumentName: string): Promise<InstrumentRecord> =>
    this.read('/public/get_instrument', { instrument_name: instrumentName });

  private readsLastTrades(): boolean {
    return Boolean(this.endpoint && this.config.isHistoryClientLastTradesEnabled);
  }

  private readsUserTrades(): boolean {
    return Boolean(this.endpoint && this.config.isHistoryClientUserTradesEnabled);
  }

  /**
   * Paths begin with a slash and are appended as they are, so the endpoint must not end with one.
   * Being async, it turns the missing endpoint into a rejection, not an exception at the call.
   */
  private async read<Result>(path: string, params?: MessageParams): Promise<Result> {
    if (!this.endpoint) throw new Error('No endpoint for the history is set');
    const headers = path.includes('private/')
      ? {
          Authorization: `bearer ${this.client.getAuthData()?.access_token ?? ''}`,
          'Content-Type': 'application/json',
        }
      : undefined;
    const response = await fetch(`${this.endpoint}${path}${params ? `?${toQuery(params)}` : ''}`, { headers });
    // The body decides between success and failure, not the HTTP status. The error is thrown as it
    // came, so checks by code such as `isNotFoundError` work on it.
    const { result, error }: RestAnswer<Result> = await response.json();
    if (error) throw error;
    return result as Result;
  }
}
