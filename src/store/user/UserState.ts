import type { ScopeRecord } from '../../api-client/connection/scopes';
import type {
  AccountBalanceReview,
  AccountSummaryRecord,
  LimitsRecord,
  SubaccountRecord,
  UserLockRecord,
  WalletTypeRecord,
} from '../../api-client/types/account';
import type { BlockRfqQuoteRecord, BlockRfqRecord, BlockRfqUserInfoRecord } from '../../api-client/types/blockRfq';
import type {
  BrokerClientRecord,
  BrokerProfileRecord,
  BrokerTradeRecord,
  LinkedBrokerRecord,
} from '../../api-client/types/brokers';
import { Language } from '../../api-client/types/enums';
import type { OrderRecord, PositionRecord, UserChangesRecord } from '../../api-client/types/orders';
import type { SecurityKeyRecord } from '../../api-client/types/security';
import type { CustodyAccountRecord } from '../../api-client/types/wallet';
import type { LoadStatus } from '../LoadStatus';

/** By instrument name, then by order id. An instrument without orders has no entry. */
export type OrdersByInstrument = Record<string, Record<string, OrderRecord>>;

/** Account summaries by currency. "CROSS" repeats that of a currency with cross collateral. */
export type Portfolio = Record<string, AccountSummaryRecord>;

export type AccountSettings = {
  googleLogin: boolean;
  appleLogin: boolean;

  // The app doesn't read the fields below.
  emailLanguage: Language;
  emailMarginCall: boolean;
  emailAutoliquidation: boolean;
  emailRebalance: boolean;
  activateSafeSessionDuration: boolean;
  ipPinning: boolean;
  emailSettingsChanged: boolean;
};

/** The login before the current one. */
export type LastLoginInfo = { timestamp: number; ip: string; city: string; country: string };

export type MmpTrigger = { frozenUntil: number; block_rfq?: boolean };

export type BlockRfqs = {
  open: { block_rfqs: BlockRfqRecord[]; continuation?: string | null };
  /** By `block_rfq_id`. */
  quotes: Record<number, BlockRfqQuoteRecord[]>;
};

/** Changes from the user's live channels. */
export type UserChanges = Partial<Pick<UserChangesRecord, 'orders' | 'positions'>> & { blockRfqs?: BlockRfqRecord[] };

export type UserState = {
  /** Empty while nobody is logged in. */
  username: string;
  email: string;
  id: number;
  countryCode: string;
  allowBackend: boolean;
  /** "main" for a main account. */
  type: string;
  showWelcomeMessage: boolean;
  openOrders: OrdersByInstrument;
  triggerOrders: OrdersByInstrument;
  /** False from a break or an absence until the orders have loaded again: they may have changed meanwhile. */
  areOrdersCurrent: boolean;
  accountSummaries: Record<string, AccountSummaryRecord>;
  /** Open positions by instrument name. */
  positions: Record<string, PositionRecord>;
  /** Null until the first notification. */
  portfolio: Portfolio | null;
  /** By index name in lower case. */
  estimatedLiquidationRatioMap: Record<string, number>;
  /** Empty until the session's scopes are known. */
  scope: Partial<ScopeRecord>;
  userLocks: Record<string, UserLockRecord>;
  isPositionLocked: boolean;
  walletType: WalletTypeRecord;
  accountSettings: AccountSettings;
  lastLoginInfo: LastLoginInfo;
  blockRfq: BlockRfqs;
  portfolioMarginingEnabled: boolean;
  interuserTransfersEnabled: boolean;
  isBlockRfqMaker: boolean;
  mandatoryTfa: boolean;
  /** Newest first. */
  securityKeys: SecurityKeyRecord[];
  brokerClients: BrokerClientRecord[];
  hasBrokerHistory: boolean;
  subaccounts: SubaccountRecord[];
  blockRfqUserInfo?: BlockRfqUserInfoRecord;
  brokerProfile?: BrokerProfileRecord;
  /** Results by request type. No entry while something loads for the first time. */
  loads: Partial<Record<string, Exclude<LoadStatus, 'loading'>>>;
  /** Pending requests by id, oldest first, each with the number of `changesMeanwhile` that arrived before it. */
  requests: Record<string, { type: string; changesBefore: number }>;
  /** Live changes since the oldest pending request. An answer may be older, so they are applied again on top of it. */
  changesMeanwhile: UserChanges[];
  /** Number of logouts since the start. Each one closes the screens of the user. */
  logouts: number;

  // The app doesn't read the fields below.
  systemName: string;
  disableKycVerification: boolean;
  securityKeysEnabled: boolean;
  showSecurityMessage: boolean;
  showVerificationMessage: boolean;
  marginBuffer: { CROSS: AccountBalanceReview } | null;
  enabledFeatures: string[];
  /** By group, then by index name. */
  mmpTriggers: Record<string, Record<string, MmpTrigger>>;
  /** By the provider's name. */
  custody: Record<string, CustodyAccountRecord>;
  depositAddress: Record<string, { address: string }>;
  limits: LimitsRecord;
  /** Block trades that wait for the user's approval, except those proposed by brokers, which are in `brokerTrades`. */
  pendingBlockTrades: BrokerTradeRecord[];
  brokerTradeRequests: BrokerTradeRecord[];
  brokerTrades: BrokerTradeRecord[];
  loginEnabled: boolean;
  creationTimestamp: number;
  componentsSettings: Record<string, unknown>;
  isGettingAllOpenOrders: boolean;
  isGettingAccountSummary: boolean;
  isGettingPositions: boolean;
  isGettingDepositAddress: boolean;
  isGettingEmailLanguage: boolean;
  isGettingAccountSettings: boolean;
  withdrawalDelay: number;
  linkedBrokers: LinkedBrokerRecord[];
  selfTradingRejectMode?: string;
  blockRfqSelfMatchPrevention?: boolean;
  selfTradingExtendedToSubaccounts?: boolean;
  changeMarginModelApiLimit?: unknown;
  isRetailBroker?: boolean;
  retailBrokerUid?: string;
};

export const initialState: UserState = {
  username: '',
  email: '',
  id: 0,
  countryCode: '',
  allowBackend: false,
  type: '',
  showWelcomeMessage: false,
  openOrders: {},
  triggerOrders: {},
  areOrdersCurrent: false,
  accountSummaries: {},
  positions: {},
  portfolio: null,
  estimatedLiquidationRatioMap: {},
  scope: {},
  userLocks: {},
  isPositionLocked: false,
  walletType: {},
  accountSettings: {
    emailLanguage: Language.EN,
    emailMarginCall: true,
    emailAutoliquidation: true,
    emailRebalance: true,
    activateSafeSessionDuration: false,
    ipPinning: false,
    emailSettingsChanged: false,
    googleLogin: true,
    appleLogin: true,
  },
  lastLoginInfo: { timestamp: 0, ip: '', city: '', country: '' },
  blockRfq: { open: { block_rfqs: [] }, quotes: {} },
  portfolioMarginingEnabled: false,
  interuserTransfersEnabled: false,
  isBlockRfqMaker: false,
  mandatoryTfa: false,
  securityKeys: [],
  brokerClients: [],
  hasBrokerHistory: false,
  subaccounts: [],
  loads: {},
  requests: {},
  changesMeanwhile: [],
  logouts: 0,
  systemName: '',
  disableKycVerification: false,
  securityKeysEnabled: false,
  showSecurityMessage: false,
  showVerificationMessage: false,
  marginBuffer: null,
  enabledFeatures: [],
  mmpTriggers: {},
  custody: {},
  depositAddress: { BTC: { address: '' }, ETH: { address: '' }, USDC: { address: '' } },
  limits: {
    limits_per_currency: false,
    matching_engine: {
      cancel_all: { burst: 0, rate: 0 },
      spot: { burst: 0, rate: 0 },
      trading: { total: { burst: 0, rate: 0 } },
    },
    non_matching_engine: { burst: 0, rate: 0 },
  },
  pendingBlockTrades: [],
  brokerTradeRequests: [],
  brokerTrades: [],
  loginEnabled: false,
  creationTimestamp: Date.now(),
  componentsSettings: {},
  isGettingAllOpenOrders: false,
  isGettingAccountSummary: false,
  isGettingPositions: false,
  isGettingDepositAddress: false,
  isGettingEmailLanguage: false,
  isGettingAccountSettings: false,
  withdrawalDelay: 0,
  linkedBrokers: [],
};
