export const OptionType = { CALL: 'CALL', PUT: 'PUT' } as const;
export type OptionType = (typeof OptionType)[keyof typeof OptionType];

/** Whether an option keeps its volatility when the price moves, or gets the one of its new moneyness. */
export const ImpliedVolatilityType = { STICKY_STRIKE: 'STICKY_STRIKE', STICKY_DELTA: 'STICKY_DELTA' } as const;
export type ImpliedVolatilityType = (typeof ImpliedVolatilityType)[keyof typeof ImpliedVolatilityType];

export const CheckedState = { CHECKED: 'CHECKED', INDETERMINATE: 'INDETERMINATE', UNCHECKED: 'UNCHECKED' } as const;
export type CheckedState = (typeof CheckedState)[keyof typeof CheckedState];

export const PositionType = { Option: 'OPTION', Future: 'FUTURE', LinearFuture: 'LINEAR_FUTURE' } as const;
export type PositionType = (typeof PositionType)[keyof typeof PositionType];

export const TableTab = { PORTFOLIO_TAB: 'PORTFOLIO_TAB', MARGIN_TAB: 'MARGIN_TAB' } as const;
export type TableTab = (typeof TableTab)[keyof typeof TableTab];

/** Currencies that can be analyzed. `ALL` combines them. */
export const Currency = {
  BTC: 'BTC',
  ETH: 'ETH',
  SOL: 'SOL',
  USD: 'USD',
  USDC: 'USDC',
  USDT: 'USDT',
  ALL: 'ALL',
  XRP: 'XRP',
  ADA: 'ADA',
  ALGO: 'ALGO',
  BNB: 'BNB',
  AVAX: 'AVAX',
  BCH: 'BCH',
  DOT: 'DOT',
  DOGE: 'DOGE',
  LINK: 'LINK',
  LTC: 'LTC',
  MATIC: 'MATIC',
  SHIB: 'SHIB',
  TRX: 'TRX',
  UNI: 'UNI',
} as const;
export type Currency = (typeof Currency)[keyof typeof Currency];

/** Whether profits are in the coin or in US dollars. Linear options are in their quote currency in both cases. */
export const CurrencyType = { CRYPTO: 'CRYPTO', FIAT: 'FIAT' } as const;
export type CurrencyType = (typeof CurrencyType)[keyof typeof CurrencyType];

/** Standard or portfolio margin. */
export const MarginType = { SM: 'SM', PM: 'PM' } as const;
export type MarginType = (typeof MarginType)[keyof typeof MarginType];

export const AccountType = { MAIN: 'main', SUBACCOUNT: 'subaccount' } as const;
export type AccountType = (typeof AccountType)[keyof typeof AccountType];

export const TickDirection = { UP: 'UP', SAME: 'SAME', DOWN: 'DOWN' } as const;
export type TickDirection = (typeof TickDirection)[keyof typeof TickDirection];

export const TableGroupingType = {
  ACCOUNT_UUID: 'accountUuid',
  EXPIRY: 'expiry',
  PORTFOLIO_UUID: 'portfolioUuid',
  POSITION_TYPE: 'positionType',
  CURRENCY: 'currency',
} as const;
export type TableGroupingType = (typeof TableGroupingType)[keyof typeof TableGroupingType];

/** Whether a line shows the equity, its future change, or the profit alone. */
export const ChartType = { Equity: 'EQUITY', ChangePnl: 'CHANGE_PNL', Pnl: 'PNL' } as const;
export type ChartType = (typeof ChartType)[keyof typeof ChartType];
