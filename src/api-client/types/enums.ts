// Values that the exchange sends and expects. They may differ from the names of the members.

export const Kind = {
  spot: 'spot',
  future: 'future',
  option: 'option',
  future_combo: 'future_combo',
  option_combo: 'option_combo',
  combo: 'combo',
} as const;
export type Kind = (typeof Kind)[keyof typeof Kind];

export const OrderState = {
  open: 'open',
  filled: 'filled',
  rejected: 'rejected',
  cancelled: 'cancelled',
  untriggered: 'untriggered',
  triggered: 'triggered',
} as const;
export type OrderState = (typeof OrderState)[keyof typeof OrderState];

export const Sorting = { asc: 'asc', desc: 'desc', default: 'default' } as const;
export type Sorting = (typeof Sorting)[keyof typeof Sorting];

/** Languages of the exchange's e-mails. */
export const Language = {
  EN: 'en',
  RU: 'ru',
  ES: 'es',
  DE: 'de',
  KO: 'ko',
  TR: 'tr',
  ZH: 'zh',
  VI: 'vi',
} as const;
export type Language = (typeof Language)[keyof typeof Language];

/** Units for the price of an option order: US dollars or implied volatility. */
export const OrderAdvanced = { usd: 'usd', implv: 'implv' } as const;
export type OrderAdvanced = (typeof OrderAdvanced)[keyof typeof OrderAdvanced];

/** Mismatches that the exchange found between the user's tax residences and the rest of the questionnaire. */
export const INDICIA_REASON = { UNEXPECTED_TIN: 1, MISSING_RESIDENCE: 2, MISSING_BIRTH_PLACE: 3 } as const;
export type INDICIA_REASON = (typeof INDICIA_REASON)[keyof typeof INDICIA_REASON];

/** Why a user has no tax identification number. */
export const NO_TIN_REASON = {
  COUNTRY_DOES_NOT_ISSUE: 1,
  APPLIED_BUT_NOT_RECEIVED: 2,
  APPLICATION_REJECTED: 3,
  COUNTRY_DOES_NOT_REQUIRE: 4,
} as const;
export type NO_TIN_REASON = (typeof NO_TIN_REASON)[keyof typeof NO_TIN_REASON];

// The app doesn't use the values below.

export const Custody = {
  COPPER: 'copper',
  COBO: 'cobo',
  FALCONX: 'falconx',
  FIREBLOCKS: 'fireblocks',
  KOMAINU: 'komainu',
  SYGNUM: 'sygnum',
  ZODIA: 'zodia',
} as const;
export type Custody = (typeof Custody)[keyof typeof Custody];

export const OptionKind = { all: 'all', call: 'call', put: 'put' } as const;
export type OptionKind = (typeof OptionKind)[keyof typeof OptionKind];

export const BuyCryptoOrderStatus = {
  PENDING_PAYMENT: 'pendingPayment',
  WAITING_PAYMENT: 'waitingPayment',
  PAYMENT_RECEIVED: 'paymentReceived',
  IN_PROGRESS: 'inProgress',
  COIN_TRANSFERRED: 'coinTransferred',
  CANCELLED: 'cancelled',
  DECLINED: 'declined',
  EXPIRED: 'expired',
  COMPLETE: 'complete',
} as const;
export type BuyCryptoOrderStatus = (typeof BuyCryptoOrderStatus)[keyof typeof BuyCryptoOrderStatus];

/** Classification of a company for tax reports. */
export const TAX_ENTITY_TYPE = {
  INVESTMENT_ENTITY_MANAGED_BY_OTHER: 1,
  OTHER_INVESTMENT_ENTITY: 2,
  DEPOSITORY_CUSTODIAL_OR_INSURANCE: 3,
  TRADED_IN_MARKET: 4,
  ACTIVE_NFE_GOVERNMENT: 5,
  ACTIVE_NFE_INTERNATIONAL_ORG: 6,
  ACTIVE_NFE_OTHER: 7,
  PASSIVE_CRS_CARF_CODE: 8,
} as const;
export type TAX_ENTITY_TYPE = (typeof TAX_ENTITY_TYPE)[keyof typeof TAX_ENTITY_TYPE];
