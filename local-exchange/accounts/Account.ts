import type { AccountSettingsRecord, UserLockRecord } from '../../src/api-client/types/account.ts';
import type {
  BrokerClientRecord,
  BrokerHistoryRecord,
  LinkedBrokerRecord,
} from '../../src/api-client/types/brokers.ts';
import type { OrderRecord, UserTradeRecord } from '../../src/api-client/types/orders.ts';
import type { AffiliateProgramInfoRecord } from '../../src/api-client/types/records.ts';
import type { AccessLogEntry, TrustedDeviceRecord } from '../../src/api-client/types/security.ts';
import type { Markets } from '../markets/Markets.ts';
import { KeyRing } from './KeyRing.ts';
import { Portfolio } from './Portfolio.ts';

/** What changed since the last report to the owner. */
type UnreportedChanges = { orders: Set<OrderRecord>; trades: UserTradeRecord[]; positions: Set<string> };

export const noChanges = (): UnreportedChanges => ({ orders: new Set(), trades: [], positions: new Set() });

export const PRODUCTS = ['perpetual', 'futures', 'options', 'future_combos', 'option_combos', 'spots'] as const;

/** A main account or one of its subaccounts. */
export class Account {
  readonly id: number;
  readonly email: string;
  /** The main account of a subaccount, or itself. */
  readonly main: Account;
  /** So far, with those that were removed. */
  subaccountsOpened = 0;
  username: string;
  readonly systemName: string;
  readonly createdAt: number;
  /** Second factors; only a main account has any. */
  readonly keys = new KeyRing();
  mustHaveTfa = false;
  /** By device id. */
  readonly trustedDevices = new Map<string, TrustedDeviceRecord>();
  readonly accessLog: AccessLogEntry[] = [];
  /** Of the devices that get the account's notifications. */
  readonly pushTokens = new Set<string>();
  /** The user's own values, as JSON texts. */
  readonly values = new Map<string, string>();
  readonly locks = new Map<string, UserLockRecord>();
  isPositionLocked = false;
  /** What the account may trade. */
  products = new Set<string>(PRODUCTS);
  emailLanguage = 'en';
  affiliateProgram: AffiliateProgramInfoRecord = {
    is_enabled: false,
    payment_share_enabled: false,
    links_enabled: false,
    previously_enabled: false,
  };
  /** Why the country that the user connects from is a restricted one; empty where it isn't. */
  bannedCountryMessage = '';
  /** By their codes: those who trade for the user, or have asked to. Like the history, a main account has them. */
  readonly brokers = new Map<string, LinkedBrokerRecord>();
  /** What became of the ties to brokers, the newest first. */
  readonly brokerHistory: BrokerHistoryRecord[] = [];
  /** For whom the account trades as a broker. */
  clients: BrokerClientRecord[] = [];
  /** The name that makers can be told; empty for who has none. */
  rfqIdentity: string;
  settings: AccountSettingsRecord = {
    email_margin_call: true,
    email_autoliquidation: true,
    email_rebalance: true,
    activate_safe_session_duration: false,
    ip_pinning: false,
    email_settings_changed: false,
    google_login: true,
    apple_login: true,
  };
  selfTrading = {
    mode: 'cancel_maker',
    extended_to_subaccounts: true,
    block_rfq_self_match_prevention: true,
  };

  readonly portfolio: Portfolio;
  /** Open and untriggered orders. */
  readonly orders = new Map<string, OrderRecord>();
  /** Oldest first, like the trades. */
  readonly closedOrders: OrderRecord[] = [];
  readonly trades: UserTradeRecord[] = [];
  /** Whether the historical records hold the recent ones as well. */
  historyRepeatsRecent = false;
  unreported = noChanges();
  /** 0 asks for it to be sent when prices move next. */
  portfolioSentAt = 0;

  constructor(id: number, username: string, email: string, main: Account | undefined, markets: Markets, now: number) {
    this.id = id;
    this.username = username;
    this.rfqIdentity = username.toUpperCase();
    this.email = email;
    this.main = main ?? this;
    this.systemName = main ? `${main.systemName}_${id - main.id}` : `user_${id}`;
    this.createdAt = now - 400 * 24 * 3600 * 1000;
    this.portfolio = new Portfolio(markets, () => [...this.orders.values()]);
  }

  logAccess(log: 'success' | 'failure', timestamp: number) {
    this.accessLog.unshift({ log, timestamp, ip: '127.0.0.1', city: 'Amsterdam', country: 'Netherlands' });
  }

  get isMain(): boolean {
    return this.main === this;
  }
}
