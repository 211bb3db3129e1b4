import { type ExplorerLinks, ethereumPowExplorer, multiChainExplorer, solanaExplorer } from './explorerLinks.ts';
import { WalletAction } from './WalletAction.ts';

/** Settings of a currency. The records are shared and must not be modified. */
export type CurrencySettings = {
  networkName?: string;
  isStableCoin: boolean;
  isERC20: boolean;
  /** Values in this currency show exactly two decimals. */
  force2Decimals?: boolean;
  /** Withdrawal addresses must be whitelisted by the token's issuer. */
  requireWhitelistedAddress?: boolean;
  hasZivx: boolean;
  decimals: { index: number; equity: number; transfers: number };
  /** The available wallet actions besides trading; by default, all. */
  walletAllowedActions?: readonly WalletAction[];
  links?: ExplorerLinks;
  isOffset?: boolean;
  /** Not listed among the currencies. */
  archived?: boolean;
  /** Only available on the test network, like all instruments in it. */
  hidden?: boolean;
};

const { Custody, Deposit, Transfer, Withdraw, ImpliedEquity, ExternalEquity, Rewards } = WalletAction;
const HELD_ONLY = [Custody, Deposit, Transfer, Withdraw, ImpliedEquity, ExternalEquity];

const ethereum = multiChainExplorer('ethereum');

export const defaultSettings: CurrencySettings = {
  isStableCoin: false,
  isERC20: false,
  hasZivx: false,
  decimals: { index: 2, equity: 2, transfers: 6 },
};

/** By lower-case code. */
export const currencySettings = {
  btc: {
    networkName: 'Bitcoin',
    isStableCoin: false,
    isERC20: false,
    hasZivx: true,
    decimals: { index: 0, equity: 4, transfers: 8 },
    links: multiChainExplorer('bitcoin'),
  },
  eth: {
    isStableCoin: false,
    isERC20: true,
    hasZivx: true,
    decimals: { index: 1, equity: 4, transfers: 6 },
    links: ethereum,
  },
  usdc: {
    isStableCoin: true,
    isERC20: true,
    force2Decimals: true,
    hasZivx: false,
    decimals: { index: 4, equity: 2, transfers: 6 },
    links: ethereum,
  },
  usdt: {
    isStableCoin: true,
    isERC20: true,
    force2Decimals: true,
    hasZivx: false,
    decimals: { index: 4, equity: 2, transfers: 6 },
    links: ethereum,
  },
  xrp: {
    networkName: 'XRP',
    isStableCoin: false,
    isERC20: false,
    hasZivx: false,
    decimals: { index: 4, equity: 4, transfers: 6 },
    links: multiChainExplorer('xrp-ledger'),
    isOffset: true,
  },
  ethw: {
    isStableCoin: false,
    isERC20: false,
    hasZivx: false,
    decimals: { index: 1, equity: 4, transfers: 6 },
    walletAllowedActions: [Transfer, Withdraw],
    links: ethereumPowExplorer,
    archived: true,
  },
  eurr: {
    networkName: 'StablR',
    isStableCoin: true,
    isERC20: true,
    force2Decimals: true,
    hasZivx: false,
    decimals: { index: 4, equity: 2, transfers: 2 },
    hidden: true,
  },
  matic: {
    isStableCoin: false,
    isERC20: true,
    hasZivx: false,
    decimals: { index: 2, equity: 4, transfers: 6 },
    links: ethereum,
    archived: true,
  },
  sol: {
    networkName: 'Solana',
    isStableCoin: false,
    isERC20: false,
    force2Decimals: true,
    hasZivx: false,
    decimals: { index: 2, equity: 4, transfers: 8 },
    links: solanaExplorer,
  },
  steth: {
    isStableCoin: false,
    isERC20: true,
    hasZivx: false,
    decimals: { index: 1, equity: 4, transfers: 6 },
    walletAllowedActions: [...HELD_ONLY, Rewards],
    links: ethereum,
  },
  usyc: {
    isStableCoin: true,
    isERC20: true,
    force2Decimals: true,
    requireWhitelistedAddress: true,
    hasZivx: false,
    decimals: { index: 4, equity: 2, transfers: 6 },
    walletAllowedActions: HELD_ONLY,
    links: ethereum,
  },
  usd: {
    isStableCoin: true,
    isERC20: false,
    force2Decimals: true,
    hasZivx: false,
    decimals: { index: 4, equity: 2, transfers: 2 },
    // Dollars are not on a blockchain
    walletAllowedActions: [Transfer],
  },
  paxg: {
    isStableCoin: false,
    isERC20: true,
    hasZivx: false,
    decimals: { index: 1, equity: 4, transfers: 6 },
    walletAllowedActions: HELD_ONLY,
    links: ethereum,
  },
  bnb: {
    networkName: 'Binance Smart Chain',
    isStableCoin: false,
    isERC20: false,
    hasZivx: false,
    decimals: { index: 4, equity: 4, transfers: 4 },
    links: multiChainExplorer('bnb'),
    isOffset: true,
  },
  usde: {
    networkName: 'Ethena',
    isStableCoin: true,
    isERC20: true,
    hasZivx: false,
    decimals: { index: 4, equity: 2, transfers: 6 },
    walletAllowedActions: HELD_ONLY,
    links: ethereum,
  },
  buidl: {
    networkName: 'BUIDL',
    isStableCoin: true,
    isERC20: true,
    requireWhitelistedAddress: true,
    hasZivx: false,
    decimals: { index: 4, equity: 2, transfers: 6 },
    walletAllowedActions: [...HELD_ONLY, Rewards],
    links: ethereum,
  },
} as const satisfies Record<string, CurrencySettings>;

/** The lower-case code of a currency that has settings of its own. */
export type SupportedCurrency = keyof typeof currencySettings;

const isSupported = (code: string): code is SupportedCurrency => Object.hasOwn(currencySettings, code);

/** The settings of a currency, by its code in any case; `defaultSettings` if it has none. */
export function getCurrencySettings(currency: string): CurrencySettings {
  const code = currency.toLowerCase();
  return isSupported(code) ? currencySettings[code] : defaultSettings;
}

/** Whether the wallet supports an action for a currency, regardless of the user's permissions. */
export function isWalletActionOffered(currency: string, action: WalletAction): boolean {
  const { walletAllowedActions = [] } = getCurrencySettings(currency);
  return walletAllowedActions.length === 0 || action === WalletAction.Trade || walletAllowedActions.includes(action);
}
