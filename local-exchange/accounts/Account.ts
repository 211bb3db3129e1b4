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

/** What changed since the account's last notification. */
type UnreportedChanges = { orders: Set<OrderRecord>; trades: UserTradeRecord[]; positions: Set<string> };

export const noChanges = (): UnreportedChanges => ({ orders: new Set(), trades: [], positions: new Set() });

export const PRODUCTS = ['perpetual', 'futures', 'options', 'future_combos', 'option_combos', 'spots'] as const;

/** A main account or one of its subaccounts. */
export class Account {
  readonly id: number;
  readonly email: string;
  /** The main account of a subaccount, or itself. */
  readonly main: Account;
  /** Number of subaccounts ever opened, including removed ones. */
  subaccountsOpened = 0;
  username: string;
  readonly systemName: string;
  readonly createdAt: number;
  /** Second factors. Subaccounts use those of the main account. */
  readonly keys = new KeyRing();
  mustHaveTfa = false;
  /** By device id. */
  readonly trustedDevices = new Map<string, TrustedDeviceRecord>();
  readonly accessLog: AccessLogEntry[] = [];
  /** Tokens of the devices that get push notifications for this account. */
  readonly pushTokens = new Set<string>();
  /** The key-value store of the account, with values as JSON text. */
  readonly values = new Map<string, string>();
  readonly locks = new Map<string, UserLockRecord>();
  isPositionLocked = false;
  /** Products that the account may trade. */
  products = new Set<string>(PRODUCTS);
  emailLanguage = 'en';
  affiliateProgram: AffiliateProgramInfoRecord = {
    is_enabled: false,
    payment_share_enabled: false,
    links_enabled: false,
    previously_enabled: false,
  };
  /** Shown to a user who connects from a restricted country; empty for all others. */
  bannedCountryMessage = '';
  /** Links to brokers by broker code, in any state. Only main accounts have them. */
  readonly brokers = new Map<string, LinkedBrokerRecord>();
  /** State changes of the links to brokers, newest first. Only main accounts have them. */
  readonly brokerHistory: BrokerHistoryRecord[] = [];
  /** Clients for whom the account trades as a broker. */
  clients: BrokerClientRecord[] = [];
  /** Name disclosed to makers and takers of block RFQs; empty if the account has none. */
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
  /** Open and untriggered orders, by id. */
  readonly orders = new Map<string, OrderRecord>();
  /** Oldest first, like `trades`. */
  readonly closedOrders: OrderRecord[] = [];
  readonly trades: UserTradeRecord[] = [];
  /** Whether queries for historical records return the recent ones, too. */
  historyRepeatsRecent = false;
  unreported = noChanges();
  /** Time of the last portfolio notification; 0 makes the next tick send one. */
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
